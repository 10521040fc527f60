import { expect, test } from 'vitest';
import {
  changeBattleSettingsSuccess,
  clearFormerQuestion,
  getBattleRoomDataSuccess,
  getQuestionAnswersSuccess,
  goToNextScreen,
} from '../actions.ts';
import type { LiveBattleRoom } from '../records.ts';
import { findQuestionPosition, orderOptionsByIndices } from './battleQuestions.ts';
import { liveBattleReducer } from './reducer.ts';

const room: LiveBattleRoom = {
  code: '123456',
  title: 'Unit 3',
  remaining_time_to_answer_in_seconds: 18,
  current_question_or_word_summary: { points: 970 },
};
const inRoom = liveBattleReducer(undefined, getBattleRoomDataSuccess(room));

test('changed settings keep the rest of the room', () => {
  const { battleRoomData } = liveBattleReducer(inRoom, changeBattleSettingsSuccess({ locked: true }));
  expect(battleRoomData).toEqual({ ...room, locked: true });
});

test('the time and the verdict of a question end with it', () => {
  const next = liveBattleReducer(inRoom, goToNextScreen('123456'));
  expect(next.battleRoomData?.remaining_time_to_answer_in_seconds).toBeNull();
  expect(next.battleRoomData?.current_question_or_word_summary).toEqual({ points: 970 });
  expect(liveBattleReducer(inRoom, clearFormerQuestion()).battleRoomData).toEqual({
    ...room,
    remaining_time_to_answer_in_seconds: null,
    current_question_or_word_summary: null,
  });
  const details = { questionAnswers: { id: 9, type: 'Question::Matching' as const }, questionId: 9 };
  expect(liveBattleReducer(inRoom, getQuestionAnswersSuccess(details)).answerResults).toEqual([]);
});

test('a word is found by its own id, and its options keep their order', () => {
  const words = [5, 6, 7].map((word_id) => ({ word_id, id: 7, index: word_id - 5 }));
  expect(findQuestionPosition(false, 7, words)).toEqual({ question: words[2], currentQuestionPosition: 3 });
  expect(findQuestionPosition(false, 8, words)).toEqual({ question: undefined, currentQuestionPosition: 1 });
  expect(orderOptionsByIndices(words, [2, 9, 0])).toEqual([words[2], words[0]]);
});
