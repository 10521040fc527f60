import type { Translate } from '../../core/translation/keys.ts';
import { arrangeWords } from '../../lists/shared/wordRows/markedWords.ts';
import { getListResultOrderOptions } from '../../lists/shared/wordRows/wordRows.ts';
import type { ExerciseResult, ResultRow } from './records.ts';

/** The four orders in which the words of a result can be looked at. */
export type ResultView = 'original' | 'alphabetical' | 'all_results' | 'this_result';

/** The results that a view groups and counts by. */
const performanceKeys = {
  original: undefined,
  alphabetical: undefined,
  all_results: 'all_results_performance',
  this_result: 'count_per_word_in_result',
} as const;

/** The orders of lists, and the one by this result. */
export const getResultOrderOptions = (t: Translate): string[] => [
  ...getListResultOrderOptions(t),
  t('result_details_core.order_options.this_result'),
];

/** The results page offers all of them but the last results. */
export function getResultViews(t: Translate): { value: ResultView; title: string }[] {
  const [original = '', alphabetical = '', all = '', , own = ''] = getResultOrderOptions(t);
  return [
    { value: 'original', title: original },
    { value: 'alphabetical', title: alphabetical },
    { value: 'all_results', title: all },
    { value: 'this_result', title: own },
  ];
}

type Words = Pick<ExerciseResult, 'ordered_sections'> & { words_with_performance: ResultRow[] };

/** The words in their sections; a result whose words are gone has none. */
export const arrangeResult = ({ words_with_performance: words, ordered_sections }: Words, view: ResultView) =>
  arrangeWords(words, {
    key: performanceKeys[view],
    categories: ordered_sections,
    isAlphabetical: view === 'alphabetical',
  }).filter(({ group }) => group.length);
