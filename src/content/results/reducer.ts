/*
 * Keeps what the result pages show: the result, its answers, its paragraphs and the answered
 * questions of each topic. A request action prepares the state, and the matching success action,
 * put by the workers, fills it. Paragraphs and topics belong to one exerciseId and go when another
 * is asked for; the result and its answers stay until they are replaced or everything is cleared.
 */
import { createReducer } from '@reduxjs/toolkit';
import type { ParagraphResult, TestResult } from '../records.ts';
import type { AnsweredQuestion } from '../resultTab/records.ts';
import {
  clearTestResults,
  getAnswersSuccess,
  getResults,
  getResultsDetails,
  getResultsDetailsSuccess,
  getResultsSuccess,
  getTopicAnswers,
  getTopicAnswersError,
  getTopicAnswersSuccess,
} from './actions.ts';

interface TestResultsState {
  loading: boolean;
  /** Absent until they have arrived. */
  answers?: AnsweredQuestion[];
  /** Empty until it has arrived. */
  resultsDetails: Partial<TestResult>;

  /** The exercise whose paragraphs and topics are held. */
  exerciseId?: string;
  /** Absent until they have arrived. */
  results?: ParagraphResult[];
  topicsAnswers: Record<number, AnsweredQuestion[]>;
  topicAnswersLoading: Record<number, boolean>;
  /** The latest for each topic. Replies to others are dropped. */
  topicRequests: Record<number, TopicRequest>;
}
type TopicRequest = ReturnType<typeof getTopicAnswers>['payload'];
export interface WithTestResults {
  testResultsReducer: TestResultsState;
}

/**
 * These three are emptied together: a request left in topicRequests would let its late reply in
 * after the exercise has changed.
 */
const noTopics = { topicsAnswers: {}, topicAnswersLoading: {}, topicRequests: {} };
const initialState: TestResultsState = { loading: false, resultsDetails: {}, ...noTopics };

export const testResultsReducer = createReducer(initialState, (on) => {
  // What shows stays until late answers are added to it.
  on.addCase(getResultsDetails, (state) => ({ ...state, loading: !hasResult(state) }));
  // The payload is spread over the state, so its keys have to be those of TestResultsState.
  on.addCase(getResultsDetailsSuccess, (state, { payload }) => ({ ...state, ...payload, loading: false }));
  on.addCase(getAnswersSuccess, (state, { payload }) => ({ ...state, ...payload }));

  // Pages that show results among other things leave them behind.
  on.addCase(getResults, (state, { payload }) => {
    // Compared as text, so 12 and '12' are one exercise. Asking for the same one again returns the
    // state untouched, and its paragraphs stay in view meanwhile.
    const exerciseId = String(payload.testResultsId);
    return exerciseId === state.exerciseId ? state : { ...state, ...noTopics, exerciseId, results: undefined };
  });
  on.addCase(getResultsSuccess, (state, { payload }) => ({ ...state, ...payload }));

  const setLoading = (state: TestResultsState, topicId: number, isLoading: boolean) => ({
    ...state,
    topicAnswersLoading: { ...state.topicAnswersLoading, [topicId]: isLoading },
  });
  // The payload object itself is stored, not a copy, because isLatestOfTopic compares by identity.
  on.addCase(getTopicAnswers, (state, { payload }) => ({
    ...setLoading(state, payload.topicId, true),
    topicRequests: { ...state.topicRequests, [payload.topicId]: payload },
  }));
  on.addCase(getTopicAnswersSuccess, (state, { payload: { topicId, topicAnswers } }) => ({
    ...setLoading(state, topicId, false),
    topicsAnswers: { ...state.topicsAnswers, [topicId]: topicAnswers },
  }));
  // Answers that the topic already had are kept; only its loading flag is lowered.
  on.addCase(getTopicAnswersError, (state, { payload }) => setLoading(state, payload.topicId, false));

  on.addCase(clearTestResults, () => initialState);
});

/**
 * Compared with undefined, so a result with 0 questions still counts as one.
 */
const hasResult = ({ resultsDetails }: TestResultsState) => resultsDetails.questions_total_count !== undefined;

export const selectTestResults = (state: WithTestResults) => state.testResultsReducer;
/**
 * Two requests for the same exercise and topic are different objects, so only the later one
 * passes. After a reset there is no entry, and none passes.
 */
export const isLatestOfTopic = (request: TopicRequest) => (state: WithTestResults) =>
  selectTestResults(state).topicRequests[request.topicId] === request;
