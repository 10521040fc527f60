/*
 * Ties the actions of the question-and-answer pages to their API requests and sends each reply
 * back as a success or error action. The lists, the ranks and the question's details are wrapped
 * in `until` with a clearing action: `cleanQAState` for the overview lists and ranks,
 * `clearQuestionDetails` for one question and its related ones. Loading a question leads on to a
 * second request, since its worker puts `getRelatedQuestions` itself. Votes stand apart: they have
 * no clearing action and put no success action.
 */
import { fetchesPages, joinPages } from '../../core/pages.ts';
import { every, fetches, latest, shows, until } from '../../core/workers.ts';
import type { QnaQuestion, QnaRank } from '../records.ts';
import {
  cleanQAState,
  clearQuestionDetails,
  getMyAnswers,
  getMyAnswersError,
  getMyAnswersSuccess,
  getMyQuestions,
  getMyQuestionsError,
  getMyQuestionsSuccess,
  getQAOverview,
  getQAOverviewError,
  getQAOverviewSuccess,
  getQuestionDetails,
  getQuestionDetailsError,
  getQuestionDetailsSuccess,
  getRanks,
  getRanksError,
  getRanksSuccess,
  getRelatedQuestions,
  getRelatedQuestionsError,
  getRelatedQuestionsSuccess,
  upvoteAnswer,
} from './actions.ts';
import { selectCommunity, type WithCommunity } from './reducer.ts';

/** The reply to a former search or tab is dropped. */
export const communityWatchers = [
  until(
    cleanQAState,
    fetchesPages(getQAOverview, {
      getPath: () => 'public/qna/questions',
      selectHeld: (state: WithCommunity) => selectCommunity(state).overview,
      success: getQAOverviewSuccess,
      end: getQAOverviewError,
    }),
  ),
  until(
    cleanQAState,
    fetchesPages(getMyQuestions, {
      getPath: () => 'qna/my_questions',
      selectHeld: (state: WithCommunity) => selectCommunity(state).myQuestionsData,
      success: getMyQuestionsSuccess,
      end: getMyQuestionsError,
    }),
  ),
  until(
    cleanQAState,
    fetchesPages(getMyAnswers, {
      getPath: () => 'qna/my_answers',
      selectHeld: (state: WithCommunity) => selectCommunity(state).myAnswersData,
      success: getMyAnswersSuccess,
      end: getMyAnswersError,
    }),
  ),
  until(
    cleanQAState,
    fetches(
      getRanks,
      () => ['public/qna/ranks'],
      ({ qna_ranks }: { qna_ranks: QnaRank[] }) => getRanksSuccess({ ranks: qna_ranks }),
      shows('content-blocking', getRanksError),
    ),
  ),

  until(
    clearQuestionDetails,
    latest(
      getQuestionDetails,
      async ({ data: { questionId, reload } }, { apiRequest, put }) => {
        const path = `public/qna/questions/${questionId}`;
        const { data } = await apiRequest<{ qna_question: QnaQuestion; no_index?: boolean }>(path);
        // The reply carries `no_index` beside the question, not inside it, so it is merged in here
        // to be held with the rest of the details.
        put(getQuestionDetailsSuccess({ questionDetails: { ...data.qna_question, no_index: data.no_index } }));
        // Put after the success action, so the question is stored before its related ones are
        // asked for. A reload skips this and leaves the related list as it is.
        if (!reload) put(getRelatedQuestions({ questionId }));
      },
      // A question that is on the screen stays there.
      (failure, _payload, tools) => {
        // Read when the failure arrives, not when the request began. With an id held, the failure
        // is a notification; without one there is nothing to show, so it blocks the page.
        const isShown = tools.select(selectCommunity).questionDetails.id !== undefined;
        shows(isShown ? 'notification' : 'page-blocking', getQuestionDetailsError)(failure, undefined, tools);
      },
    ),
  ),
  until(
    clearQuestionDetails,
    latest(
      getRelatedQuestions,
      async ({ data: { questionId, queries } }, { apiRequest, put, select }) => {
        const path = `public/qna/questions/${questionId}/related_questions`;
        const { data } = await apiRequest<RelatedReply>(path, 'GET', { ...queries });
        const { qna_questions: results, total_count, label } = data;
        const page = { results, total_count, label };
        // Read after the reply, so that a further page is joined to what the store holds by then.
        const held = select(selectCommunity).relatedQuestions;
        // A missing offset or an offset of 0 replaces the list; an offset of 10, say, joins the
        // page to the held one.
        put(getRelatedQuestionsSuccess({ relatedQuestions: queries?.offset ? joinPages(held, page) : page }));
      },
      shows('ignore', getRelatedQuestionsError),
    ),
  ),

  every(
    upvoteAnswer,
    async ({ data: { answerId } }, { apiRequest }) => void (await apiRequest(`qna/answers/${answerId}/votes`, 'POST')),
    (failure, { data: { errorCallback } }, tools) => {
      shows('ignore')(failure, undefined, tools);
      errorCallback();
    },
  ),
];

interface RelatedReply {
  qna_questions: QnaQuestion[];
  total_count: number;
  label?: string;
}
