import { expect, test } from 'vitest';
import { createFolder, createFolderSuccess, toggleCreateFolderModal } from './actions.ts';
import { createFolderReducer } from './reducer.ts';

test('a new folder closes the dialog that it came from, and not one that opened meanwhile', () => {
  const open = toggleCreateFolderModal(true);
  const save = createFolder({ name: 'Verbs', shared: true });
  const isOpenAfter = (...actions: Parameters<typeof createFolderReducer>[1][]) =>
    [open, save, ...actions, createFolderSuccess()].reduce(createFolderReducer, undefined)?.open;
  expect(isOpenAfter()).toBe(false);
  expect(isOpenAfter(toggleCreateFolderModal(false), open)).toBe(true);
});
