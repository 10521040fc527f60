/*
 * Chooses a translation key by the type of an item or action and lets the translator fill in the
 * rest.
 */
import type { Translate } from '../../../core/translation/keys.ts';

/** "12 words", "3 questions": what an item of this type is counted in. */
export function getCountLabel(type: string | undefined, count: number, t: Translate): string {
  // Unknown and missing types count as word lists, so 12 without a type gives the text for 12
  // words.
  switch (type) {
    case 'user_quiz':
    case 'topic':
    case 'chapter':
      return t('general.questionWithCount', { count });
    case 'category':
      return t('general.topicWithCount', { count });
    case 'qna':
      return t('general.answerWithCount', { count });
    case 'group':
      return t('general.listsWithCount', { count });
    default:
      return t('general.wordWithCount', { count });
  }
}

/** What the mark of a publisher's item means. */
export const getOfficialLabel = (type: string | undefined, t: Translate): string =>
  t(`general.official_${type === 'topic' || type === 'chapter' ? type : 'list'}`);

/**
 * These names become part of a translation key below: 'folders' with 'quiz' reads
 * `list_details.actions.add_quiz_to_folders`. A new name needs its keys, too.
 */
export type ListAction = 'folders' | 'groups' | 'combine';

export const getListActionTitle = (action: ListAction, item: 'list' | 'quiz', t: Translate): string =>
  action === 'combine' ? t('list_details.actions.combine_lists') : t(`list_details.actions.add_${item}_to_${action}`);
