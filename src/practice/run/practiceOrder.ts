import { buildFreshLearningQueue, buildFreshQueue } from '../engine/freshQueue.ts';
import type { WordListExercise, WordQueue, WordQueueItem } from '../records.ts';

/** The order in which a run goes on. The server sends none for a new run. */
export function buildPracticeOrder(run: WordListExercise): WordQueue {
  const { word_queue: saved, words, exercise_type_code: code } = run;
  if (!saved || !Object.keys(saved).length)
    return code === 'learn' ? buildFreshLearningQueue(words) : buildFreshQueue(words, code, run.all_configuration);
  return {
    ...saved,
    normal: filterValidQueueItems(saved.normal),
    incorrect: filterValidQueueItems(saved.incorrect),
  };
}

export function filterValidQueueItems(items: unknown): WordQueueItem[] {
  return Array.isArray(items) ? items.filter((item) => item?.word_id) : [];
}
