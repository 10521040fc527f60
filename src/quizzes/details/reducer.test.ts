/*
 * Checks that a successful save closes the settings dialog only if it was open when the save
 * began.
 */
import { expect, test } from 'vitest';
import { toggleManageQuizModal } from '../actions.ts';
import { manageQuiz, manageQuizSuccess } from './actions.ts';
import { manageQuizModalReducer } from './reducer.ts';

test('a save closes the dialog that it came from, and not one that opened meanwhile', () => {
  const open = toggleManageQuizModal({ open: true, editId: 4 });
  const save = manageQuiz({ formData: { shared: false }, editId: 4 });
  // Runs the actions in order from the reducer's initial, closed state and tells whether the
  // dialog ends up open.
  const isOpenAfter = (...actions: Parameters<typeof manageQuizModalReducer>[1][]) =>
    actions.reduce(manageQuizModalReducer, manageQuizModalReducer(undefined, { type: '' })).open;
  expect(isOpenAfter(open, save, manageQuizSuccess())).toBe(false);
  expect(isOpenAfter(save, open, manageQuizSuccess())).toBe(true);
});
