import { createReducer } from '@reduxjs/toolkit';
import { getSubjects, getSubjectsError, getSubjectsSuccess } from './actions.ts';
import type { WithManageQuiz } from './selectors.ts';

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
