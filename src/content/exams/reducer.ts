/*
 * Keeps the one exam that is open, and whether it is loading. A new request leaves the former exam
 * in the state, but `selectExam` hides it until the loading ends.
 */
import { createReducer } from '@reduxjs/toolkit';
import type { Exam } from '../records.ts';
import { cleanExamDetailsState, getExamDetails, getExamDetailsError, getExamDetailsSuccess } from './actions.ts';

interface ExamDetailsState {
  loading: boolean;
  /** Empty until it has arrived. */
  examDetails: Partial<Exam>;
}
export interface WithExamDetails {
  examDetailsReducer: ExamDetailsState;
}

/**
 * Loading is true before any request is made. If the first one fails, `examDetails` has no id yet,
 * so `selectExam` still gives undefined.
 */
const initialState: ExamDetailsState = { loading: true, examDetails: {} };

export const examDetailsReducer = createReducer(initialState, (on) => {
  on.addCase(getExamDetails, (state) => ({ ...state, loading: true }));
  on.addCase(getExamDetailsSuccess, (_state, { payload }) => ({ examDetails: payload.data, loading: false }));
  on.addCase(getExamDetailsError, (state) => ({ ...state, loading: false }));
  on.addCase(cleanExamDetailsState, () => initialState);
});

/** The exam, once it has arrived. */
export const selectExam = ({ examDetailsReducer: { examDetails, loading } }: WithExamDetails) =>
  loading || examDetails.id === undefined ? undefined : (examDetails as Exam);
