import { afterParcels } from '../../core/outbox/outbox.ts';
import type { WorkerTools } from '../../core/workers.ts';
import { catchUpSuccess, sendKeptAnswers } from '../actions.ts';
import { findNewerOrder, getHeardAt, hasKeptAnswers, isBehind, noteShownOrder } from '../answers/orders.ts';
import { loadRun } from '../answers/wordAnswers.ts';
import type { WordListExercise, WordQueue } from '../records.ts';
import { endRun } from './endRun.ts';
import { buildPracticeOrder } from './practiceOrder.ts';
import { selectExercise } from './reducer.ts';
import { isOver } from './runData.ts';

/** Answers that are given meanwhile wait for the look, but not for a line that has died. */
const longestLookMs = 5000;

/** Goes on where somebody has stopped elsewhere. What is still to be sent comes first, and looks again afterwards. */
export async function catchUpWithServers({ id }: { id: number | string }, tools: WorkerTools) {
  const askedAt = Date.now();
  const getOpenRun = () => {
    const exercise = tools.select(selectExercise);
    return String(exercise.id) === String(id) && exercise.words.length && !exercise.isRestart ? exercise : undefined;
  };
  const goOn = (word_queue: WordQueue, run?: WordListExercise) => {
    noteShownOrder(id, word_queue);
    tools.put(catchUpSuccess({ ...run, word_queue }));
  };

  // Another tab may have answers that cannot be sent now.
  const exercise = getOpenRun();
  const order = findNewerOrder(id);
  if (exercise && order && !isOver({ ...exercise, word_queue: order })) goOn(order);

  const isFinished = await afterParcels({ type: sendKeptAnswers.type, subject: id }, tools, async (limited) => {
    if (getHeardAt(id) > askedAt && !isBehind(id)) return false;
    const signal = AbortSignal.timeout(longestLookMs);
    const run = await loadRun(id, { apiRequest: (path) => limited.apiRequest(path, 'GET', {}, { signal }) });
    const shown = getOpenRun();
    if (!shown || hasKeptAnswers(id) || !isBehind(id)) return false;
    const word_queue = buildPracticeOrder(run);
    if (isOver({ ...shown, ...run, word_queue })) return true;
    goOn(word_queue, run);
    return false;
  });
  if (isFinished) await endRun(id, undefined, tools);
}
