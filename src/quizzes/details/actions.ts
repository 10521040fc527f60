import { createAction } from '@reduxjs/toolkit';
import type { QuizSettings, TopicGroup, UserQuiz } from '../records.ts';

type Id = number | string;
const wrapId = (data: { id: Id }) => ({ payload: { data } });

export const getQuizDetails = createAction('GET_QUIZ_DETAILS_REQUEST', wrapId);
export const getQuizDetailsSuccess = createAction('GET_QUIZ_DETAILS_SUCCESS', (data: UserQuiz) => ({
  payload: { data },
}));
export const getQuizDetailsError = createAction('GET_QUIZ_DETAILS_ERROR');
/** Opens the copy in the editor. */
export const duplicateQuiz = createAction('DUPLICATE_USER_QUIZ_REQUEST', wrapId);
export const duplicateQuizSuccess = createAction('DUPLICATE_USER_QUIZ_SUCCESS');
export const duplicateQuizError = createAction('DUPLICATE_USER_QUIZ_ERROR');
export const deleteQuiz = createAction(
  'DELETE_USER_QUIZ_REQUEST',
  (data: { id: number }, errorCallback?: () => void) => ({ payload: { data, errorCallback } }),
);
export const deleteQuizSuccess = createAction('DELETE_USER_QUIZ_SUCCESS');
export const deleteQuizError = createAction('DELETE_USER_QUIZ_ERROR');

/** What a quiz on the subject can be about. */
export const getTopics = createAction('GET_QUIZ_AVAILABLE_TOPICS', (subjectId: number) => ({ payload: { subjectId } }));
export const getTopicsSuccess = createAction(
  'GET_QUIZ_AVAILABLE_TOPICS_SUCCESS',
  (topics: TopicGroup[], subjectId: number) => ({ payload: { topics, subjectId } }),
);
export const getTopicsError = createAction('GET_QUIZ_AVAILABLE_TOPICS_ERROR');

/** Makes a quiz or, with `editId`, changes the settings of one. */
export const manageQuiz = createAction<{
  formData: QuizSettings;
  editId?: number | null;
  /** Receives the saved quiz. Without it the quiz opens in its editor. */
  callback?: ((quiz: UserQuiz) => void) | null;
  errorCallback?: () => void;
}>('MANAGE_QUIZ');
export const manageQuizSuccess = createAction('MANAGE_QUIZ_SUCCESS');
export const manageQuizError = createAction('MANAGE_QUIZ_ERROR');
export const cleanManageQuizState = createAction('CLEAN_MANAGE_QUIZ_STATE');
