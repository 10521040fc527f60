import type { Translate } from '../../core/translation/keys.ts';
import { localizePath } from '../../core/translation/languages.ts';

export const SUBJECT_TABS = { RECENT: 0, TOPICS: 1, EXAMS: 2, CREATED: 3, GROUPS: 4 } as const;

interface Offer {
  hasTopics?: boolean;
  hasExams?: boolean;
  /** Visitors have no exercises and groups of their own. */
  isPublic?: boolean;
}

/**
 * The tabs of a subject; `path` is its number and its name, as in the address. For visitors they are numbered as they
 * stand, for users a tab keeps its number whatever else there is.
 */
export function getSubjectDetailsTabs(path: string, t: Translate, { hasTopics, hasExams, isPublic }: Offer) {
  const tabs = [
    { title: t('subject_details.tabs.recent'), value: '', index: SUBJECT_TABS.RECENT, isOffered: !isPublic },
    { title: t('subject_details.tabs.topics'), value: 'topics', index: SUBJECT_TABS.TOPICS, isOffered: hasTopics },
    { title: t('subject_details.tabs.exams'), value: 'exams', index: SUBJECT_TABS.EXAMS, isOffered: hasExams },
    { title: t('subject_details.tabs.created'), value: 'created', index: SUBJECT_TABS.CREATED, isOffered: !isPublic },
    { title: t('subject_details.tabs.groups'), value: 'groups', index: SUBJECT_TABS.GROUPS, isOffered: !isPublic },
  ];
  return tabs
    .filter(({ isOffered }) => isOffered)
    .map(({ title, value, index }, place) => ({
      title,
      value,
      link: localizePath(`/subjects/${path}${value && `/${value}`}`),
      index: isPublic ? place : index,
    }));
}
