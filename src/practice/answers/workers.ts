import { handleError } from '../../core/failures/errors.ts';
import { ExpectedFailure } from '../../core/failures/expectedFailure.ts';
import { TYPO_CHECKER_API_URL } from '../../core/settings.ts';
import { every, latest, shows, within } from '../../core/workers.ts';
import { setLiveBattleAnswerSummary } from '../../live/actions.ts';
import { sendBattleAnswer } from '../../live/shared/sendBattleAnswer.ts';
import {
  handleWordsTypoChecker,
  handleWordsTypoCheckerSuccess,
  sendAnswerError,
  sendAnswerRequest,
  sendKeptAnswers,
} from '../actions.ts';
import type { AnswerReply } from '../records.ts';
import { endRun } from '../run/endRun.ts';
import { selectExercise } from '../run/reducer.ts';
import { isOver } from '../run/runData.ts';
import { buildNoTypoResults } from '../shared/checking/buildNoTypoResults.ts';
import type { TypoCheckResult } from '../shared/checking/records.ts';
import { deliverAnswers } from './delivery.ts';
import { keepAnswer } from './keptAnswers.ts';

const typoCheckMs = 500;

export const answerWatchers = [
  every(
    sendAnswerRequest,
    async ({ data, code }, tools) => {
      const { exerciseId, requestData } = data;
      if (code) {
        const path = `exercises/${exerciseId}/answer`;
        const { word_id } = requestData;
        const reply = await sendBattleAnswer<AnswerReply>(path, { ...requestData }, word_id, code, tools);
        if (reply) tools.put(setLiveBattleAnswerSummary(reply.live_battle_answer_summary, word_id));
        return;
      }
      const kept = keepAnswer(exerciseId, requestData);
      const warn = (failure: unknown) => tools.put(handleError(failure, 'notification'));
      const delivery = await deliverAnswers(exerciseId, tools, kept, warn);
      if (delivery?.state === 'refused') throw delivery.failure;
      if (!requestData.is_exercise_finished) return;
      if (delivery?.state === 'setAside') data.errorCallback?.();
      else await endRun(exerciseId, delivery?.reply, tools, data.callback);
    },
    (failure, { data }, { put }) => {
      put(handleError(failure, 'notification'));
      put(sendAnswerError());
      data.errorCallback?.();
    },
  ),
  every(
    sendKeptAnswers,
    async ({ exerciseId }, tools) => {
      const delivery = await deliverAnswers(exerciseId, tools);
      if (delivery?.state === 'setAside') tools.put(handleError(delivery.failure, 'notification'));
      if (isOver(tools.select(selectExercise))) await endRun(exerciseId, delivery?.reply, tools);
    },
    shows('ignore'),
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
