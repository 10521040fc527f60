/*
 * Resumes a saved order after word 2 has become word 9, and checks what the rounds and the learn
 * mode make of it. The saved order still names word 2, while the words of the run no longer do.
 */
import { expect, test } from 'vitest';
import { getWordQueue, handleQuestionAnswered, type PracticeEngine } from '../engine/practiceEngine.ts';
import { startLearning, startRounds } from '../engine/testRuns.ts';
import type { WordListExercise } from '../records.ts';
import { buildPracticeOrder } from './practiceOrder.ts';

/** Goes on after the second of the words has been corrected, which makes it word 9. */
function resume(engine: PracticeEngine) {
  const words = engine.words.map((word) => (word.id === 2 ? { ...word, id: 9 } : word));
  const run = {
    words,
    word_queue: getWordQueue(engine),
    exercise_type_code: engine.exerciseTypeCode,
    all_configuration: engine.config.getAllConfiguration(),
  };
  return buildPracticeOrder(run as WordListExercise);
}
const answer = (engine: PracticeEngine) => handleQuestionAnswered(engine, true, Math.random);

test('a word that was corrected during a pause is asked in place of the former one', () => {
  const begun = answer(startRounds(3));
  expect(resume(begun).normal.map(({ word_id, correct }) => [word_id, correct])).toEqual([
    [1, true],
    [3, null],
    [9, null],
  ]);
  // What is answered stays answered.
  const past = answer(begun);
  // Word 2 was answered before it changed, so nothing open is gone and word 9 is not added.
  expect(resume(past).normal).toEqual(getWordQueue(past).normal);
});

test('the learn mode no longer asks a word that is gone', () => {
  const { in_progress, need_to_practise_words } = resume(startLearning(3, [2, 2, 2], { learn_test: true }));
  // Word 2 drops out, but word 9 does not come in: the learn mode gets no extra round.
  expect([in_progress?.map(({ word_id }) => word_id), need_to_practise_words?.map(({ id }) => id)]).toEqual([[1], [3]]);
});
