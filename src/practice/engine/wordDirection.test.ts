/*
 * Checks that words from lists with different languages are each asked in a pair that their own
 * list has. Three one-word lists go through the fresh queues of two modes, once as built and once
 * after the answer language changes. The run asks from Dutch into English, which only the first
 * list offers in full.
 */
import { expect, test } from 'vitest';
import type { RunWord, WordQueue } from '../records.ts';
import { changeAnswerLanguage } from './configurationChanges.ts';
import { buildFreshLearningQueue, buildFreshQueue } from './freshQueue.ts';
import { createPracticeEngine, getWordQueue, type PracticeRun, prepareAnswerVariantsMC } from './practiceEngine.ts';

const words: RunWord[] = [
  { id: 1, list_id: 7, data: { nl: 'de boom', en: 'tree' } },
  { id: 2, list_id: 8, data: { es: 'la playa', nl: 'het strand' } },
  { id: 3, list_id: 9, data: { fr: 'la mer', de: 'das Meer' } },
];
const intoEnglish = { question_locale: 'nl', answer_locale: 'en' };
const intoDutch = { question_locale: 'en', answer_locale: 'nl' };
const shared = { all_configuration: intoEnglish, words };

test.each<PracticeRun>([
  { ...shared, exercise_type_code: 'full_word', word_queue: buildFreshQueue(words, 'full_word', intoEnglish) },
  {
    ...shared,
    exercise_type_code: 'learn',
    word_queue: buildFreshLearningQueue(words),
    logic_parameters: { block_size: 3, max_words_in_progress: 3, new_word_count: 3 },
  },
])('$exercise_type_code: each word is asked in the languages of its own list', (run) => {
  const engine = createPracticeEngine(run, () => 0);
  const describe = ({ normal, in_progress = [] }: WordQueue) =>
    [...normal, ...in_progress].map((item) => `${item.word_id} ${item.question_locale}-${item.answer_locale}`).sort();
  // Word 2 has no English, but its second language, Dutch, is the question side, so it is turned
  // to nl-es. Word 3 shares neither language and keeps its list order, fr-de. Sorting makes the
  // queue order irrelevant.
  expect(describe(getWordQueue(engine))).toEqual(['1 nl-en', '2 nl-es', '3 fr-de']);
  expect(describe(changeAnswerLanguage(engine, intoDutch).word_queue)).toEqual(['1 en-nl', '2 es-nl', '3 fr-de']);
  // Key 8 is the list of word 2. It still reads nl-es because the language change above left this
  // engine as it was.
  expect(prepareAnswerVariantsMC(engine)[8]?.[0]).toMatchObject({ question_locale: 'nl', answer_locale: 'es' });
});
