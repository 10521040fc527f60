import { createAction } from '@reduxjs/toolkit';
import { createDataAction } from '../../core/createDataAction.ts';
import type { ScheduledLesson, ScheduledLessonFeedback, ScheduledLessonLog } from './records.ts';

export const getLesson = createAction('GET_LESSON_DETAILS_REQUEST', (lessonId: string) => ({ payload: { lessonId } }));
export const getLessonSuccess = createDataAction<ScheduledLesson>('GET_LESSON_DETAILS_SUCCESS');
/** Carries the failed request, or what the server says in place of the class. */
export const getLessonError = createAction('GET_LESSON_DETAILS_ERROR', (error: unknown) => ({ payload: { error } }));

export const sendLogsRequest = createDataAction<ScheduledLessonLog>('SEND_LOGS_REQUEST');
export const sendLogsSuccess = createAction('SEND_LOGS_SUCCESS');
export const sendLogsError = createAction('SEND_LOGS_ERROR');

export const sendFeedbackRequest = createAction(
  'SEND_FEEDBACK_REQUEST',
  (data: ScheduledLessonFeedback, callback?: () => void, errorCallback?: () => void) => ({
    payload: { data, callback, errorCallback },
  }),
);
export const sendFeedbackSuccess = createAction('SEND_FEEDBACK_SUCCESS');
export const sendFeedbackError = createAction('SEND_FEEDBACK_ERROR');
/** The feedback has been given while the class went on. */
export const setShowSuccessFeedback = createAction('SHOW_SUCCESS_FEEDBACK', (show: boolean) => ({ payload: { show } }));

/** Keeps somebody who was removed from the room out of the class. */
export const manageStudentStatus = createAction(
  'MANAGE_STUDENT_STATUS_REQUEST',
  (data: { userId?: number; scheduled_lesson_id: number }, status: 'ban') => ({ payload: { data, status } }),
);
export const manageStudentStatusSuccess = createAction('MANAGE_STUDENT_STATUS_SUCCESS');
export const manageStudentStatusError = createAction('MANAGE_STUDENT_STATUS_ERROR', (error: unknown) => ({
  payload: { error },
}));
