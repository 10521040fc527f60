/*
 * Keeps the topic on show and its related questions in one slice, each with a loading flag of its
 * own. A request raises its flag, and success or failure lowers it, while the data of the other
 * part stays. Cleaning puts everything back to the start. Hooks and workers read the slice through
 * the two selectors.
 */
import { createReducer } from '@reduxjs/toolkit';
import type { Topic } from '../records.ts';
import { noRelatedQuestions, type RelatedQuestionsPage } from '../relatedQuestions.ts';
import {
  cleanTopicDetailsState,
  getTopicDetails,
  getTopicDetailsError,
  getTopicDetailsSuccess,
  getTopicRelatedQuestions,
  getTopicRelatedQuestionsError,
  getTopicRelatedQuestionsSuccess,
} from './actions.ts';

/** The topic that its page shows. */
interface TopicDetailsState {
  /** True from the start, so that the page begins with its placeholders. */
  loading: boolean;
  /** Empty until it has arrived. */
  topicDetails: Partial<Topic>;
  loadingRelatedQuestions: boolean;
  relatedQuestions: RelatedQuestionsPage;
}
export interface WithTopicDetails {
  topicDetailsReducer: TopicDetailsState;
}

const initialState: TopicDetailsState = {
  loading: true,
  topicDetails: {},
  loadingRelatedQuestions: false,
  relatedQuestions: noRelatedQuestions,
};

export const topicDetailsReducer = createReducer(initialState, (on) => {
  on.addCase(getTopicDetails, (state) => ({ ...state, loading: true }));
  // The payload's keys land on the state itself, so `selectTopic` finds a new topic only under a
  // `topicDetails` key. `loading` comes last, so that no payload can override it.
  on.addCase(getTopicDetailsSuccess, (state, { payload }) => ({ ...state, ...payload, loading: false }));
  on.addCase(getTopicDetailsError, (state) => ({ ...state, loading: false }));

  on.addCase(getTopicRelatedQuestions, (state) => ({ ...state, loadingRelatedQuestions: true }));
  // Replaces the whole page of questions; nothing is appended here.
  on.addCase(getTopicRelatedQuestionsSuccess, (state, { payload: { data } }) => ({
    ...state,
    relatedQuestions: data,
    loadingRelatedQuestions: false,
  }));
  on.addCase(getTopicRelatedQuestionsError, (state) => ({ ...state, loadingRelatedQuestions: false }));

  on.addCase(cleanTopicDetailsState, () => initialState);
});

export const selectTopicDetails = (state: WithTopicDetails) => state.topicDetailsReducer;
/** The topic, once it has arrived. */
export const selectTopic = ({ topicDetailsReducer: { topicDetails } }: WithTopicDetails) =>
  topicDetails.id === undefined ? undefined : (topicDetails as Topic);
