import { createAction } from '@reduxjs/toolkit';
import type { AnsweredQuestion, ExerciseSummary } from './records.ts';

type Id = number | string;
/** `resultskey` opens a shared result to everybody. */
type Query = { resultskey?: string };

/** What a finished exercise with questions came to; in a group, as the group sees it. */
export const getResultTabSummary = createAction(
  'GET_RESULT_TAB_SUMMARY',
  (exerciseId: Id, groupId?: Id, query: Query = {}) => ({ payload: { exerciseId, groupId, query } }),
);
export const getResultTabSummarySuccess = createAction('GET_RESULT_TAB_SUMMARY_SUCCESS', (data: ExerciseSummary) => ({
  payload: { data },
}));
export const getResultTabSummaryError = createAction('GET_RESULT_TAB_SUMMARY_ERROR');

/** Its questions, with what was answered. */
export const getResultTabResults = createAction('GET_RESULT_TAB_RESULTS', (exerciseId: Id, query: Query = {}) => ({
  payload: { exerciseId, query },
}));
export const getResultTabResultsSuccess = createAction(
  'GET_RESULT_TAB_RESULTS_SUCCESS',
  (data: AnsweredQuestion[]) => ({ payload: { data } }),
);
export const getResultTabResultsError = createAction('GET_RESULT_TAB_RESULTS_ERROR');
