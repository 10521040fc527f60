/*
 * Every case keeps answers to words 2 and 3 of run 41, then asks for them with a run of its own.
 * The run's id and the answers in its order decide whether both come back or none, and keeping an
 * empty list clears them.
 */
import { expect, test } from 'vitest';
import { getWordQueue, handleQuestionAnswered, type PracticeEngine } from '../engine/practiceEngine.ts';
import { startRounds } from '../engine/testRuns.ts';
import type { AnswerReport, WordListExercise, WordQueue } from '../records.ts';
import { findKeptAnswers, keepAnswers } from './keptAnswers.ts';

/** The order after so many answers. */
function orderAfter(count: number, engine: PracticeEngine = startRounds(5)): WordQueue {
  return count ? orderAfter(count - 1, handleQuestionAnswered(engine, true, Math.random)) : getWordQueue(engine);
}
const report = (word_id: number, word_queue: object) => ({ word_id, word_queue }) as AnswerReport;
const run = (id: number, word_queue: object) => ({ id, word_queue }) as WordListExercise;

test.each([
  ['its own run, with the newest order', run(41, orderAfter(1)), [2, 3].map((word) => report(word, orderAfter(3)))],
  ['a run without an order so far', run(41, {}), [2, 3].map((word) => report(word, orderAfter(3)))],
  ['another run', run(42, orderAfter(1)), []],
  ['a run that has them after all', run(41, orderAfter(3)), []],
  ['a run that went on elsewhere', run(41, orderAfter(4)), []],
])('kept answers are for %s', (_whom, asked, answers) => {
  // Word 2 is kept with the order after two answers, word 3 with that after three, and both are
  // expected back with the latter.
  keepAnswers([2, 3].map((word) => ({ requestData: report(word, orderAfter(word)), exerciseId: 41 })));
  expect(findKeptAnswers(asked)).toEqual(answers);
  keepAnswers([]);
  expect(findKeptAnswers(asked)).toEqual([]);
});
