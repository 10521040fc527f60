import { createAction } from '@reduxjs/toolkit';
import type { PageSource } from '../../core/events/events.ts';
import type { Topic } from '../records.ts';
import type { RelatedQuestionsPage, RelatedQuestionsQuery } from '../relatedQuestions.ts';

type Id = number | string;

/** Loads a topic, at a level of the book and as a book has it. */
export const getTopicDetails = createAction(
  'GET_TOPIC_DETAILS',
  (topicId: Id, source?: PageSource, queries?: { stream_id?: Id; book_id?: Id }) => ({
    payload: { topicId, source, queries },
  }),
);
/** Also changes the topic that shows. */
export const getTopicDetailsSuccess = createAction('GET_TOPIC_DETAILS_SUCCESS', (topicDetails: Topic) => ({
  payload: { topicDetails },
}));
export const getTopicDetailsError = createAction('GET_TOPIC_DETAILS_ERROR');
/** The page has closed, or shows another topic. */
export const cleanTopicDetailsState = createAction('CLEAN_TOPIC_DETAILS_STATE');

export const getTopicRelatedQuestions = createAction(
  'GET_TOPIC_RELATED_QUESTIONS',
  (data: RelatedQuestionsQuery, topicId: Id) => ({ payload: { data, topicId } }),
);
export const getTopicRelatedQuestionsSuccess = createAction(
  'GET_TOPIC_RELATED_QUESTIONS_SUCCESS',
  (data: RelatedQuestionsPage) => ({ payload: { data } }),
);
export const getTopicRelatedQuestionsError = createAction('GET_TOPIC_RELATED_QUESTIONS_ERROR');

/** Asks for the user's exercise on a topic: none is undefined, a failure false. */
export const getTopicExercise = createAction<{ topic_id: Id; callback: (exerciseId?: number | false) => void }>(
  'GET_TOPIC_EXERCISE',
);
