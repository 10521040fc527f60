/*
 * Holds two separate states: the settings dialog with its subjects and topics, and the quiz page
 * with the quiz opened last. They meet in `manageQuiz`, which the dialog and the page's switch
 * both send, so the dialog notes whether it was open when a save began. The quiz page keeps its
 * old quiz during a request, and readers must compare ids and look at `loading` before relying on
 * it.
 */
import { createReducer } from '@reduxjs/toolkit';
import { getSubjects, getSubjectsError, getSubjectsSuccess } from '../../content/subjectOptions/actions.ts';
import { toggleManageQuizModal } from '../actions.ts';
import type { UserQuiz } from '../records.ts';
import * as actions from './actions.ts';
import type { WithManageQuiz } from './selectors.ts';

/**
 * Laid over the state when the dialog goes from closed to open, before the payload. Without it, a
 * field that the payload leaves out would linger from the previous quiz.
 */
const newQuiz = { editId: null, editData: null, callback: null, preselectedSubject: null };
const closedDialog: WithManageQuiz['manageQuizModalReducer'] = {
  ...newQuiz,
  open: false,
  loading: true,
  subjects: null,
  loadingTopics: false,
  topics: [],
  topicsOf: null,
  submitLoading: false,
};

/** The dialog with the settings of a quiz. Other forms read its subjects. */
export const manageQuizModalReducer = createReducer(closedDialog, (on) => {
  // Opened again before it has faded away, it must not change the quiz of before.
  on.addCase(toggleManageQuizModal, (state, { payload: { data } }) => ({
    ...state,
    ...(data.open && !state.open && newQuiz),
    ...data,
  }));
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
  // The old topics go at once, and `topicsOf` with them, so topics of one subject are not taken
  // for those of another while the new ones load.
  on.addCase(actions.getTopics, (state) => ({ ...state, loadingTopics: true, topics: [], topicsOf: null }));
  on.addCase(actions.getTopicsSuccess, (state, { payload: { topics, subjectId } }) => ({
    ...state,
    topics,
    topicsOf: subjectId,
    loadingTopics: false,
  }));
  on.addCase(actions.getTopicsError, (state) => {
    state.loadingTopics = false;
  });
  // The switch on the page of a quiz saves too, and must not close a dialog that opens meanwhile.
  on.addCase(actions.manageQuiz, (state) => {
    // True just when the dialog is open as the save begins. A save by the switch with the dialog
    // closed leaves it false, and the success then closes nothing.
    state.submitLoading = state.open;
  });
  on.addCase(actions.manageQuizSuccess, (state) => {
    // The flag must be read before it is cleared on the next line.
    if (state.submitLoading) state.open = false;
    state.submitLoading = false;
  });
  // The dialog stays open after a failure, so the entries can be sent again.
  on.addCase(actions.manageQuizError, (state) => {
    state.submitLoading = false;
  });
  // The subjects may be those of another form.
  on.addCase(actions.cleanManageQuizState, ({ loading, subjects, source }) => ({
    ...closedDialog,
    loading,
    subjects,
    source,
  }));
});

export interface WithQuizDetails {
  quizDetailsReducer: {
    loading: boolean;
    /** The quiz that was opened last. */
    quizData: UserQuiz | null;
    loadingDuplicate: boolean;
  };
}
const noQuiz: WithQuizDetails['quizDetailsReducer'] = { loading: false, quizData: null, loadingDuplicate: false };

export const quizDetailsReducer = createReducer(noQuiz, (on) => {
  // `quizData` is left in place, so a page that reopens the same quiz can show it while it loads.
  on.addCase(actions.getQuizDetails, (state) => {
    state.loading = true;
  });
  // Replaces the held quiz as a whole. Callers with just some changed fields must merge them
  // first, as `useSavedQuiz` does.
  on.addCase(actions.getQuizDetailsSuccess, (state, { payload: { data } }) => ({
    ...state,
    quizData: data,
    loading: false,
  }));
  // Ends the loading but keeps the held quiz, which may be an earlier one.
  on.addCase(actions.getQuizDetailsError, (state) => {
    state.loading = false;
  });
  on.addCase(actions.duplicateQuiz, (state) => {
    state.loadingDuplicate = true;
  });
  on.addCase(actions.duplicateQuizSuccess, (state) => {
    state.loadingDuplicate = false;
  });
  on.addCase(actions.duplicateQuizError, (state) => {
    state.loadingDuplicate = false;
  });
});

export const selectQuizDetails = (state: WithQuizDetails) => state.quizDetailsReducer;
