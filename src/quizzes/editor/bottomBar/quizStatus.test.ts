/*
 * Runs small lists of questions through three helpers of the bottom bar and compares their answers
 * together, since one list can be previewable and changed at once.
 */
import { expect, test } from 'vitest';
import type { QuestionSummary } from '../records.ts';
import { canPreview, hasChanged, listIncomplete } from './quizStatus.ts';

const whole: QuestionSummary = { id: 1, icon_name: '', status: 'active', valid: true, position: 1 };
/**
 * Still valid; the case that needs an incomplete one overrides that.
 */
const deleted: QuestionSummary = { ...whole, status: 'marked_for_deletion' };
const unfinished: QuestionSummary = { ...whole, status: 'draft', valid: false };

test.each([
  ['as it was published', [whole], [], true, false],
  ['with an unfinished question', [whole, unfinished], [2], false, true],
  ['with an unfinished question that is deleted', [whole, { ...deleted, valid: false }], [], true, true],
  ['whose questions are all deleted', [deleted], [], false, true],
  ['without questions', [], [], false, false],
])('a quiz %s', (_name, questions, incomplete, isPreviewed, isChanged) => {
  // One array for all three, so a failure shows them side by side.
  expect([listIncomplete(questions), canPreview(questions), hasChanged(questions)]).toEqual([
    incomplete,
    isPreviewed,
    isChanged,
  ]);
});
