import { LIST_STATUSES } from '../../core/constants.ts';

export type ItemAction = 'edit' | 'copy' | 'folders' | 'groups' | 'combine' | 'remove' | 'hide';

interface ActionConditions {
  listType: string;
  status?: string;
  isOwnList?: boolean;
  /** For topics, chapters and exams, which are no lists, and for visitors, who have no account. */
  noActions?: boolean;
  canRemove?: boolean;
  canHide: boolean;
}

/** What the menu of a row offers, in its order. */
export function getItemActions(item: ActionConditions): ItemAction[] {
  const { listType, status, isOwnList, noActions, canRemove, canHide } = item;
  if (status === LIST_STATUSES.DRAFT && !noActions) return canRemove ? ['remove'] : [];
  const isQuiz = listType === 'user_quiz';
  const offered: [ItemAction, boolean | undefined][] = [
    ['edit', isOwnList && !noActions],
    ['copy', !isQuiz && !noActions],
    ['folders', !noActions],
    ['groups', !noActions],
    ['combine', !isQuiz && !noActions],
    ['remove', canRemove],
    ['hide', canHide],
  ];
  return offered.filter(([, isOffered]) => isOffered).map(([action]) => action);
}
