/*
 * Loads the two halves of a result, one watcher for each. Both first wait for answers that are
 * still being sent, then make their request and put what arrives into the store. They share no
 * state, so one half can fail while the other shows.
 */
import { handleError } from '../../core/failures/errors.ts';
import { untilSent } from '../../core/outbox/waiting.ts';
import { latest } from '../../core/workers.ts';
import * as actions from './actions.ts';
import type { AnsweredQuestion, ExerciseSummary } from './records.ts';

export const resultTabWatchers = [
  latest(
    actions.getResultTabSummary,
    async ({ exerciseId, groupId, query }, tools) => {
      // Those on their way belong to the result.
      await untilSent(tools);
      const { data } = await tools.apiRequest<{ exercise: ExerciseSummary }>(
        `public/exercises/${exerciseId}/results`,
        'GET',
        { group_id: groupId, ...query },
      );
      tools.put(actions.getResultTabSummarySuccess(data.exercise));
    },
    (failure, _payload, { put, isHere }) => {
      // Put on every failure, wherever the user is by now, or the summary would stay in its
      // loading state. The error display is for those still on the page.
      put(actions.getResultTabSummaryError());
      if (isHere()) put(handleError(failure, 'content-blocking'));
    },
  ),
  latest(
    actions.getResultTabResults,
    async ({ exerciseId, query }, tools) => {
      // Those on their way belong to the result.
      await untilSent(tools);
      const path = `public/exercises/${exerciseId}/questions`;
      const { data } = await tools.apiRequest<{ questions: AnsweredQuestion[] }>(path, 'GET', query);
      tools.put(actions.getResultTabResultsSuccess(data.questions));
    },
    (failure, _payload, { put, isHere }) => {
      put(actions.getResultTabResultsError());
      if (isHere()) put(handleError(failure, 'content-blocking'));
    },
  ),
];
