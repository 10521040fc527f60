import type { ExerciseTypeCode } from '../../core/constants.ts';
import type { Direction, RunWord, WordQueue, WordQueueItem } from '../records.ts';
import { getWordDirection } from './wordDirection.ts';

/** Every word once, in list order, nothing answered. */
export function buildFreshQueue(words: RunWord[], displayType: ExerciseTypeCode, direction: Direction): WordQueue {
  return { normal: buildRound(words, displayType, direction), incorrect: [] };
}

/** Every word once in each direction. */
export function buildFreshMixedQueue(words: RunWord[], displayType: ExerciseTypeCode, direction: Direction): WordQueue {
  const round = buildRound(words, displayType, direction);
  return { normal: [...round, ...round.map((item) => ({ ...reverse(item), is_mixed: true }))], incorrect: [] };
}

/** A learn run that has not drawn its first block. */
export function buildFreshLearningQueue(words: RunWord[]): WordQueue {
  return {
    normal: [],
    incorrect: [],
    need_to_practise_words: words,
    in_progress: [],
    block_words: [],
    current_block_number: 1,
    learned_words_count: 0,
  };
}

export function buildRound(words: RunWord[], displayType: ExerciseTypeCode, direction: Direction): WordQueueItem[] {
  return words.map((word) => ({
    display_type: displayType,
    word_id: word.id,
    correct: null,
    ...getWordDirection(word, direction),
    list_id: word.list_id,
    round_nr: 1,
  }));
}

/** The same question the other way round. */
export function reverse(item: WordQueueItem): WordQueueItem {
  return { ...item, answer_locale: item.question_locale, question_locale: item.answer_locale };
}
