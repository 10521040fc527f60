import { createAction } from '@reduxjs/toolkit';
import type { QuestionType } from '../../content/questions/records.ts';
import type { EditedQuiz, QuestionFormData, QuestionRefusal, QuestionSummary, QuizQuestion } from './records.ts';

type Id = number | string;
const wrap = <T>(data: T) => ({ payload: { data } });

export const getQuizQuestionsPanel = createAction(
  'GET_QUIZ_QUESTIONS_PANEL',
  (params: { id: Id; questionId?: Id }) => ({
    payload: { params },
  }),
);
export const getQuizQuestionsPanelSuccess = createAction('GET_QUIZ_QUESTIONS_PANEL_SUCCESS', wrap<EditedQuiz>);
export const getQuizQuestionsPanelError = createAction('GET_QUIZ_QUESTIONS_PANEL_ERROR');
export const updateQuizQuestionsList = createAction('UPDATE_QUIZ_QUESTIONS_LIST', wrap<QuestionSummary[]>);

/** The place counts from 1. */
export const changeQuestionPosition = createAction(
  'CHANGE_QUESTION_POSITION',
  wrap<{ questionId: Id; position: number; oldPosition: number }>,
);

/** `callback` is given the number of the new question. */
export const createQuizQuestion = createAction(
  'CREATE_QUIZ_QUESTION_REQUEST',
  (data: { type: QuestionType; user_quiz_id: number }, callback?: (id: number) => void) => ({
    payload: { data, callback },
  }),
);
export const createQuizQuestionSuccess = createAction('CREATE_QUIZ_QUESTION_SUCCESS', wrap<EditedQuiz>);
export const createQuizQuestionError = createAction('CREATE_QUIZ_QUESTION_ERROR');

export const getQuizQuestion = createAction('GET_QUIZ_QUESTION_REQUEST', (id: Id) => ({ payload: { id } }));
export const selectQuizQuestion = createAction('SELECT_QUIZ_QUESTION', wrap<QuizQuestion | null>);
/** The open question may have been changed in another place. */
export const lookAtQuizQuestion = createAction<{ id: number }>('LOOK_AT_QUIZ_QUESTION');
export const getQuizQuestionSuccess = createAction('GET_QUIZ_QUESTION_SUCCESS');
export const getQuizQuestionError = createAction<{ isGone: boolean }>('GET_QUIZ_QUESTION_ERROR');

/** "revert" undoes what was changed since the quiz was published. */
export const manageQuizQuestion = createAction<{
  id: number;
  type: 'duplicate' | 'revert' | 'remove';
  /** Is given the number of the question that the server returned: of a copy, its own. */
  callback?: (id?: number) => void;
}>('MANAGE_QUIZ_QUESTION_REQUEST');
export const manageQuizQuestionSuccess = createAction('MANAGE_QUIZ_QUESTION_SUCCESS');
/** What its open editor still holds is undone too. */
export const questionUndone = createAction<{ id: number }>('QUIZ_QUESTION_UNDONE');
/** Its open fields do not show yet what was done in another place. */
export const questionOutdated = createAction('QUIZ_QUESTION_OUTDATED');
export const manageQuizQuestionError = createAction('MANAGE_QUIZ_QUESTION_ERROR');

export const updateQuizQuestion = createAction<{ id: number; formData: QuestionFormData }>(
  'UPDATE_QUIZ_QUESTION_REQUEST',
);
/** Sends what an earlier page has left on the device. */
export const sendKeptQuestion = createAction<{ subject: Id }>('SEND_KEPT_QUIZ_QUESTION');
/** Without `refusal` the servers have all that was written in the question. */
export const noteQuestionRefusal = createAction<{ id: Id; refusal?: QuestionRefusal }>('NOTE_QUIZ_QUESTION_REFUSAL');
export const updateQuizQuestionSuccess = createAction('UPDATE_QUIZ_QUESTION_SUCCESS', wrap<number>);
export const setQuizUpdateTime = createAction('SET_QUIZ_UPDATE_TIME', wrap<EditedQuiz['last_modified_at']>);
/** Whether the open question holds something that the server does not have. */
export const changeQuestionDataLoadProgress = createAction('CHANGE_QUESTION_DATA_PROGRESS', wrap<boolean>);

export const previewQuiz = createAction<{ quizId: number; questionId?: number; streamId?: number }>(
  'PREVIEW_QUIZ_REQUEST',
);
export const previewQuizSuccess = createAction('PREVIEW_QUIZ_SUCCESS');
export const publishQuiz = createAction('PUBLISH_QUIZ_REQUEST', (params: { id: number }) => ({ payload: { params } }));
export const publishQuizSuccess = createAction('PUBLISH_QUIZ_SUCCESS');
export const publishQuizError = createAction('PUBLISH_QUIZ_ERROR');

export const clearQuizEditor = createAction('CLEAR_QUIZ_EDITOR');
