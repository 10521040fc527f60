/*
 * Pins how the question side is derived: null becomes 1 minus the answer side, so 1 gives 0, while
 * an undefined side stays undefined.
 */
import { expect, test } from 'vitest';
import { ExerciseConfig } from './exerciseConfig.ts';

test('a question side that is not set is the other side of the list', () => {
  const getSide = (settings: object) => new ExerciseConfig(settings).getQuestionSubjectIndex();
  expect(getSide({ answer_subject_index: 1, question_subject_index: null })).toBe(0);
  expect(getSide({ answer_subject_index: 1, question_subject_index: 1 })).toBe(1);
  expect(getSide({})).toBeUndefined();
});
