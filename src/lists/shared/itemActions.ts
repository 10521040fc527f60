import { LIST_STATUSES } from '../../core/constants.ts';

export type ItemAction = 'edit' | 'copy' | 'folders' | 'groups' | 'combine' | 'remove' | 'hide';

interface ActionConditions {
  listType: string;
  status?: string;
  isOwnList?: boolean;
  /** For topics, chapters and exams, which are no lists, and for visitors, who have no account. */
  noActions?: boolean;
  /** The screen can remove items from what it shows. */
  canRemove: boolean;
  /** Without it only drafts can be removed. */
  isRemovable?: boolean;
  canHide: boolean;
  /** Whoever can remove items from a group can remove all of them. */
  isInGroup?: boolean;
}

/** What the menu of a row offers, in its order. */
export function getItemActions(item: ActionConditions): ItemAction[] {
  const { listType, status, isOwnList, noActions, canRemove, isRemovable, canHide, isInGroup } = item;
  if (noActions && !isInGroup) return canHide ? ['hide'] : [];
  if (status === LIST_STATUSES.DRAFT && !isInGroup) return canRemove ? ['remove'] : [];
  const isQuiz = listType === 'user_quiz';
  const offered: [ItemAction, boolean | undefined][] = [
    ['edit', isOwnList],
    ['copy', !isQuiz && !noActions],
    ['folders', !noActions],
    ['groups', !noActions],
    ['combine', !isQuiz && !noActions],
    ['remove', canRemove && (isInGroup || (isRemovable && (!isQuiz || isOwnList)))],
    ['hide', canHide],
  ];
  return offered.filter(([, isOffered]) => isOffered).map(([action]) => action);
}
