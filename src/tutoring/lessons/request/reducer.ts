import { createReducer, isAnyOf } from '@reduxjs/toolkit';
import type { Subject } from '../../../content/records.ts';
import { type LessonRequestDialog, toggleLessonRequestModal } from '../../actions.ts';
import type { LessonBook, LessonTimeSlot, TutoringLesson } from '../records.ts';
import {
  addLessonRequest,
  addLessonRequestError,
  addLessonRequestSuccess,
  clearInitialState,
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

export interface WithLessonRequest {
  lessonRequestModalReducer: LessonRequestDialog & {
    stage: 'editing' | 'sending' | 'sent';
    booksForLessons: LessonBook[];
    subjects: Subject[];
    /** Books, subjects or the lesson of a chapter are on their way. */
    loading: boolean;
    /** Of the chapter that was chosen last: false when it has none, absent until that is known. */
    lessonByChapter?: TutoringLesson | false;
    /** Before the test on the day that was chosen last. */
    slots: LessonTimeSlot[];
    loadingSlots: boolean;
  };
}
const initialState: WithLessonRequest['lessonRequestModalReducer'] = {
  open: false,
  stage: 'editing',
  booksForLessons: [],
  subjects: [],
  loading: true,
  slots: [],
  loadingSlots: true,
};

export const lessonRequestModalReducer = createReducer(initialState, (on) => {
  // Opened again before it has faded away, it knows nothing of the lesson of before.
  on.addCase(toggleLessonRequestModal, (state, { payload: { data } }) => ({
    ...(data.open && !state.open ? initialState : state),
    ...data,
  }));
  on.addCase(getBooksForLessonsSuccess, (state, { payload }) => ({
    ...state,
    booksForLessons: payload.data,
    loading: false,
  }));
  on.addCase(getLessonRequestSubjectsSuccess, (state, { payload }) => ({
    ...state,
    subjects: payload.data,
    loading: false,
  }));
  on.addCase(getAvailableLesson, (state) => ({ ...state, lessonByChapter: undefined, loading: true }));
  on.addCase(getAvailableLessonSuccess, (state, { payload }) => ({
    ...state,
    lessonByChapter: payload.data,
    loading: false,
  }));
  // Whether there is one or not, the user can still ask.
  on.addCase(getAvailableLessonError, (state) => ({ ...state, lessonByChapter: false, loading: false }));
  on.addCase(getAvailableSlots, (state) => ({ ...state, slots: [], loadingSlots: true }));
  on.addCase(getAvailableSlotsSuccess, (state, { payload }) => ({
    ...state,
    slots: payload.data,
    loadingSlots: false,
  }));
  on.addCase(getAvailableSlotsError, (state) => ({ ...state, loadingSlots: false }));
  on.addCase(addLessonRequest, (state) => ({ ...state, stage: 'sending' }));
  // The dialog may have been closed, and opened for another lesson, since it was sent.
  on.addCase(addLessonRequestSuccess, (state) => (state.stage === 'sending' ? { ...state, stage: 'sent' } : state));
  on.addCase(addLessonRequestError, (state) => ({ ...state, stage: 'editing' }));
  on.addCase(clearInitialState, () => initialState);
  on.addMatcher(isAnyOf(getBooksForLessons, getLessonRequestSubjects), (state) => ({ ...state, loading: true }));
  on.addMatcher(isAnyOf(getBooksForLessonsError, getLessonRequestSubjectsError), (state) => ({
    ...state,
    loading: false,
  }));
});

export const selectLessonRequest = (state: WithLessonRequest) => state.lessonRequestModalReducer;
