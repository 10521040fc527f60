/*
 * Reads the folders and their loading flag out of the lists state.
 */
import type { WithLists } from '../dashboard/reducer.ts';
import { selectLists } from '../dashboard/reducer.ts';

export const selectFolders = (state: WithLists) => selectLists(state).folders;
export const selectIsLoadingFolders = (state: WithLists) => selectLists(state).loadingFolders;
