import { createReducer } from '@reduxjs/toolkit';
import { getSubjects, getSubjectsError, getSubjectsSuccess } from './actions.ts';
import type { SubjectOption } from './records.ts';

export interface WithManageQuiz {
  manageQuizModalReducer: {
    /** True until the subjects have loaded for the first time. */
    loading: boolean;
    subjects: SubjectOption[] | null;
    /** For whom they were loaded. */
    source?: string;
  };
}
const initialState: WithManageQuiz['manageQuizModalReducer'] = { loading: true, subjects: null };

export const manageQuizModalReducer = createReducer(initialState, (on) => {
  on.addCase(getSubjects, (state) => {
    state.loading = true;
  });
  on.addCase(getSubjectsSuccess, (state, { payload: { data, source } }) => ({
    ...state,
    ...data,
    source,
    loading: false,
  }));
  on.addCase(getSubjectsError, (state) => {
    state.loading = false;
  });
});
