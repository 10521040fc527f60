/*
 * Turns the request actions into calls to the servers, and the replies into success actions for
 * the reducer. The result, its answers and its paragraphs follow one pattern, each tied to
 * clearTestResults, which the page dispatches on closing. Topics are handled step by step, since
 * several can be under way at once and the reducer's record decides which replies still count.
 */
import { type FailureDisplay, handleError } from '../../core/failures/errors.ts';
import { every, type Fail, fetchesLatest, shows, until } from '../../core/workers.ts';
import type { ParagraphResult, TestResult } from '../records.ts';
import type { AnsweredQuestion } from '../resultTab/records.ts';
import {
  clearTestResults,
  getAnswers,
  getAnswersSuccess,
  getResults,
  getResultsDetails,
  getResultsDetailsSuccess,
  getResultsSuccess,
  getTopicAnswers,
  getTopicAnswersError,
  getTopicAnswersSuccess,
} from './actions.ts';
import { isLatestOfTopic, selectTestResults, type WithTestResults } from './reducer.ts';

interface QuestionsReply {
  questions: AnsweredQuestion[];
}

/** What shows already does not give way to an error when only late answers cannot be added to it. */
const showsUnless =
  (isHeld: (state: WithTestResults['testResultsReducer']) => unknown, display: FailureDisplay): Fail<unknown> =>
  (failure, payload, tools) => {
    // Asked when the failure comes, not when the request starts, so it sees what has arrived in
    // between. For the result, loading being false is the sign: the reducer raises it only when no
    // result is held.
    shows(isHeld(tools.select(selectTestResults)) ? 'ignore' : display)(failure, payload, tools);
  };

export const testResultWatchers = [
  until(
    clearTestResults,
    fetchesLatest(
      getResultsDetails,
      ({ testResultsId, eventSource }) => [`exercises/${testResultsId}/result`, 'GET', { source: eventSource }],
      ({ exercise }: { exercise: TestResult }) => getResultsDetailsSuccess(exercise),
      showsUnless(({ loading }) => !loading, 'page-blocking'),
    ),
  ),

  until(
    clearTestResults,
    fetchesLatest(
      getAnswers,
      ({ testResultsId }) => [`exercises/${testResultsId}/questions`],
      ({ questions }: QuestionsReply) => getAnswersSuccess(questions),
      showsUnless(({ answers }) => answers, 'page-blocking'),
    ),
  ),

  until(
    clearTestResults,
    fetchesLatest(
      getResults,
      ({ testResultsId, query }) => [`public/exercises/${testResultsId}/paragraphs`, 'GET', query],
      ({ paragraphs }: { paragraphs: ParagraphResult[] }) => getResultsSuccess(paragraphs),
      showsUnless(({ results }) => results, 'content-blocking'),
    ),
  ),

  every(
    getTopicAnswers,
    async (request, { apiRequest, put, select }) => {
      const { exerciseId, topicId, query } = request;
      const path = `public/exercises/${exerciseId}/questions`;
      // The query is spread last, so a topic_id in it would replace the one of the request.
      const { data } = await apiRequest<QuestionsReply>(path, 'GET', { topic_id: topicId, ...query });
      // Checked after the wait, because a newer request for the topic or a change of exercise may
      // have come during it.
      if (select(isLatestOfTopic(request))) put(getTopicAnswersSuccess(topicId, data.questions));
    },
    (failure, request, { put, select }) => {
      // An outdated failure is dropped whole: no notification, and the loading flag stays up for
      // the newer request that still runs.
      if (!select(isLatestOfTopic(request))) return;
      put(handleError(failure, 'notification'));
      // Without this the topic would go on loading, as only a success or this action lowers its
      // flag.
      put(getTopicAnswersError(request.topicId, failure));
    },
  ),
];
