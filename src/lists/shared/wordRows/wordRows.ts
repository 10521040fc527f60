import { nanoid } from '@reduxjs/toolkit';
import type { Translate } from '../../../core/translation/keys.ts';
import type { WordPerformance, WordRow } from '../../records.ts';

/** What marking and sorting need of a pair; pages add what else they show of it. */
export type Row = Pick<WordRow, 'id' | 'words' | 'isChecked'>;
export interface RowGroup<R> {
  id: string;
  title: string;
  group: R[];
}

/** The words of the server as rows. Whatever ids they have there, each row has one of its own on the page. */
export const createRows = <Word>(words: readonly Word[] = []) =>
  words.map((word) => ({ ...word, id: nanoid(8), isChecked: false }));

/** The orders in which words with results can be shown: as they stand, by letter, and by two kinds of results. */
export const getListResultOrderOptions = (t: Translate): string[] => [
  t('result_details_core.order_options.original'),
  t('result_details_core.order_options.alphabetical'),
  t('result_details_core.order_options.all_results'),
  t('result_details_core.order_options.last_results'),
];

/**
 * Sections by the server's categories, in its order; one that it does not list comes first. Inside each the weakest
 * words come first.
 */
export function groupByPerformanceCategory<K extends string, R extends Row & { [key in K]?: WordPerformance }>(
  rows: readonly R[],
  key: K,
  categoryOrder: readonly string[] = [],
): RowGroup<R>[] {
  const groups = new Map<string, R[]>();
  for (const row of rows) {
    const category = row[key]?.performance_category ?? '';
    const group = groups.get(category);
    if (group) group.push(row);
    else groups.set(category, [row]);
  }
  const share = (row: R) => row[key]?.correctness_percentage ?? 0;
  const mistakes = (row: R) => row[key]?.incorrect_answers ?? 0;
  return [...groups]
    .sort(([a], [b]) => categoryOrder.indexOf(a) - categoryOrder.indexOf(b))
    .map(([title, group]) => ({
      id: nanoid(8),
      title,
      group: group.sort((a, b) => share(a) - share(b) || mistakes(b) - mistakes(a)),
    }));
}

/** By the first word, capitals and small letters alike. */
export function sortWordsAlphabetically<R extends Pick<Row, 'words'>>(rows: readonly R[]): R[] {
  return rows
    .map((row) => ({ row, key: row.words[0]?.toUpperCase() ?? '' }))
    .sort((a, b) => (a.key < b.key ? -1 : a.key > b.key ? 1 : 0))
    .map(({ row }) => row);
}

/**
 * Marks or clears a row, or every row between it and the anchor, both included. The other rows stay the same records,
 * so that they do not render again.
 */
export function toggleCheckedRange<R extends Row>(
  rows: readonly R[],
  id: R['id'],
  isChecked: boolean,
  anchorId?: R['id'],
): R[] {
  const position = rows.findIndex((row) => row.id === id);
  const anchor = rows.findIndex((row) => row.id === anchorId);
  const [from, to] =
    position < 0 || anchor < 0 ? [position, position] : [Math.min(position, anchor), Math.max(position, anchor)];
  return rows.map((row, index) =>
    index < from || index > to || Boolean(row.isChecked) === isChecked ? row : { ...row, isChecked },
  );
}

/** The same inside one group; an anchor in another group does not count. */
export const toggleGroupCheckedRange = <R extends Row>(
  groups: readonly RowGroup<R>[],
  groupId: string,
  id: R['id'],
  isChecked: boolean,
  anchorId?: R['id'],
): RowGroup<R>[] =>
  groups.map((group) =>
    group.id === groupId ? { ...group, group: toggleCheckedRange(group.group, id, isChecked, anchorId) } : group,
  );

/** The column of the foreign language: the first that is not Dutch, -1 when both are. */
export const getForeignLocalePosition = (locales: readonly { locale?: string }[] = []) =>
  locales.findIndex(({ locale }) => locale !== 'nl');
