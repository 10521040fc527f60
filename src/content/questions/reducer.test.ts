/*
 * Feeds lists of actions to the real reducer and looks at the state that comes out. No store,
 * server or player takes part: a reply is just one more action after the request. The cases cover
 * replies that come too late, what is dropped between two questions, and the counts made on
 * loading.
 */
import type { UnknownAction } from '@reduxjs/toolkit';
import { expect, test } from 'vitest';
import { QUESTION_TYPES } from '../../core/constants.ts';
import {
  checkAnswer,
  checkAnswerSuccess,
  clearQuestionExerciseState,
  createExerciseSuccess,
  getAiExplanation,
  getQuestionExplanation,
  handleNextExerciseTypes,
  personalizedQuestion,
  personalizedQuestionSuccess,
  setRequestId,
} from './actions.ts';
import type { ContentExercise } from './records.ts';
import { exerciseNextReducer } from './reducer.ts';

const question = { exerciseId: 1, questionId: 2, expectedAnswer: 'cat' };

test.each<[string, UnknownAction, UnknownAction]>([
  ['check', checkAnswer({ ...question, userAnswer: 'pet' }), checkAnswerSuccess({ explanation: 'Yes' })],
  [
    'rewritten question',
    personalizedQuestion({ ...question, interests: 'boats', question: 'Which?' }),
    personalizedQuestionSuccess('Which boat?'),
  ],
  ['AI explanation', getAiExplanation({ ...question, userAnswer: ['pet'] }), setRequestId('a')],
])('a %s that comes after the player has closed leaves nothing behind', (_what, request, reply) => {
  // The undefined start makes the reducer take its initial state. The request raises a loading
  // flag, and closing lowers it again.
  const closed = [request, clearQuestionExerciseState()].reduce(exerciseNextReducer, undefined);
  // Identity, not equality: a dropped reply has to return the very same state object.
  expect(exerciseNextReducer(closed, reply)).toBe(closed);
});

test('an explanation that has not arrived keeps no placeholder on the next question', () => {
  const actions = [getQuestionExplanation({ questionId: 1 }), handleNextExerciseTypes(QUESTION_TYPES.MATCHING)];
  expect(actions.reduce(exerciseNextReducer, undefined)?.explanationLoading).toBe(false);
});

test('what was skipped before is neither right nor wrong, and is not asked again', () => {
  // One question each: right, wrong, skipped, and not answered yet. Only the last is left in
  // wordsToGo.
  const given = [[{ is_correct: true }], [{ is_correct: false }], [{ is_skipped: true }], []];
  const questions = given.map((exercise_answers) => ({ type: QUESTION_TYPES.OPEN_ENDED, exercise_answers }));
  const opened = createExerciseSuccess({ questions } as unknown as ContentExercise);
  expect(exerciseNextReducer(undefined, opened)).toMatchObject({ correctCount: 1, incorrectCount: 1, wordsToGo: 1 });
});
