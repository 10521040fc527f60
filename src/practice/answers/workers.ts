/*
 * Sends the answers given on the screen and acts on how that ended. Answers with a battle code go
 * out directly; the others become parcels that outlast the page and travel with the newest kept
 * order. Afterwards the run reports an error, opens its result or catches up with what was
 * answered elsewhere.
 */
import { deliver, post } from '../../core/outbox/outbox.ts';
import { every, shows } from '../../core/workers.ts';
import { setLiveBattleAnswerSummary } from '../../live/actions.ts';
import { sendBattleAnswer } from '../../live/shared/sendBattleAnswer.ts';
import {
  catchUp,
  handleWordsTypoChecker,
  handleWordsTypoCheckerSuccess,
  sendAnswerError,
  sendAnswerRequest,
  sendKeptAnswers,
} from '../actions.ts';
import type { AnswerReply, WordQueue } from '../records.ts';
import { endRun } from '../run/endRun.ts';
import { selectExercise } from '../run/reducer.ts';
import { isOver } from '../run/runData.ts';
import { checksTypos } from '../shared/checking/checksTypos.ts';
import { isBehind, keepOrder, listKeptAnswers, signShownOrder } from './orders.ts';
import { wordAnswers } from './wordAnswers.ts';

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
      const { word_queue, ...answer } = requestData;
      // Not awaited yet: the next two lines need the new parcel to be listed already, and its time
      // must be in the kept order before the answer leaves. Otherwise send would play the answer
      // into the order of the servers.
      const delivering = post(wordAnswers, exerciseId, answer, tools);
      const givenAt = listKeptAnswers(exerciseId).at(-1)?.givenAt ?? 0;
      keepOrder(exerciseId, signShownOrder(exerciseId, word_queue as WordQueue, givenAt));
      const delivery = await delivering;
      // A finished run without a reply opens its result only if the history on the screen holds
      // the servers' newest time. With 500 and 700 here and 900 there, it catches up instead.
      if (delivery && delivery.state !== 'arrived') {
        tools.put(sendAnswerError());
        data.errorCallback?.();
      } else if (answer.is_exercise_finished && (delivery?.reply || !isBehind(exerciseId)))
        await endRun(exerciseId, delivery?.reply, tools, data.callback);
      else if (isBehind(exerciseId)) tools.put(catchUp({ id: exerciseId }));
    },
    shows('notification', sendAnswerError),
  ),
  every(
    sendKeptAnswers,
    async ({ subject }, tools) => {
      const delivery = await deliver(wordAnswers, subject, tools);
      if (isBehind(subject)) tools.put(catchUp({ id: subject }));
      else if (isOver(tools.select(selectExercise))) await endRun(subject, delivery?.reply, tools);
    },
    shows('ignore'),
  ),
  checksTypos(handleWordsTypoChecker, ({ wordTuples }) => [wordTuples], handleWordsTypoCheckerSuccess),
];
