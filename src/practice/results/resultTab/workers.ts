/*
 * Loads the summary and the answered questions of an exercise, each on its own action. Both first
 * let an answer that is still being sent settle, then ask the server and put the success action. A
 * failure puts the matching error action and hands the failure to the shared error handling.
 */
import { sendQuestionAnswerError, sendQuestionAnswerSuccess } from '../../../content/actions.ts';
import { selectIsSendingAnswer } from '../../../content/selectors.ts';
import { handleError } from '../../../core/failures/errors.ts';
import { latest, type WorkerTools } from '../../../core/workers.ts';
import type { AnsweredQuestion, ExerciseSummary } from '../records.ts';
import {
  getResultTabResults,
  getResultTabResultsError,
  getResultTabResultsSuccess,
  getResultTabSummary,
  getResultTabSummaryError,
  getResultTabSummarySuccess,
} from './actions.ts';

export const resultTabWatchers = [
  latest(
    getResultTabSummary,
    async ({ exerciseId, groupId, query }, tools) => {
      await waitForLastAnswer(tools);
      // The query is spread last, so a group_id in it would replace groupId.
      const { data } = await tools.apiRequest<{ exercise: ExerciseSummary }>(
        `public/exercises/${exerciseId}/results`,
        'GET',
        { group_id: groupId, ...query },
      );
      tools.put(getResultTabSummarySuccess(data.exercise));
    },
    (failure, _payload, { put }) => {
      put(getResultTabSummaryError());
      put(handleError(failure));
    },
  ),
  latest(
    getResultTabResults,
    async ({ exerciseId, query }, tools) => {
      await waitForLastAnswer(tools);
      const path = `public/exercises/${exerciseId}/questions`;
      const { data } = await tools.apiRequest<{ questions: AnsweredQuestion[] }>(path, 'GET', query);
      tools.put(getResultTabResultsSuccess(data.questions));
    },
    (failure, _payload, { put }) => {
      put(getResultTabResultsError());
      put(handleError(failure));
    },
  ),
];

/** An answer may still be on its way, and belongs to the result. If it fails, the result loads all the same. */
async function waitForLastAnswer({ select, take }: WorkerTools) {
  // Either outcome ends the wait. Waiting for success alone would leave the result unloaded after
  // a failed answer. With nothing on its way, the request starts at once.
  if (select(selectIsSendingAnswer)) await take(sendQuestionAnswerSuccess, sendQuestionAnswerError);
}
