import type { ExerciseTypeCode } from '../../core/constants.ts';
import type { AllConfiguration, RunWord, WordQueue, WordQueueItem } from '../records.ts';
import { buildFreshLearningQueue, buildFreshQueue } from './freshQueue.ts';
import { createPracticeEngine, type PracticeEngine } from './practiceEngine.ts';
import type { Random } from './random.ts';

/* Small runs for the tests of this folder: Dutch words of one list, numbered from 1. */

export const direction = { answer_locale: 'en', question_locale: 'nl' };

export function makeWords(count: number): RunWord[] {
  return Array.from({ length: count }, (_, index) => ({
    id: index + 1,
    list_id: 7,
    data: { nl: `woord ${index + 1}`, en: `word ${index + 1}` },
  }));
}

/** Without a queue the run begins. */
export function startRounds(
  wordCount: number,
  settings: Partial<AllConfiguration> = {},
  word_queue?: WordQueue,
  random: Random = () => 0,
): PracticeEngine {
  const words = makeWords(wordCount);
  return createPracticeEngine(
    {
      exercise_type_code: 'full_word',
      all_configuration: { ...direction, ...settings },
      words,
      word_queue: word_queue ?? buildFreshQueue(words, 'full_word', direction),
    },
    random,
  );
}

/** The doses are words a block, items in progress and new words at one time. */
export function startLearning(
  wordCount: number,
  [block_size, max_words_in_progress, new_word_count]: [number, number, number],
  settings: Partial<AllConfiguration>,
  word_queue?: WordQueue,
  random: Random = () => 0,
): PracticeEngine {
  const words = makeWords(wordCount);
  return createPracticeEngine(
    {
      exercise_type_code: 'learn',
      all_configuration: { ...direction, ...settings },
      words,
      word_queue: word_queue ?? buildFreshLearningQueue(words),
      logic_parameters: { block_size, max_words_in_progress, new_word_count },
    },
    random,
  );
}

const letters: Partial<Record<ExerciseTypeCode, string>> = {
  learn: 'L',
  multiple_choice: 'M',
  hints: 'H',
  full_word: 'F',
};

/** "3F" is the full-word card of word 3, "3F'" the same the other way round. */
export function nameCard(item: WordQueueItem): string {
  return `${item.word_id}${letters[item.display_type]}${item.answer_locale === 'en' ? '' : "'"}`;
}
