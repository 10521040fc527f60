import { createAction } from '@reduxjs/toolkit';
import type { PageSource } from '../../core/events/events.ts';
import type { ParagraphResult, TestResult } from '../records.ts';
import type { AnsweredQuestion } from '../resultTab/records.ts';

type Id = number | string;
/** `resultskey` opens a shared result to everybody. */
type Query = { resultskey?: string };

/** What a finished exercise came to. */
export const getResultsDetails = createAction(
  'GET_RESULTS_DETAILS',
  (testResultsId: Id, eventSource: PageSource | '') => ({ payload: { testResultsId, eventSource } }),
);
export const getResultsDetailsSuccess = createAction('GET_RESULTS_DETAILS_SUCCESS', (resultsDetails: TestResult) => ({
  payload: { resultsDetails },
}));

/** All its questions, with what was answered. */
export const getAnswers = createAction('GET_ANSWERS', (testResultsId: Id) => ({ payload: { testResultsId } }));
export const getAnswersSuccess = createAction('GET_ANSWERS_SUCCESS', (answers: AnsweredQuestion[]) => ({
  payload: { answers },
}));

/** How a chapter's test went, by paragraph. */
export const getResults = createAction('GET_RESULTS', (testResultsId: Id, query: Query = {}) => ({
  payload: { testResultsId, query },
}));
export const getResultsSuccess = createAction('GET_RESULTS_SUCCESS', (results: ParagraphResult[]) => ({
  payload: { results },
}));

/** The questions of one of its topics. */
export const getTopicAnswers = createAction(
  'GET_TOPIC_ANSWERS',
  (exerciseId: Id, topicId: number, query: Query = {}) => ({ payload: { exerciseId, topicId, query } }),
);
export const getTopicAnswersSuccess = createAction(
  'GET_TOPIC_ANSWERS_SUCCESS',
  (topicId: number, topicAnswers: AnsweredQuestion[]) => ({ payload: { topicId, topicAnswers } }),
);
export const getTopicAnswersError = createAction('GET_TOPIC_ANSWERS_ERROR', (topicId: number, error: unknown) => ({
  payload: { topicId, error },
}));

/** The page of a result has closed. */
export const clearTestResults = createAction('CLEAR_TEST_RESULTS', () => ({ payload: {} }));
