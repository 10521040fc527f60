import { handleError } from '../../core/failures/errors.ts';
import { ExpectedFailure } from '../../core/failures/expectedFailure.ts';
import { createPauses, pause } from '../../core/saving/pauses.ts';
import { getLiveBattleRoomToken } from '../../core/session/liveBattleTokens.ts';
import { TYPO_CHECKER_API_URL } from '../../core/settings.ts';
import { every, latest, shows, type WorkerTools, within } from '../../core/workers.ts';
import { setLiveBattleAnswerSummary } from '../../live/actions.ts';
import {
  handleWordsTypoChecker,
  handleWordsTypoCheckerSuccess,
  type SentAnswer,
  sendAnswerError,
  sendAnswerRequest,
  sendAnswerSuccess,
} from '../actions.ts';
import type { AnswerReply } from '../records.ts';
import { selectExercise } from '../run/reducer.ts';
import { buildNoTypoResults } from '../shared/checking/buildNoTypoResults.ts';
import type { TypoCheckResult } from '../shared/checking/records.ts';
import { keepAnswers } from './keptAnswers.ts';
import { answerSettled, selectUnsentAnswers } from './unsentAnswers.ts';

const typoCheckMs = 500;

export const answerWatchers = [
  every(
    sendAnswerRequest,
    async ({ data, code }, tools) => {
      if (code) return sendBattleAnswer(data, code, tools);
      const selectUnsent = selectUnsentAnswers(data.exerciseId);
      // Answers go out one after another, in the worker that is sending the oldest. Otherwise a late one could
      // overwrite a newer order.
      if (tools.select(selectUnsent).length > 1) return keepAnswers(tools.select(selectUnsent));
      for (let next: SentAnswer | undefined = data; next; next = tools.select(selectUnsent)[0]) {
        await deliver(next, tools);
        tools.put(answerSettled(data.exerciseId));
        keepAnswers(tools.select(selectUnsent));
      }
    },
    shows('notification', sendAnswerError),
  ),
  latest(
    handleWordsTypoChecker,
    async ({ wordTuples }, { apiRequest, put }) => {
      const tuples = { string_tuples: [wordTuples] };
      const request = apiRequest<TypoCheckResult[]>(TYPO_CHECKER_API_URL, 'POST', tuples, { kind: 'typo' });
      const reply = await within(typoCheckMs, request, undefined);
      if (!reply?.data?.length) throw new ExpectedFailure(`timeout of ${typoCheckMs}ms exceeded`);
      put(handleWordsTypoCheckerSuccess(reply.data));
    },
    (failure, { wordTuples }, { put }) => {
      put(handleError(failure, 'ignore'));
      put(handleWordsTypoCheckerSuccess(buildNoTypoResults([wordTuples])));
    },
  ),
];

async function sendBattleAnswer({ requestData, exerciseId }: SentAnswer, code: string | number, tools: WorkerTools) {
  const token = getLiveBattleRoomToken(code);
  const { data: reply } = await tools.apiRequest<AnswerReply>(
    `exercises/${exerciseId}/answer`,
    'POST',
    { ...requestData },
    { headers: token ? { 'X-Live-Battle-Room-Token': token } : {} },
  );
  tools.put(setLiveBattleAnswerSummary(reply.live_battle_answer_summary));
}

async function deliver({ requestData, exerciseId, callback, errorCallback }: SentAnswer, tools: WorkerTools) {
  try {
    const reply = await sendUntilAnswered(exerciseId, { ...requestData }, tools);
    // The learner may have left the run, or started a new one in its place.
    const open = tools.select(selectExercise);
    const isReplaced = open.isRestart || open.loading;
    if (!requestData.is_exercise_finished || String(open.id) !== String(exerciseId) || isReplaced) return;
    if (reply?.streak) tools.put(sendAnswerSuccess(reply));
    else callback?.(reply?.result_id, reply?.show_app_rating);
  } catch (failure) {
    tools.put(handleError(failure, 'notification'));
    tools.put(sendAnswerError());
    errorCallback?.();
  }
}

/** Later answers contain the order, but not this verdict. So it is sent until a server has accepted or refused it. */
async function sendUntilAnswered(
  exerciseId: SentAnswer['exerciseId'],
  body: Record<string, unknown>,
  tools: WorkerTools,
) {
  const getPauseMs = createPauses();
  for (let isFirstTry = true; ; isFirstTry = false)
    try {
      const path = `exercises/${exerciseId}/answer`;
      return (await tools.apiRequest<AnswerReply | undefined>(path, 'POST', body, { outlivesPage: true })).data;
    } catch (failure) {
      const pauseMs = getPauseMs(failure);
      if (!pauseMs) throw failure;
      keepAnswers(tools.select(selectUnsentAnswers(exerciseId)));
      if (isFirstTry) tools.put(handleError(failure, 'notification'));
      await pause(pauseMs);
    }
}
