/*
 * Checks that answers kept for a run come back to that run alone, and only while its own order is
 * not ahead of theirs.
 */
import { expect, test } from 'vitest';
import type { AnswerReport, WordListExercise } from '../records.ts';
import { findKeptAnswers, keepAnswers } from './keptAnswers.ts';

const report = (word_id: number, progress_percentage: number) =>
  ({ word_id, word_queue: { normal: [], incorrect: [], progress_percentage } }) as unknown as AnswerReport;
const run = (id: number, progress_percentage?: number) =>
  ({ ...report(0, progress_percentage ?? 0), id }) as unknown as WordListExercise;

test.each([
  ['its own run, with the newest order', run(41, 20), [report(1, 40), report(2, 40)]],
  ['another run', run(42), []],
  ['a run that went on elsewhere', run(41, 60), []],
])('kept answers are for %s', (_whom, asked, answers) => {
  // The first answer was kept at 20 but comes back with 40, the order of the last one.
  keepAnswers([report(1, 20), report(2, 40)].map((requestData) => ({ requestData, exerciseId: 41 })));
  expect(findKeptAnswers(asked)).toEqual(answers);
  // Keeping an empty list clears what was kept.
  keepAnswers([]);
  expect(findKeptAnswers(asked)).toEqual([]);
});
