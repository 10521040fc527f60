/*
 * Keeps what the lesson page shows: the lesson with its topics, its times, and a loading flag for
 * each of the two. A second slice tells only whether a sign-up is running. Requests raise the
 * flags and the answers lower them, so every way a request can end needs its case here, or a
 * skeleton or spinner would stay.
 */
import { createReducer, isAnyOf } from '@reduxjs/toolkit';
import type { LessonPage, LessonSlot } from '../records.ts';
import {
  clearLessonDetailsData,
  deleteScheduledLesson,
  deleteScheduledLessonError,
  deleteScheduledLessonSuccess,
  getLessonDetails,
  getLessonDetailsError,
  getLessonDetailsSuccess,
  getScheduledLessons,
  getScheduledLessonsError,
  getScheduledLessonsSuccess,
  setLessonSignedUp,
  signUpLiveLesson,
  signUpLiveLessonError,
  signUpLiveLessonSuccess,
} from './actions.ts';

export interface WithLessonDetails {
  lessonDetailsReducer: {
    loading: boolean;
    loadingScheduledLessons: boolean;
    /** Empty until the lesson has arrived. */
    data: LessonPage;
    scheduledLessons: LessonSlot[];
    /** For one of the classes. Absent until that is known. */
    signedUp?: boolean;
  };
  tutoringSharedReducer: { loadingSubmitSignUp: boolean };
}
/**
 * Both flags start as true, so the first render, before any effect has dispatched a request,
 * already shows skeletons and counts no visit.
 */
const initialState: WithLessonDetails['lessonDetailsReducer'] = {
  loading: true,
  loadingScheduledLessons: true,
  data: {},
  scheduledLessons: [],
};

export const lessonDetailsReducer = createReducer(initialState, (on) => {
  on.addCase(getLessonDetails, (state) => ({ ...state, loading: true }));
  on.addCase(getLessonDetailsSuccess, (state, { payload }) => ({ ...state, data: payload.data, loading: false }));
  // Lowers the flag of the times too, though they have a request of their own. Data that has
  // already arrived stays.
  on.addCase(getLessonDetailsError, (state) => ({ ...state, loading: false, loadingScheduledLessons: false }));
  on.addCase(getScheduledLessonsSuccess, (state, { payload }) => ({
    ...state,
    scheduledLessons: payload.data,
    loadingScheduledLessons: false,
  }));
  on.addCase(setLessonSignedUp, (state, { payload }) => ({ ...state, signedUp: payload.signedUp }));
  // Drops signedUp as well, so the next lesson starts with its registration unknown.
  on.addCase(clearLessonDetailsData, () => initialState);
  // Taking a registration back raises the same flag as loading, so the panel shows its skeleton
  // meanwhile.
  on.addMatcher(isAnyOf(getScheduledLessons, deleteScheduledLesson), (state) => ({
    ...state,
    loadingScheduledLessons: true,
  }));
  // The slots are left as they were; after a successful deletion the callback fetches them anew.
  on.addMatcher(
    isAnyOf(getScheduledLessonsError, deleteScheduledLessonSuccess, deleteScheduledLessonError),
    (state) => ({ ...state, loadingScheduledLessons: false }),
  );
});

export const tutoringSharedReducer = createReducer({ loadingSubmitSignUp: false }, (on) => {
  on.addCase(signUpLiveLesson, () => ({ loadingSubmitSignUp: true }));
  on.addMatcher(isAnyOf(signUpLiveLessonSuccess, signUpLiveLessonError), () => ({ loadingSubmitSignUp: false }));
});

export const selectLessonDetails = (state: WithLessonDetails) => state.lessonDetailsReducer;
export const selectIsSigningUp = (state: WithLessonDetails) => state.tutoringSharedReducer.loadingSubmitSignUp;
