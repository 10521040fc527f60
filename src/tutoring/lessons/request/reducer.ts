import { createReducer, isAnyOf } from '@reduxjs/toolkit';
import type { Subject } from '../../../content/records.ts';
import { type LessonRequestDialog, toggleLessonRequestModal } from '../../actions.ts';
import type { LessonBook, LessonTimeSlot, TutoringLesson } from '../records.ts';
import {
  addLessonRequest,
  addLessonRequestError,
  addLessonRequestSuccess,
  changeLessonRequest,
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
  leaveLessonRequest,
} from './actions.ts';
import type { RequestForm } from './requestForm.ts';

interface RequestDialog extends LessonRequestDialog {
  stage: 'editing' | 'sending' | 'sent';
  /** What the user has filled in so far. */
  form?: RequestForm;
  booksForLessons: LessonBook[];
  subjects: Subject[];
  /** Books, subjects or the lesson of a chapter are on their way. */
  loading: boolean;
  /** Of the chapter that was chosen last: false when it has none, absent until that is known. */
  lessonByChapter?: TutoringLesson | false;
  /** Before the test on the day that was chosen last. */
  slots: LessonTimeSlot[];
  loadingSlots: boolean;
}
export interface WithLessonRequest {
  lessonRequestModalReducer: RequestDialog & {
    /** By dialog: what the server has not got yet. */
    unsent: Partial<Record<string, Pick<RequestDialog, 'stage' | 'form'>>>;
  };
}
const initialState: WithLessonRequest['lessonRequestModalReducer'] = {
  open: false,
  stage: 'editing',
  unsent: {},
  booksForLessons: [],
  subjects: [],
  loading: true,
  slots: [],
  loadingSlots: true,
};

export const lessonRequestModalReducer = createReducer(initialState, (on) => {
  // Opened again before it has faded away, it knows nothing of the lesson of before.
  on.addCase(toggleLessonRequestModal, (state, { payload: { data } }) =>
    data.open && !state.open
      ? { ...initialState, ...state.unsent[nameRequest(data)], unsent: state.unsent, ...data }
      : { ...state, ...data },
  );
  on.addCase(changeLessonRequest, (state, { payload: form }) => ({ ...state, form }));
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
  on.addCase(getAvailableSlotsSuccess, (state, { payload: { data: slots } }) => ({
    ...state,
    form: state.form && { ...state.form, slots: findOffered(state.form.slots, slots) },
    slots,
    loadingSlots: false,
  }));
  on.addCase(getAvailableSlotsError, (state) => ({ ...state, loadingSlots: false }));
  on.addCase(leaveLessonRequest, (state, { payload: { name, form } }) => ({
    ...state,
    unsent: { ...state.unsent, [name]: form && { stage: 'editing', form } },
  }));
  on.addCase(addLessonRequest, (state, { payload: { name } }) => ({
    ...state,
    stage: 'sending',
    unsent: { ...state.unsent, [name]: { stage: 'sending', form: state.form } },
  }));
  on.addCase(addLessonRequestSuccess, (state, { payload: name }) => {
    delete state.unsent[name];
    if (isSending(state, name)) state.stage = 'sent';
  });
  on.addCase(addLessonRequestError, (state, { payload: name }) => {
    const request = state.unsent[name];
    if (request) request.stage = 'editing';
    if (isSending(state, name)) state.stage = 'editing';
  });
  on.addCase(clearInitialState, ({ unsent }) => ({ ...initialState, unsent }));
  on.addMatcher(isAnyOf(getBooksForLessons, getLessonRequestSubjects), (state) => ({ ...state, loading: true }));
  on.addMatcher(isAnyOf(getBooksForLessonsError, getLessonRequestSubjectsError), (state) => ({
    ...state,
    loading: false,
  }));
});

/** What the page that opened the dialog has said. */
export const nameRequest = ({ lessonData, additionalData }: LessonRequestDialog) =>
  lessonData?.data ? `lesson ${lessonData.data.id}` : `chapter ${additionalData?.chapter?.id}`;

/** Of the times that were chosen before the dialog was opened again, some may have been taken since. */
const findOffered = (chosen: readonly LessonTimeSlot[], offered: LessonTimeSlot[]) =>
  chosen.flatMap(({ starts_at }) => offered.find((slot) => slot.starts_at === starts_at) ?? []);

/** The dialog may have been closed since, and opened for another lesson. */
const isSending = (dialog: RequestDialog, name: string) => dialog.stage === 'sending' && nameRequest(dialog) === name;

export const selectLessonRequest = (state: WithLessonRequest) => state.lessonRequestModalReducer;
