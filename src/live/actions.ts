import { createAction } from '@reduxjs/toolkit';

export const setLiveBattleAnswerSummary = createAction('SET_LIVE_BATTLE_ANSWER_SUMMARY', (answerSummary: unknown) => ({
  payload: { answerSummary },
}));
