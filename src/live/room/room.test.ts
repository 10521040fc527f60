/*
 * Runs real actions through the reducer and reads the outcome as the screens do, through
 * `selectVerdict`, so both are tested together. The tests start from one shared room that already
 * holds a remaining time and a verdict, which shows what each action wipes and what it leaves. The
 * last test covers the lookups of questions and options without any state.
 */
import type { UnknownAction } from '@reduxjs/toolkit';
import { expect, test } from 'vitest';
import {
  changeBattleSettingsSuccess,
  getBattleRoomDataSuccess,
  getQuestionAnswersSuccess,
  goToNextScreen,
  setBattleQuestion,
  setLiveBattleAnswerSummary,
} from '../actions.ts';
import type { LiveBattleRoom } from '../records.ts';
import { findQuestionPosition, orderOptionsByIndices } from './battleQuestions.ts';
import { liveBattleReducer as reduce } from './reducer.ts';
import { selectVerdict, type WithLiveBattle } from './selectors.ts';

type State = WithLiveBattle['liveBattleReducer'];
const room: LiveBattleRoom = {
  code: '123456',
  title: 'Unit 3',
  remaining_time_to_answer_in_seconds: 18,
  current_question_or_word_summary: { points: 970 },
};
/**
 * An undefined state makes the reducer begin with its initial one. Sharing the result is harmless,
 * since the reducer returns new objects.
 */
const inRoom = reduce(undefined, getBattleRoomDataSuccess(room));

test('changed settings keep the rest of the room', () => {
  const { battleRoomData } = reduce(inRoom, changeBattleSettingsSuccess({ locked: true }));
  expect(battleRoomData).toEqual({ ...room, locked: true });
});

const ask = (id: number, isOpen = true) => setBattleQuestion({ id, isOpen });
/**
 * Applies the actions in order, beginning in the room, and lays the verdict beside the fields of
 * the record. Without actions it shows the starting point.
 */
const play = (...actions: UnknownAction[]) => {
  const liveBattleReducer = actions.reduce<State>(reduce, inRoom);
  return { ...liveBattleReducer.battleRoomData, verdict: selectVerdict({ liveBattleReducer }) };
};

test('time and verdict belong to one question', () => {
  const reply = { points: 0, info: { message: 'Too late', icon_type: 'incorrect' } };
  expect(play().verdict).toEqual({ points: 970 });
  expect(play(goToNextScreen('123456'))).toMatchObject({
    remaining_time_to_answer_in_seconds: null,
    verdict: { points: 970 },
  });
  expect(play(ask(7))).toMatchObject({ remaining_time_to_answer_in_seconds: null, verdict: undefined });
  // Closing question 7 keeps the reply to it.
  expect(play(ask(7), setLiveBattleAnswerSummary(reply, 7), ask(7, false)).verdict).toEqual(reply);
  // The reply to 7 comes when 8 is open, so it is dropped.
  expect(play(ask(7), ask(8), setLiveBattleAnswerSummary(reply, 7)).verdict).toBeUndefined();
});

test('details of a question that is not in the overview change nothing', () => {
  const details = { questionAnswers: { id: 9, type: 'Question::Matching' as const }, questionId: 9 };
  expect(reduce(inRoom, getQuestionAnswersSuccess(details)).answerResults).toEqual([]);
});

test('a word is found by its own id, and its options keep their order', () => {
  // All three share the `id` 7, while `word_id` runs from 5 to 7 and `index` from 0 to 2.
  const words = [5, 6, 7].map((word_id) => ({ word_id, id: 7, index: word_id - 5 }));
  expect(findQuestionPosition(false, 7, words)).toEqual({ question: words[2], currentQuestionPosition: 3 });
  // No word has 8: the index is -1, so the question is undefined and the position falls back to 1.
  expect(findQuestionPosition(false, 8, words)).toEqual({ question: undefined, currentQuestionPosition: 1 });
  // No item has the index 9, so it is left out and leaves no gap.
  expect(orderOptionsByIndices(words, [2, 9, 0])).toEqual([words[2], words[0]]);
});
