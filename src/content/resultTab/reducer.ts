import { createReducer } from '@reduxjs/toolkit';
import {
  getResultTabResults,
  getResultTabResultsError,
  getResultTabResultsSuccess,
  getResultTabSummary,
  getResultTabSummaryError,
  getResultTabSummarySuccess,
} from './actions.ts';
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

export const initialState: ResultTabState = { summaryLoading: true, testResultsLoading: true };

export const resultTabReducer = createReducer(initialState, (on) => {
  on.addCase(getResultTabSummary, (state, { payload }) => ({
    ...state,
    exerciseId: String(payload.exerciseId),
    summaryLoading: true,
  }));
  on.addCase(getResultTabSummarySuccess, (state, { payload }) => ({
    ...state,
    summaryData: payload.data,
    summaryLoading: false,
  }));
  on.addCase(getResultTabSummaryError, (state) => ({ ...state, summaryLoading: false }));

  on.addCase(getResultTabResults, (state) => ({ ...state, testResultsLoading: true }));
  on.addCase(getResultTabResultsSuccess, (state, { payload }) => ({
    ...state,
    testResultsData: payload.data,
    testResultsLoading: false,
  }));
  on.addCase(getResultTabResultsError, (state) => ({ ...state, testResultsLoading: false }));
});
