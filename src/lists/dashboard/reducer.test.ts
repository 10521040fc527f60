/*
 * Runs real actions through the reducer to check that the menu and a tab can share the slice.
 */
import { expect, test } from 'vitest';
import { cleanListsState, getFolders, getFoldersSuccess, getMadeLists } from './actions.ts';
import { listsReducer } from './reducer.ts';

test('the menu keeps its folders from tab to tab, and loads them without ending what the tab loads', () => {
  // The `true` marks the folder requests as the menu's, so their success must leave the `loading`
  // of `getMadeLists` alone.
  const actions = [getMadeLists(), getFolders(true), getFoldersSuccess([{ id: 1, name: 'Test week' }], true)];
  const state = actions.reduce(listsReducer, undefined);
  expect(state?.loading).toBe(true);
  expect(listsReducer(state, cleanListsState())).toMatchObject({ folders: [{ id: 1 }], loadingFolders: false });
});
