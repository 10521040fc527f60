import type { WordList, WordRow } from '../../records.ts';
import { sortWordsAlphabetically } from '../../shared/wordRows/wordRows.ts';

export interface PrintOrder {
  isAlphabetical: boolean;
  /** The second language stands first. */
  isSwapped: boolean;
}
export interface PrintSheet {
  headings: string[];
  rows: Pick<WordRow, 'id' | 'words'>[];
}

/** What goes on paper. Swapped words are sorted by what now stands first. */
export function arrangeSheet(
  { subjects = [], words_with_performance: words }: Pick<WordList, 'subjects'> & { words_with_performance: WordRow[] },
  { isAlphabetical, isSwapped }: PrintOrder,
): PrintSheet {
  const names = subjects.map(({ name }) => name);
  const rows = words.map(({ id, words: [first, second] }): PrintSheet['rows'][number] => ({
    id,
    words: isSwapped ? [second, first] : [first, second],
  }));
  return {
    headings: isSwapped ? names.toReversed() : names,
    rows: isAlphabetical ? sortWordsAlphabetically(rows) : rows,
  };
}
