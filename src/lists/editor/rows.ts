import { nanoid } from '@reduxjs/toolkit';
import { moveItem } from '../../ui/kit/scrolling/moveItem.ts';
import type { ImportedPair } from './actions.ts';
import type { Column, ListRow } from './records.ts';

/* Every change of the rows makes a new list. Rows that stay as they are stay the same records, and are not drawn again. */

type Rows = readonly ListRow[];

export const createRow = (words: ListRow['words'] = ['', '']): ListRow => ({ id: nanoid(8), words, image_url: null });
export const startingRows: Rows = Array.from({ length: 10 }, (_, index) => ({ ...createRow(), id: index + 1 }));

/** Is never sent, even with a picture. */
export const isEmptyRow = ({ words }: ListRow) => words.every((word) => word === '');

export const changeRow = (rows: Rows, id: ListRow['id'], changes: Partial<ListRow>): Rows =>
  rows.map((row) => (row.id === id ? { ...row, ...changes } : row));

/** The same rows when the word stands there already. */
export function setWord(rows: Rows, id: ListRow['id'], column: Column, word: string): Rows {
  const row = rows.find((entry) => entry.id === id);
  if (!row || row.words[column] === word) return rows;
  return changeRow(rows, id, { words: column ? [row.words[0], word] : [word, row.words[1]] });
}

/** `id` as text, which is how the drag library hands it over. */
export function moveRow(rows: Rows, id: string, place: number): Rows {
  const from = rows.findIndex((row) => String(row.id) === id);
  return from < 0 ? rows : moveItem(rows, from, place);
}

export const swapWords = (rows: Rows): Rows =>
  rows.map((row) => ({ ...row, words: [row.words[1], row.words[0]] as const }));

export const appendPairs = (rows: Rows, pairs: readonly ImportedPair[]): Rows => [
  ...rows.filter((row) => !isEmptyRow(row)),
  ...pairs.map(({ words }) => createRow(words)),
];
