import type { WithLists } from '../dashboard/reducer.ts';

export const selectFolders = (state: WithLists) => state.listsReducer.folders;
export const selectIsLoadingFolders = (state: WithLists) => state.listsReducer.loadingFolders;
