import type { WordList } from '../records.ts';

/** The server shows the list to its owner only. One that has loaded may call its own state the same. */
export const isRefused = ({ id, status }: WordList) => id === undefined && status === 'private';

/** Only its owner sees a list that is not shared. */
export const isLocked = ({ is_own_list, shared }: WordList) => !is_own_list && !shared;
