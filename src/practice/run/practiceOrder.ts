import { buildFreshLearningQueue, buildFreshQueue, buildRound } from '../engine/freshQueue.ts';
import { isAnswered } from '../engine/questionQueue.ts';
import type { RunWord, WordListExercise, WordQueue, WordQueueItem } from '../records.ts';

/** The order in which a run goes on. The server sends none for a new run. */
export function buildPracticeOrder(run: WordListExercise): WordQueue {
  const { word_queue: saved, words, exercise_type_code: code, all_configuration } = run;
  if (!saved || !Object.keys(saved).length)
    return code === 'learn' ? buildFreshLearningQueue(words) : buildFreshQueue(words, code, all_configuration);
  const order = {
    ...saved,
    normal: filterValidQueueItems(saved.normal),
    incorrect: filterValidQueueItems(saved.incorrect),
  };
  return followList(order, run);
}

export function filterValidQueueItems(items: unknown): WordQueueItem[] {
  return Array.isArray(items) ? items.filter((item) => item?.word_id) : [];
}

/**
 * The list may have been changed since. A word that is gone cannot be asked. A corrected word has another id, and the
 * rounds ask it in place of the former one.
 */
function followList(order: WordQueue, { words, exercise_type_code: code, all_configuration }: WordListExercise) {
  const ids = new Set(words.map(({ id }) => id));
  const isThere = ({ id }: RunWord) => ids.has(id);
  const canBeAsked = (item: WordQueueItem) => isAnswered(item) || ids.has(item.word_id);

  const { normal, incorrect } = order;
  const known = new Set(normal.map(({ word_id }) => word_id));
  const isComplete = code === 'learn' || [...normal, ...incorrect].every(canBeAsked);
  const corrected = isComplete ? [] : words.filter(({ id }) => !known.has(id));
  return {
    ...order,
    normal: [...normal.filter(canBeAsked), ...buildRound(corrected, code, all_configuration)],
    incorrect: incorrect.filter(canBeAsked),
    in_progress: order.in_progress?.filter(canBeAsked),
    block_words: order.block_words?.filter(isThere),
    need_to_practise_words: order.need_to_practise_words?.filter(isThere),
  };
}
