import { createAction } from '@reduxjs/toolkit';

export const setLiveBattleAnswerSummary = createAction('SET_LIVE_BATTLE_ANSWER_SUMMARY', (answerSummary: unknown) => ({
  payload: { answerSummary },
}));

/** A room on lists or on a quiz. */
interface LiveBattleSetUp {
  locked: boolean;
  list_ids?: number[];
  /** Pairs of words; without them the whole lists are played. */
  selected_words?: string[][];
  exercise_type_code?: string;
  user_quiz_id?: number;
}
/** Creates a room and opens it. */
export const createLiveBattle = createAction('CREATE_LIVE_BATTLE', (data: LiveBattleSetUp) => ({ payload: { data } }));
