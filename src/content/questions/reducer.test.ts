import type { UnknownAction } from '@reduxjs/toolkit';
import { expect, test } from 'vitest';
import {
  checkAnswer,
  checkAnswerSuccess,
  clearQuestionExerciseState,
  getAiExplanation,
  personalizedQuestion,
  personalizedQuestionSuccess,
  setRequestId,
} from './actions.ts';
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
  const closed = [request, clearQuestionExerciseState()].reduce(exerciseNextReducer, undefined);
  expect(exerciseNextReducer(closed, reply)).toBe(closed);
});
