import { createReducer, isAnyOf } from '@reduxjs/toolkit';
import { getUserDetailsError, getUserDetailsSuccess } from '../../../accounts/settings/actions.ts';
import type { Subject } from '../../../content/records.ts';
import { type QuestionDialog, setQuestionModal } from '../../actions.ts';
import type { TopicGroup } from '../../records.ts';
import * as actions from './actions.ts';

export interface WithQuestionDialog {
  questionModalReducer: Required<QuestionDialog> & {
    /** The questions that are on their way to the server, also when their dialog has closed since. */
    sending: Partial<Record<string, true>>;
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
const newQuestion = { preselectedSubject: null, preselectedTopic: null, question: null };
const closed: WithQuestionDialog['questionModalReducer'] = {
  ...newQuestion,
  open: false,
  sending: {},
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
    delete state.sending[nameQuestion(questionId)];
    // The dialog may have been closed since, and opened for another question.
    if (state.question?.id === questionId) state.open = false;
  });
  on.addCase(actions.createQuestionError, (state, { payload: questionId }) => {
    delete state.sending[nameQuestion(questionId)];
  });
  on.addCase(actions.clearQuestionState, ({ sending }) => ({ ...closed, sending }));
  on.addMatcher(isAnyOf(getUserDetailsSuccess, getUserDetailsError), (state) => ({ ...state, loadingUser: false }));
  on.addMatcher(isAnyOf(actions.uploadQuestionAttachmentSuccess, actions.uploadQuestionAttachmentError), (state) => ({
    ...state,
    imageLoading: false,
  }));
  on.addMatcher(isAnyOf(actions.createQuestionRequest, actions.updateQuestionRequest), (state, { payload }) => {
    state.sending[nameQuestion(payload.questionId)] = true;
  });
});

/** What is written in it lies on the device under this name until the server has it. */
export const nameQuestion = (questionId?: number) => (questionId ? `question ${questionId}` : 'new question');
export const selectQuestionDialog = (state: WithQuestionDialog) => state.questionModalReducer;
