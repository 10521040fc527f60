import { createReducer, isAnyOf } from '@reduxjs/toolkit';
import { moveItem } from '../../ui/kit/scrolling/moveItem.ts';
import {
  changeQuestionDataLoadProgress,
  changeQuestionPosition,
  clearQuizEditor,
  createQuizQuestion,
  createQuizQuestionError,
  createQuizQuestionSuccess,
  getQuizQuestion,
  getQuizQuestionError,
  getQuizQuestionSuccess,
  getQuizQuestionsPanel,
  getQuizQuestionsPanelError,
  getQuizQuestionsPanelSuccess,
  manageQuizQuestion,
  manageQuizQuestionError,
  manageQuizQuestionSuccess,
  noteQuestionRefusal,
  publishQuiz,
  publishQuizError,
  publishQuizSuccess,
  questionOutdated,
  questionUndone,
  selectQuizQuestion,
  setQuizUpdateTime,
  updateQuizQuestionSuccess,
  updateQuizQuestionsList,
} from './actions.ts';
import type { EditedQuiz, QuestionRefusal, QuizQuestion } from './records.ts';

export interface WithQuizEditor {
  quizEditorReducer: {
    quizQuestionsPanel: EditedQuiz | null;
    loadingQuestionsPanel: boolean;
    loadingQuestion: boolean;
    /** A question is being created, copied, reverted or removed. */
    loadingUpdate: boolean;
    /** As the server sent it last. */
    selectedQuestion: QuizQuestion | null;
    /** Counts how often a question was opened, since its fields begin with what it was then. */
    openings: number;
    /** The servers sent more with the last save than its fields show. */
    isOutdated: boolean;
    updatedAt: EditedQuiz['last_modified_at'] | null;
    /** The question that was asked for last could not be loaded, and may well exist. */
    hasQuestionFailed: boolean;
    loadingPublish: boolean;
    /** Something was typed in the open question, and is posted once nobody types any more. */
    changingData: boolean;
    /** The question whose changes were undone since it was opened. */
    undoneId: number | null;
    /** By question. What was refused goes along with the next change. */
    refusals: Record<string, QuestionRefusal>;
  };
}

const initialState: WithQuizEditor['quizEditorReducer'] = {
  quizQuestionsPanel: null,
  loadingQuestionsPanel: true,
  loadingQuestion: true,
  loadingUpdate: true,
  selectedQuestion: null,
  openings: 0,
  isOutdated: false,
  updatedAt: null,
  hasQuestionFailed: false,
  loadingPublish: false,
  changingData: false,
  undoneId: null,
  refusals: {},
};

export const quizEditorReducer = createReducer(initialState, (on) => {
  on.addCase(getQuizQuestionsPanel, (state) => {
    state.loadingQuestionsPanel = true;
  });
  on.addCase(getQuizQuestionsPanelSuccess, (state, { payload: { data } }) => ({
    ...state,
    quizQuestionsPanel: data,
    loadingQuestionsPanel: false,
    loadingQuestion: data.questions.length > 0 && state.loadingQuestion,
    loadingUpdate: false,
  }));
  on.addCase(getQuizQuestionsPanelError, (state) => {
    state.loadingQuestionsPanel = false;
    state.loadingUpdate = false;
  });
  on.addCase(updateQuizQuestionsList, (state, { payload: { data } }) => {
    if (state.quizQuestionsPanel) state.quizQuestionsPanel.questions = data;
  });
  // At once, so that the question stays where it was dropped.
  on.addCase(changeQuestionPosition, (state, { payload: { data } }) => {
    const quiz = state.quizQuestionsPanel;
    if (quiz) quiz.questions = moveItem(quiz.questions, data.oldPosition - 1, data.position - 1);
  });
  on.addCase(createQuizQuestionSuccess, (state, { payload: { data } }) => ({
    ...state,
    quizQuestionsPanel: data,
    loadingUpdate: false,
  }));

  on.addCase(getQuizQuestion, (state) => {
    state.loadingQuestion = true;
    state.hasQuestionFailed = false;
  });
  on.addCase(selectQuizQuestion, (state, { payload: { data } }) => ({ ...state, selectedQuestion: data }));
  on.addCase(questionOutdated, (state) => {
    state.isOutdated = true;
  });
  on.addCase(questionUndone, (state, { payload }) => {
    state.undoneId = payload.id;
    delete state.refusals[payload.id];
  });
  on.addCase(noteQuestionRefusal, (state, { payload: { id, refusal } }) => {
    if (refusal) state.refusals[id] = refusal;
    else delete state.refusals[id];
  });
  on.addCase(getQuizQuestionSuccess, (state) => {
    state.undoneId = null;
    state.loadingQuestion = false;
    state.openings++;
    state.isOutdated = false;
  });
  on.addCase(getQuizQuestionError, (state, { payload }) => {
    state.loadingQuestion = false;
    state.selectedQuestion = null;
    state.hasQuestionFailed = !payload.isGone;
  });

  on.addCase(updateQuizQuestionSuccess, (state, { payload: { data } }) => {
    state.updatedAt = data;
  });
  on.addCase(setQuizUpdateTime, (state, { payload: { data } }) => {
    state.updatedAt = data;
  });
  on.addCase(changeQuestionDataLoadProgress, (state, { payload: { data } }) => {
    state.changingData = data;
  });
  on.addCase(publishQuiz, (state) => {
    state.loadingPublish = true;
  });
  // Whoever comes back finds what was refused.
  on.addCase(clearQuizEditor, ({ refusals }) => ({ ...initialState, refusals }));

  on.addMatcher(isAnyOf(createQuizQuestion, manageQuizQuestion), (state) => {
    state.loadingUpdate = true;
  });
  on.addMatcher(isAnyOf(createQuizQuestionError, manageQuizQuestionSuccess, manageQuizQuestionError), (state) => {
    state.loadingUpdate = false;
  });
  on.addMatcher(isAnyOf(publishQuizSuccess, publishQuizError), (state) => {
    state.loadingPublish = false;
  });
});

export const selectQuizEditor = (state: WithQuizEditor) => state.quizEditorReducer;
