/*
 * Checks that beginning a run, whether started or restarted, clears the result of the former one.
 * The state first goes through an accepted answer, and line by line the begin action is then
 * reduced on top of it.
 */
import { expect, test } from 'vitest';
import { restartExercise, sendAnswerSuccess, startExercise } from '../actions.ts';
import type { AllConfiguration } from '../records.ts';
import { exerciseReducer } from './reducer.ts';

test.each([
  startExercise(),
  restartExercise({ configuration: {} as AllConfiguration, word_queue: { normal: [], incorrect: [] } }),
])('$type: a new run does not begin with the result of the one before', (begin) => {
  const streak = { count: 2, is_active: true };
  const over = exerciseReducer(undefined, sendAnswerSuccess({ result_id: 8, streak } as never));
  expect(over).toMatchObject({ respData: { result_id: 8 }, streaks: streak });
  expect(exerciseReducer(over, begin)).toMatchObject({ respData: null, streaks: null });
});
