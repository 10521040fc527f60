import type { Translate } from '../../../core/translation/keys.ts';
import type { WordList, WordRow } from '../../records.ts';
import { arrangeWords } from '../../shared/wordRows/markedWords.ts';
import { getListResultOrderOptions } from '../../shared/wordRows/wordRows.ts';

/** The four orders in which a list's words can be looked at. */
export type WordView = 'original' | 'alphabetical' | 'all_results' | 'last_results';

/** The results that a view groups and counts by. */
export const performanceKeys = {
  original: undefined,
  alphabetical: undefined,
  all_results: 'all_results_performance',
  last_results: 'latest_3_results_performance',
} as const;

/** The sort menu. Ordering by results needs a result, and ordering by the last three needs more than three. */
export function getWordViews(timesPracticed: number, t: Translate) {
  const [original = '', alphabetical = '', all = '', last = ''] = getListResultOrderOptions(t);
  const views: { value: WordView; title: string }[] = [
    { value: 'original', title: original },
    { value: 'alphabetical', title: alphabetical },
  ];
  if (timesPracticed > 0) views.push({ value: 'all_results', title: all });
  if (timesPracticed > 3) views.push({ value: 'last_results', title: last });
  return views;
}

type Words = Pick<WordList, 'performance_section_order'> & { words_with_performance: WordRow[] };

export const arrangeList = (list: Words, view: WordView) =>
  arrangeWords(list.words_with_performance, {
    key: performanceKeys[view],
    categories: list.performance_section_order,
    isAlphabetical: view === 'alphabetical',
  });
