/*
 * Connects the dialog's actions to the server. Each fetch pairs a starting action with a request,
 * a success action built from the answer, and an error action; sending has its own steps. Absent
 * data is evened out here: no books gives an empty list, and no lesson gives false, which the
 * reducer keeps apart from undefined, the state of still waiting.
 */
import type { Subject } from '../../../content/records.ts';
import { every, fetchesLatest, shows } from '../../../core/workers.ts';
import type { LessonBook, LessonResults, LessonTimeSlot } from '../records.ts';
import { tutoringRequest } from '../tutoringRequest.ts';
import {
  addLessonRequest,
  addLessonRequestError,
  addLessonRequestSuccess,
  getAvailableLesson,
  getAvailableLessonError,
  getAvailableLessonSuccess,
  getAvailableSlots,
  getAvailableSlotsError,
  getAvailableSlotsSuccess,
  getBooksForLessons,
  getBooksForLessonsError,
  getBooksForLessonsSuccess,
  getLessonRequestSubjects,
  getLessonRequestSubjectsError,
  getLessonRequestSubjectsSuccess,
} from './actions.ts';
import { sortSubjects } from './requestForm.ts';

/**
 * The last entry wraps shows in a function of its own, because its error action must carry the
 * dialog's name, whereas the other error actions carry nothing.
 */
export const lessonRequestWatchers = [
  fetchesLatest(
    getBooksForLessons,
    ({ data: userId }) => tutoringRequest(`users/${userId}/books_for_lessons`),
    ({ books_for_lesson }: { books_for_lesson?: LessonBook[] }) => getBooksForLessonsSuccess(books_for_lesson ?? []),
    shows('page-blocking', getBooksForLessonsError),
  ),

  fetchesLatest(
    getLessonRequestSubjects,
    () => ['subjects'],
    ({ subjects }: { subjects: Subject[] }) => getLessonRequestSubjectsSuccess(sortSubjects(subjects)),
    shows('notification', getLessonRequestSubjectsError),
  ),

  fetchesLatest(
    getAvailableLesson,
    ({ data }) => tutoringRequest('lessons', 'GET', data),
    ({ results }: LessonResults) => getAvailableLessonSuccess(results[0] ?? false),
    shows('page-blocking', getAvailableLessonError),
  ),

  fetchesLatest(
    getAvailableSlots,
    ({ data: test_date }) => tutoringRequest('lesson_requests/time_slot_options', 'GET', { test_date }),
    (slots: LessonTimeSlot[]) => getAvailableSlotsSuccess(slots),
    shows('notification', getAvailableSlotsError),
  ),

  every(
    addLessonRequest,
    async ({ data, callback, name }, { apiRequest, put }) => {
      // Awaited first: when it throws, neither the callback nor the success action follows.
      await apiRequest(...tutoringRequest('lesson_requests', 'POST', data));
      callback?.();
      // By this name the reducer deletes the unsent form, even when another dialog is open by now.
      put(addLessonRequestSuccess(name));
    },
    (failure, { name }, tools) => shows('notification', () => addLessonRequestError(name))(failure, undefined, tools),
  ),
];
