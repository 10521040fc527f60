import type { WordQueue, WordQueueItem } from '../records.ts';
import { isAnswered } from './questionQueue.ts';

/** More rounds repeat the last one there is; fewer rounds drop what lies beyond. */
export function applyRoundCount(queue: WordQueue, newRounds: number, oldRounds: number): WordQueue {
  const kept = queue.normal.filter((item) => item.round_nr <= newRounds);
  const normal = newRounds > oldRounds ? [...kept, ...repeatLastRound(kept, newRounds)] : kept;

  // Only an answer may end the run, never a setting: the last question on the screen stays.
  const current = queue.normal.find((item) => !isAnswered(item));
  const isCutShort = current && !queue.incorrect.length && normal.every(isAnswered);
  return { normal: isCutShort ? [...normal, current] : normal, incorrect: queue.incorrect };
}

function repeatLastRound(items: WordQueueItem[], rounds: number): WordQueueItem[] {
  const lastRound = items.reduce((last, item) => Math.max(last, item.round_nr), 0);
  const repeated = items.filter((item) => item.round_nr === lastRound);
  return Array.from({ length: rounds - lastRound }, (_, index) =>
    repeated.map((item) => ({ ...item, round_nr: lastRound + index + 1 })),
  ).flat();
}
