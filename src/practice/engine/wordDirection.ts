import type { Direction, RunWord, WordQueueItem } from '../records.ts';

/**
 * The run's direction, in the languages that the word has. Lists that are practised together can differ in them: one
 * that they share keeps its side.
 */
export function getWordDirection(word: Pick<RunWord, 'data'> | undefined, run: Direction): Direction {
  const { answer_locale, question_locale } = run;
  const [first, second] = Object.keys(word?.data ?? {});
  if (first === undefined || second === undefined) return { answer_locale, question_locale };
  const isTurned = answer_locale === first || question_locale === second;
  return isTurned
    ? { answer_locale: first, question_locale: second }
    : { answer_locale: second, question_locale: first };
}

export function turnItems(items: WordQueueItem[], words: RunWord[], run: Direction): WordQueueItem[] {
  const byId = new Map(words.map((word) => [word.id, word]));
  return items.map((item) => ({ ...item, ...getWordDirection(byId.get(item.word_id), run) }));
}
