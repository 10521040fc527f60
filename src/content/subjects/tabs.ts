import type { Translate } from '../../core/translation/keys.ts';
import { localizePath } from '../../core/translation/languages.ts';
import type { Subject } from '../records.ts';
import { getSubjectPath } from '../shared/paths.ts';

/** In their order, and as the address has them. */
const tabNames = ['', 'topics', 'exams', 'created', 'groups'] as const;
export type SubjectTabName = (typeof tabNames)[number];

/** What visitors see: they have no exercises and groups of their own. */
const publicTabs: SubjectTabName[] = ['topics', 'exams'];

/** The tabs of a subject. For a user a tab keeps its number whatever else there is, for visitors they are counted. */
export function getSubjectDetailsTabs(subject: Subject, isPublic: boolean, t: Translate) {
  const { id, name, has_topics = false, exams_allowed = false } = subject;
  const isOffered = (tab: SubjectTabName) =>
    (!isPublic || publicTabs.includes(tab)) && (tab !== 'topics' || has_topics) && (tab !== 'exams' || exams_allowed);
  return tabNames.filter(isOffered).map((tab, place) => ({
    value: tab,
    title: t(`subject_details.tabs.${tab || 'recent'}`),
    link: localizePath(getSubjectPath(id, name, tab)),
    index: isPublic ? place : tabNames.indexOf(tab),
  }));
}

/** The tab that an address names, as long as nobody knows which ones the subject has. */
export const guessTab = (tab: string, isPublic: boolean) =>
  (isPublic ? publicTabs : tabNames).find((name) => name === tab) ?? (isPublic ? 'topics' : '');
