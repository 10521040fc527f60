/*
 * Connects the topic actions to their server requests and turns the answers into actions for the
 * reducer. Topic details and related questions are each tied to `cleanTopicDetailsState`, which
 * the page dispatches on leaving a topic. The exercise lookup stores nothing and answers through
 * the callback in its action.
 */
import { every, fetchesLatest, latest, shows, until } from '../../core/workers.ts';
import type { Topic } from '../records.ts';
import { fetchRelatedQuestions } from '../relatedQuestions.ts';
import {
  cleanTopicDetailsState,
  getTopicDetails,
  getTopicDetailsError,
  getTopicDetailsSuccess,
  getTopicExercise,
  getTopicRelatedQuestions,
  getTopicRelatedQuestionsError,
  getTopicRelatedQuestionsSuccess,
} from './actions.ts';
import { selectTopicDetails, type WithTopicDetails } from './reducer.ts';

export const topicWatchers = [
  until(
    cleanTopicDetailsState,
    fetchesLatest(
      getTopicDetails,
      ({ topicId, source = 'topic', queries }) => [`public/topics/${topicId}`, 'GET', { source, ...queries }],
      ({ topic, no_index }: { topic: Topic; no_index?: boolean }) => getTopicDetailsSuccess({ ...topic, no_index }),
      shows('page-blocking', getTopicDetailsError),
    ),
  ),

  until(
    cleanTopicDetailsState,
    latest(
      getTopicRelatedQuestions,
      async ({ data, topicId }, tools) => {
        const path = `public/topics/${topicId}/qna_questions`;
        // Passed on as a function, so that the questions on show can be read from the state when
        // they are needed.
        const selectShown = (state: WithTopicDetails) => selectTopicDetails(state).relatedQuestions;
        tools.put(getTopicRelatedQuestionsSuccess(await fetchRelatedQuestions(path, data, selectShown, tools)));
      },
      shows('ignore', getTopicRelatedQuestionsError),
    ),
  ),

  every(
    getTopicExercise,
    async ({ topic_id, callback }, { apiRequest }) => {
      // The callback gets the exercise's id, undefined when the answer has none, or false when the
      // request fails.
      const { data } = await apiRequest<{ exercise_id?: number }>(`public/topics/${topic_id}/exercise`);
      callback(data.exercise_id);
    },
    (_failure, { callback }) => callback(false),
  ),
];
