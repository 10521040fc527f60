/*
 * Holds the summary and the answered questions of one exercise, each loaded, replaced and failed
 * independently of the other. A request raises the flag of its half, and success or failure lowers
 * it.
 */
import { createReducer } from '@reduxjs/toolkit';
import * as actions from './actions.ts';
import type { AnsweredQuestion, ExerciseSummary } from './records.ts';

/** One finished exercise with questions. The former one stays until the next has arrived. */
interface ResultTabState {
  /** The exercise that was asked for last. */
  exerciseId?: string;
  summaryData?: ExerciseSummary;
  summaryLoading: boolean;
  testResultsData?: AnsweredQuestion[];
  testResultsLoading: boolean;
}
export interface WithResultTab {
  resultTabReducer: ResultTabState;
}

/**
 * Both flags start raised, because the selector also hands this out for an exercise that is not
 * the one held.
 */
export const initialState: ResultTabState = { summaryLoading: true, testResultsLoading: true };

export const resultTabReducer = createReducer(initialState, (on) => {
  // As a string, 12 and "12" are the same exercise to the selector. `summaryData` is kept, so
  // while `summaryLoading` is true it may still be the former exercise's.
  on.addCase(actions.getResultTabSummary, (state, { payload }) => ({
    ...state,
    exerciseId: String(payload.exerciseId),
    summaryLoading: true,
  }));
  on.addCase(actions.getResultTabSummarySuccess, (state, { payload }) => ({
    ...state,
    summaryData: payload.data,
    summaryLoading: false,
  }));
  on.addCase(actions.getResultTabSummaryError, (state) => ({ ...state, summaryLoading: false }));

  on.addCase(actions.getResultTabResults, (state) => ({ ...state, testResultsLoading: true }));
  on.addCase(actions.getResultTabResultsSuccess, (state, { payload }) => ({
    ...state,
    testResultsData: payload.data,
    testResultsLoading: false,
  }));
  on.addCase(actions.getResultTabResultsError, (state) => ({ ...state, testResultsLoading: false }));
});
