import { createReducer } from '@reduxjs/toolkit';
import {
  clearQuestionExerciseState,
  createExerciseSuccess,
  sendQuestionAnswerError,
  sendQuestionAnswerRequest,
  sendQuestionAnswerSuccess,
} from '../actions.ts';

/** What has become of the answers that were sent on this visit. */
interface SentAnswers {
  /** How many are on their way. They stay so when the player closes. */
  underWay: number;
  /** The server's ids of those that have arrived, by question. */
  ids: Record<number, number | undefined>;
  /** The questions whose answer the server lacks. */
  missing: number[];
  /** How often it has refused an answer, by question. */
  refusals: Record<number, number | undefined>;
}
export interface WithSentAnswers {
  sentAnswersReducer: SentAnswers;
}

const initialState: SentAnswers = { underWay: 0, ids: {}, missing: [], refusals: {} };

export const sentAnswersReducer = createReducer(initialState, (on) => {
  on.addCase(sendQuestionAnswerRequest, (state) => {
    state.underWay++;
  });
  on.addCase(sendQuestionAnswerSuccess, (state, { payload: { questionId, answerId } }) => {
    state.underWay--;
    state.ids[questionId] = answerId;
  });
  on.addCase(sendQuestionAnswerError, (state, { payload: { questionId, isRefused } }) => {
    state.underWay--;
    state.missing.push(questionId);
    if (isRefused) state.refusals[questionId] = (state.refusals[questionId] ?? 0) + 1;
  });
  // The loaded questions say which answers the server has.
  on.addCase(createExerciseSuccess, (state, { payload }) => {
    state.missing = payload.awaited;
  });
  on.addCase(clearQuestionExerciseState, ({ underWay }) => ({ ...initialState, underWay }));
});

const maxRefusals = 2;
/** The server keeps refusing the answer, so the question is not asked again. */
const isGivenUp = ({ refusals }: SentAnswers, questionId: number) => (refusals[questionId] ?? 0) >= maxRefusals;

/** The question is not asked now: its answer may still arrive, or never will. */
export const isLeftOut = (sent: SentAnswers, questionId: number) =>
  sent.missing.includes(questionId) || isGivenUp(sent, questionId);

/** The server lacks an answer that it may still accept. */
export const selectIsAnswerMissing = ({ sentAnswersReducer: sent }: WithSentAnswers) =>
  sent.missing.some((questionId) => !isGivenUp(sent, questionId));
