/*
 * Gives other modules the folder part of the lists slice without its shape.
 */
import { selectLists, type WithLists } from './reducer.ts';

export { selectLists };
export const selectFolders = (state: WithLists) => selectLists(state).folders;
export const selectIsLoadingFolders = (state: WithLists) => selectLists(state).loadingFolders;
