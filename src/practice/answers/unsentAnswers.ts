import { createAction, createReducer } from '@reduxjs/toolkit';
import { type SentAnswer, sendAnswerRequest } from '../actions.ts';

type ExerciseId = SentAnswer['exerciseId'];

/** Answers that the server does not have yet, by run, oldest first. They stay when the practice page closes. */
interface WithUnsentAnswers {
  unsentAnswersReducer: Record<ExerciseId, SentAnswer[]>;
}

/** The oldest answer of a run has arrived, or was refused. */
export const answerSettled = createAction<ExerciseId>('ANSWER_SETTLED');

export const unsentAnswersReducer = createReducer<WithUnsentAnswers['unsentAnswersReducer']>({}, (on) => {
  on.addCase(sendAnswerRequest, (state, { payload: { data, code } }) =>
    code ? state : { ...state, [data.exerciseId]: [...(state[data.exerciseId] ?? []), data] },
  );
  on.addCase(answerSettled, (state, { payload: id }) => ({ ...state, [id]: state[id]?.slice(1) ?? [] }));
});

export const selectUnsentAnswers =
  (id: ExerciseId) =>
  (state: WithUnsentAnswers): SentAnswer[] =>
    state.unsentAnswersReducer[id] ?? [];
