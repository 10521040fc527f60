/*
 * Defines the Redux actions for loading a result and the ways to practise again, each as a request
 * with a success and an error action. The results page dispatches the requests, and clears the
 * state when it closes or turns to another result.
 */
import { createAction } from '@reduxjs/toolkit';
import type { ExerciseType } from '../../core/records.ts';
import { createRows } from '../../lists/shared/wordRows/wordRows.ts';
import type { ExerciseResult } from './records.ts';

/** `query` may hold `resultskey`, which opens a shared result to everybody. */
export const getResultDetails = createAction(
  'GET_RESULT_DETAILS_REQUEST',
  (id: string, query: { resultskey?: string } = {}) => ({ payload: { id, query } }),
);
/**
 * The rows pass through `createRows` here, so reducers get them ready for use. The new rows must
 * come after the spread, or the raw ones would overwrite them.
 */
export const getResultDetailsSuccess = createAction('GET_RESULT_DETAILS_SUCCESS', (data: ExerciseResult) => ({
  payload: { data: { ...data, words_with_performance: createRows(data.words_with_performance) } },
}));
export const getResultDetailsError = createAction('GET_RESULT_DETAILS_ERROR');

/** The ways to practise again. */
export const getExerciseTypes = createAction('GET_EXERCISE_TYPES_REQUEST');
export const getExerciseTypesSuccess = createAction('GET_EXERCISE_TYPES_SUCCESS', (exerciseTypes: ExerciseType[]) => ({
  payload: { exerciseTypes },
}));
export const getExerciseTypesError = createAction('GET_EXERCISE_TYPES_ERROR');

/** The results page has closed. */
export const cleanExerciseTypesState = createAction('CLEAN_EXERCISE_TYPES_STATE');
