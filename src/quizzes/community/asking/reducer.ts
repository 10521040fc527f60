import { createReducer, isAnyOf } from '@reduxjs/toolkit';
import type { Subject } from '../../../content/records.ts';
import { type QuestionDialog, setQuestionModal } from '../../actions.ts';
import type { TopicGroup } from '../../records.ts';
import * as actions from './actions.ts';

export interface WithQuestionDialog {
  questionModalReducer: Required<QuestionDialog> & {
    /** The question is being saved. */
    loading: boolean;
    loadingSubjects: boolean;
    subjects: Subject[];
    loadingTopics: boolean;
    /** The topics of the chosen subject. */
    chapters: TopicGroup[];
    imageLoading: boolean;
  };
}
const newQuestion = { preselectedSubject: null, preselectedTopic: null, question: null };
const closed: WithQuestionDialog['questionModalReducer'] = {
  ...newQuestion,
  open: false,
  loading: false,
  loadingSubjects: false,
  subjects: [],
  loadingTopics: false,
  chapters: [],
  imageLoading: false,
};

/** The dialog in which a question is asked or changed. */
export const questionModalReducer = createReducer(closed, (on) => {
  on.addCase(setQuestionModal, (state, { payload: { data } }) => ({
    ...state,
    ...(data.open && newQuestion),
    ...data,
    loadingSubjects: false,
  }));
  on.addCase(actions.getAvailableSubjects, (state) => ({ ...state, loadingSubjects: true }));
  on.addCase(actions.getAvailableSubjectsSuccess, (state, { payload }) => ({
    ...state,
    ...payload.data,
    loadingSubjects: false,
  }));
  on.addCase(actions.getAvailableSubjectsError, (state) => ({ ...state, open: false, loadingSubjects: false }));
  on.addCase(actions.getAvailableTopics, (state) => ({ ...state, loadingTopics: true }));
  on.addCase(actions.getAvailableTopicsSuccess, (state, { payload }) => ({
    ...state,
    ...payload.data,
    loadingTopics: false,
  }));
  on.addCase(actions.getAvailableTopicsError, (state) => ({ ...state, loadingTopics: false }));
  on.addCase(actions.clearAvailableTopics, (state) => ({ ...state, chapters: [], loadingTopics: false }));

  on.addCase(actions.uploadQuestionAttachment, (state) => ({ ...state, imageLoading: true }));
  // The dialog may have been closed, and opened for another question, while this one was on its way.
  on.addCase(actions.createQuestionSuccess, (state) => ({
    ...state,
    loading: false,
    open: state.open && !state.loading,
  }));
  on.addCase(actions.createQuestionError, (state) => ({ ...state, loading: false }));
  on.addCase(actions.clearQuestionState, () => closed);
  on.addMatcher(isAnyOf(actions.uploadQuestionAttachmentSuccess, actions.uploadQuestionAttachmentError), (state) => ({
    ...state,
    imageLoading: false,
  }));
  on.addMatcher(isAnyOf(actions.createQuestionRequest, actions.updateQuestionRequest), (state) => ({
    ...state,
    loading: true,
  }));
});

export const selectQuestionDialog = (state: WithQuestionDialog) => state.questionModalReducer;
