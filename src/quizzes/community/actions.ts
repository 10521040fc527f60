import { createAction } from '@reduxjs/toolkit';
import { createDataAction } from '../../core/createDataAction.ts';
import type { AppliedFilters } from '../../ui/search/records.ts';
import type { PageQuery, QnaAnswer, QnaQuestion, QnaRank, QuestionsOverview, ResultsPage } from '../records.ts';

const wrapQuery = (data?: PageQuery) => ({ payload: { data } });
type Id = number | string;

/** All questions that the filters leave. */
export const getQAOverview = createAction('GET_QA_OVERVIEW', (data?: AppliedFilters & PageQuery) => ({
  payload: { data },
}));
export const getQAOverviewSuccess = createDataAction<QuestionsOverview>('GET_QA_OVERVIEW_SUCCESS');
export const getQAOverviewError = createAction('GET_QA_OVERVIEW_ERROR');
/** The search for lists and books has an action of the same type. */
export const changeOverviewFilters = createDataAction<{ appliedFilters?: AppliedFilters }>('CHANGE_FILTERS');

/** The user's own questions and answers. */
export const getMyQuestions = createAction('GET_MY_QUESTIONS', wrapQuery);
export const getMyQuestionsSuccess = createDataAction<ResultsPage<QnaQuestion>>('GET_MY_QUESTIONS_SUCCESS');
export const getMyQuestionsError = createAction('GET_MY_QUESTIONS_ERROR');
export const getMyAnswers = createAction('GET_MY_ANSWERS', wrapQuery);
export const getMyAnswersSuccess = createDataAction<ResultsPage<QnaAnswer>>('GET_MY_ANSWERS_SUCCESS');
export const getMyAnswersError = createAction('GET_MY_ANSWERS_ERROR');

export const getRanks = createAction('GET_HIW_RANKS');
export const getRanksSuccess = createDataAction<{ ranks: QnaRank[] }>('GET_HIW_RANKS_SUCCESS');
export const getRanksError = createAction('GET_HIW_RANKS_ERROR');

/** Loads a question and then what is related to it; with `reload` the question alone, while it stays on the screen. */
export const getQuestionDetails = createDataAction<{ questionId: Id; reload?: boolean }>('GET_QUESTION_DETAILS');
export const getQuestionDetailsSuccess = createDataAction<{ questionDetails: QnaQuestion }>(
  'GET_QUESTION_DETAILS_SUCCESS',
);
export const getQuestionDetailsError = createAction('GET_QUESTION_DETAILS_ERROR');
export const getRelatedQuestions = createDataAction<{ questionId: Id; queries?: PageQuery }>('GET_RELATED_QUESTION');
export const getRelatedQuestionsSuccess = createDataAction<{ relatedQuestions: RelatedQuestions }>(
  'GET_RELATED_QUESTION_SUCCESS',
);
export const getRelatedQuestionsError = createAction('GET_RELATED_QUESTION_ERROR');
/** The page of a removed question has closed. */
export const setIsDeletedQuestion = createAction('SET_IS_DELETED_QUESTION');
/** The page of the question has closed, or shows another one. */
export const clearQuestionDetails = createAction('CLEAR_QUESTION_DETAILS');

/** Likes an answer, or takes the like back. `errorCallback` hears when that could not be saved. */
export const upvoteAnswer = createDataAction<{ answerId: number; errorCallback: () => void }>('UPVOTE_ANSWER');

/** The pages around the questions have closed, or show another tab. */
export const cleanQAState = createAction('CLEAN_QA_STATE');

export interface RelatedQuestions extends ResultsPage<QnaQuestion> {
  /** What they have in common, such as the subject. */
  label?: string;
}
