import type { WordList } from '../records.ts';

/** The server has refused the list, because it is private. A list that has loaded may have the same status. */
export const isRefused = ({ id, status }: WordList) => id === undefined && status === 'private';

/** Only its owner sees a list that is not shared. */
export const isLocked = ({ is_own_list, shared }: WordList) => !is_own_list && !shared;
