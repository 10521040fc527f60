import { createAction } from '@reduxjs/toolkit';
import type { Subject } from '../../../content/records.ts';
import { createDataAction } from '../../../core/createDataAction.ts';
import type { LessonBook, LessonRequest, LessonTimeSlot, TutoringLesson } from '../records.ts';
import type { RequestForm } from './requestForm.ts';

/** The user's books for which lessons can be asked. */
export const getBooksForLessons = createDataAction<number>('GET_BOOKS_FOR_LESSONS');
export const getBooksForLessonsSuccess = createDataAction<LessonBook[]>('GET_BOOKS_FOR_LESSONS_SUCCESS');
export const getBooksForLessonsError = createAction('GET_BOOKS_FOR_LESSONS_ERROR');

export const getLessonRequestSubjects = createAction('GET_SUBJECTS');
export const getLessonRequestSubjectsSuccess = createDataAction<Subject[]>('GET_SUBJECTS_SUCCESS');
export const getLessonRequestSubjectsError = createAction('GET_SUBJECTS_ERROR');

/** Whether the chapter has a lesson already. */
export const getAvailableLesson = createDataAction<{ chapter_id: number }>('GET_LESSON_BY_CHAPTER');
export const getAvailableLessonSuccess = createDataAction<TutoringLesson | false>('GET_LESSON_BY_CHAPTER_SUCCESS');
export const getAvailableLessonError = createAction('GET_LESSON_BY_CHAPTER_ERROR');

/** The times at which a lesson could be before a test on this day. */
export const getAvailableSlots = createDataAction<Date>('GET_AVAILABLE_SLOTS');
export const getAvailableSlotsSuccess = createDataAction<LessonTimeSlot[]>('GET_AVAILABLE_SLOTS_SUCCESS');
export const getAvailableSlotsError = createAction('GET_AVAILABLE_SLOTS_ERROR');

/** The user has filled something in. */
export const changeLessonRequest = createAction<RequestForm>('CHANGE_LESSON_REQUEST');
/** The dialog with the name is closed by its user, with what is to be there when it opens again, if anything. */
export const leaveLessonRequest = createAction<{ name: string; form?: RequestForm }>('LEAVE_LESSON_REQUEST');
export const addLessonRequest = createAction<{
  data: { lesson_request: LessonRequest };
  callback?: () => void;
  /** Of the dialog, which may close before the server has answered. */
  name: string;
}>('ADD_LESSON_REQUEST');
export const addLessonRequestSuccess = createAction<string>('ADD_LESSON_REQUEST_SUCCESS');
export const addLessonRequestError = createAction<string>('ADD_LESSON_REQUEST_ERROR');

/** The dialog has closed. */
export const clearInitialState = createAction('CLEAR_LESSON_REQUEST_MODAL_STATE');
