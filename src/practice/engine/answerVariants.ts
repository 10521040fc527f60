import { EXERCISE_TYPE_CODES, MULTIPLE_CHOICE_OPTION_COUNT } from '../../core/constants.ts';
import type { Direction, RunWord, WordQueueItem } from '../records.ts';
import { buildRound } from './freshQueue.ts';
import { type Random, shuffle } from './random.ts';

/** The items that can be offered as options, by the id of their list. */
export type AnswerPools = Partial<Record<string, WordQueueItem[]>>;

export function buildAnswerPools(words: RunWord[], direction: Direction): AnswerPools {
  const pools: AnswerPools = {};
  for (const item of buildRound(words, EXERCISE_TYPE_CODES.MULTIPLE_CHOICE, direction)) {
    pools[item.list_id] ??= [];
    pools[item.list_id]?.push(item);
  }
  return pools;
}

/** The asked item among up to three others of its list, in random order. */
export function drawAnswerVariants(current: WordQueueItem, pool: WordQueueItem[], random: Random): WordQueueItem[] {
  const others = pool.filter((item) => item.word_id !== current.word_id);
  return shuffle([...shuffle(others, random).slice(0, MULTIPLE_CHOICE_OPTION_COUNT - 1), { ...current }], random);
}
