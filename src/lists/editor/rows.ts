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

/** Puts pairs in place of the former ones. Empty rows stay where they are, and the last ones at the end. */
export function replaceRows(former: Rows, pairs: Rows): Rows {
  const end = former.findLastIndex((row) => !isEmptyRow(row)) + 1;
  const rows = new Map([...former.filter(isEmptyRow), ...pairs].map((row) => [row.id, row]));
  const listIds = (some: Rows) => some.map(({ id }) => id).filter((id) => rows.has(id));
  const ids = weave(listIds(pairs), listIds(former.slice(0, end)));
  return [...ids.flatMap((id) => rows.get(id) ?? []), ...former.slice(end)];
}

/** Whether this row is gone, or rows that came after it now come before it: browsers then move it, without its focus. */
export function losesFocus(former: Rows, rows: Rows, id: ListRow['id'] | undefined) {
  const findPlace = (all: Rows) => all.findIndex((row) => row.id === id);
  const later = new Set(former.slice(findPlace(former) + 1).map((row) => row.id));
  const place = findPlace(rows);
  return place < 0 || rows.slice(0, place).some((row) => later.has(row.id));
}

/** One order of two: what only the others have comes after what it follows there. */
export function weave<T>(leading: readonly T[], others: readonly T[]): T[] {
  const first: T[] = [];
  const followers = new Map(leading.map((item) => [item, [] as T[]]));
  let last = first;
  for (const item of others) {
    const own = followers.get(item);
    if (own) last = own;
    else last.push(item);
  }
  return [...first, ...leading.flatMap((item) => [item, ...(followers.get(item) ?? [])])];
}
