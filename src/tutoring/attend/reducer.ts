import { createReducer, isAnyOf } from '@reduxjs/toolkit';
import {
  getLesson,
  getLessonError,
  getLessonSuccess,
  manageStudentStatus,
  manageStudentStatusError,
  manageStudentStatusSuccess,
  setShowSuccessFeedback,
} from './actions.ts';
import type { ScheduledLesson } from './records.ts';

export interface WithLesson {
  lessonReducer: {
    /** The class that its page shows; empty until it has arrived. */
    lesson: Partial<ScheduledLesson>;
    loading: boolean;
    /** A failed request, or what the server says in place of the class. */
    error: unknown;
    showSuccessFeedback: boolean;
  };
}
const initialState: WithLesson['lessonReducer'] = {
  lesson: {},
  loading: true,
  error: null,
  showSuccessFeedback: false,
};

export const lessonReducer = createReducer(initialState, (on) => {
  // Nothing of the former class may reach the next one.
  on.addCase(getLesson, () => initialState);
  on.addCase(getLessonSuccess, (state, { payload }) => ({ ...state, lesson: payload.data, loading: false }));
  on.addCase(manageStudentStatus, (state) => ({ ...state, loading: true }));
  on.addCase(manageStudentStatusSuccess, (state) => ({ ...state, loading: false }));
  on.addCase(setShowSuccessFeedback, (state, { payload }) => ({ ...state, showSuccessFeedback: payload.show }));
  on.addMatcher(isAnyOf(getLessonError, manageStudentStatusError), (state, { payload }) => ({
    ...state,
    error: payload.error,
    loading: false,
  }));
});

export const selectLesson = (state: WithLesson) => state.lessonReducer;
