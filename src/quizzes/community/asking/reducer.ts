import { createReducer, isAnyOf } from '@reduxjs/toolkit';
import { getUserDetailsError, getUserDetailsSuccess } from '../../../accounts/settings/actions.ts';
import type { Subject } from '../../../content/records.ts';
import { type QuestionDialog, setQuestionModal } from '../../actions.ts';
import type { QnaQuestionBody, TopicGroup } from '../../records.ts';
import * as actions from './actions.ts';

export interface WithQuestionDialog {
  questionModalReducer: Required<QuestionDialog> & {
    /** What the server has not got yet, also when its dialog has closed since: a new question, and changed ones. */
    unsent: Partial<Record<string, Partial<QnaQuestionBody> & { isSending: boolean }>>;
    /** It is not known yet whether the user may ask. */
    loadingUser: boolean;
    loadingSubjects: boolean;
    subjects: Subject[];
    loadingTopics: boolean;
    /** The topics of the chosen subject. */
    chapters: TopicGroup[];
    imageLoading: boolean;
  };
}
/** Stands for the number that a new question has not got yet. */
export const newOne = 'new';
const newQuestion = { preselectedSubject: null, preselectedTopic: null, question: null };
const closed: WithQuestionDialog['questionModalReducer'] = {
  ...newQuestion,
  open: false,
  unsent: {},
  loadingUser: false,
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
    ...(data.open && { ...newQuestion, loadingUser: true }),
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
  on.addCase(actions.createQuestionSuccess, (state, { payload: questionId }) => {
    delete state.unsent[questionId ?? newOne];
    // The dialog may have been closed since, and opened for another question.
    if (state.question?.id === questionId) state.open = false;
  });
  on.addCase(actions.createQuestionError, (state, { payload: questionId }) => {
    const question = state.unsent[questionId ?? newOne];
    if (question) question.isSending = false;
  });
  on.addCase(actions.leaveQuestion, (state, { payload: { questionId, written } }) => {
    state.unsent[questionId ?? newOne] = written && { ...written, isSending: false };
  });
  on.addCase(actions.clearQuestionState, ({ unsent }) => ({ ...closed, unsent }));
  on.addMatcher(isAnyOf(getUserDetailsSuccess, getUserDetailsError), (state) => ({ ...state, loadingUser: false }));
  on.addMatcher(isAnyOf(actions.uploadQuestionAttachmentSuccess, actions.uploadQuestionAttachmentError), (state) => ({
    ...state,
    imageLoading: false,
  }));
  on.addMatcher(isAnyOf(actions.createQuestionRequest, actions.updateQuestionRequest), (state, { payload }) => {
    state.unsent[payload.questionId ?? newOne] = { ...payload.data.qna_question, isSending: true };
  });
});

export const selectQuestionDialog = (state: WithQuestionDialog) => state.questionModalReducer;
