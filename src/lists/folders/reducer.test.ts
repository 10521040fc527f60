/*
 * Checks when a success closes the folder dialog, by running actions through the reducer without a
 * store.
 */
import { expect, test } from 'vitest';
import {
  createFolder,
  createFolderSuccess,
  handleCreateFolderModal,
  toggleCreateFolderModal,
  updateFolder,
  updateFolderSuccess,
} from './actions.ts';
import { createFolderReducer } from './reducer.ts';

/**
 * With `undefined` as the first state, the reducer starts from its initial one.
 */
const isOpenAfter = (...actions: Parameters<typeof createFolderReducer>[1][]) =>
  actions.reduce(createFolderReducer, undefined)?.open;

test('a new folder closes the dialog that it came from, and not one that opened meanwhile', () => {
  const open = toggleCreateFolderModal(true);
  const save = createFolder({ name: 'Verbs', shared: true });
  expect(isOpenAfter(open, save, createFolderSuccess())).toBe(false);
  // Closing and opening again turn `loading` off, so the late success finds no save under way.
  expect(isOpenAfter(open, save, toggleCreateFolderModal(false), open, createFolderSuccess())).toBe(true);
  expect(isOpenAfter(open, save, createFolderSuccess(false)), 'another one is being made').toBe(true);
});

test('a changed folder closes its own dialog only', () => {
  const open = handleCreateFolderModal({ open: true, edit: true, id: 5 });
  const save = updateFolder({ folderId: 5, options: { name: 'Verbs' } });
  expect(isOpenAfter(open, save, updateFolderSuccess({ id: 5 }))).toBe(false);
  // A save is under way, but 6 is not the id of this dialog.
  expect(isOpenAfter(open, save, updateFolderSuccess({ id: 6 }))).toBe(true);
});
