/*
 * A request with an exam's id and kind ends in success, which carries the exam, or in an error,
 * which carries nothing; the cleaning action resets the state.
 */
import { createAction } from '@reduxjs/toolkit';
import { createDataAction } from '../../core/createDataAction.ts';
import type { Exam } from '../records.ts';
import type { ExamKind } from './kinds.ts';

export const getExamDetails = createDataAction<{ id: number | string; type: ExamKind; isPublic?: boolean }>(
  'GET_EXAM_DETAILS',
);
export const getExamDetailsSuccess = createDataAction<Exam>('GET_EXAM_DETAILS_SUCCESS');
export const getExamDetailsError = createAction('GET_EXAM_DETAILS_ERROR');
/** The page has closed. */
export const cleanExamDetailsState = createAction('CLEAN_EXAM_DETAILS_STATE');
