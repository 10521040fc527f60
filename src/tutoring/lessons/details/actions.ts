/*
 * Defines the messages between the lesson page, its workers and its reducers. The page dispatches
 * the requests, the workers answer them with a success or an error, and the reducers turn both
 * into data and loading flags. Actions made by createDataAction carry their content under
 * payload.data.
 */
import { createAction } from '@reduxjs/toolkit';
import { createDataAction } from '../../../core/createDataAction.ts';
import type { LessonPage, LessonSignUp, LessonSlot } from '../records.ts';

/**
 * The address gives the id as a string, a loaded lesson may give a number.
 */
type Id = number | string;

export const getLessonDetails = createAction('GET_SINGLE_LESSON_DETAILS_REQUEST', (lessonId: Id) => ({
  payload: { lessonId },
}));
/** Comes twice for a lesson with topics. */
export const getLessonDetailsSuccess = createDataAction<LessonPage>('GET_SINGLE_LESSON_DETAILS_SUCCESS');
export const getLessonDetailsError = createAction('GET_SINGLE_LESSON_DETAILS_ERROR');
/** The page has closed. */
export const clearLessonDetailsData = createAction('CLEAR_LESSON_DETAILS_DATA');

/** The times at which the lesson is given. */
export const getScheduledLessons = createAction('GET_SCHEDULE_LESSONS_REQUEST', (lessonId: Id) => ({
  payload: { lessonId },
}));
export const getScheduledLessonsSuccess = createDataAction<LessonSlot[]>('GET_SCHEDULE_LESSONS_SUCCESS');
export const getScheduledLessonsError = createAction('GET_SCHEDULE_LESSONS_ERROR');
/**
 * Set from the loaded times, and directly after signing up or out.
 */
export const setLessonSignedUp = createAction('SET_LESSON_SIGNED_UP', (signedUp: boolean) => ({
  payload: { signedUp },
}));

/**
 * The callback travels inside the action, and the worker calls it only after a successful sign-up.
 */
export const signUpLiveLesson = createAction(
  'SIGN_UP_LIVE_LESSON_REQUEST',
  (data: { requestData: LessonSignUp }, callback?: () => void) => ({ payload: { data, callback } }),
);
export const signUpLiveLessonSuccess = createAction('SIGN_UP_LIVE_LESSON_SUCCESS');
export const signUpLiveLessonError = createAction('SIGN_UP_LIVE_LESSON_ERROR');

/** Takes the user's registration back. */
export const deleteScheduledLesson = createDataAction<{ scheduledLessonUserId: number; callback?: () => void }>(
  'DELETE_SCHEDULED_LESSON_REQUEST',
);
export const deleteScheduledLessonSuccess = createAction('DELETE_SCHEDULED_LESSON_SUCCESS');
export const deleteScheduledLessonError = createAction('DELETE_SCHEDULED_LESSON_ERROR');
