/*
 * Checks the three kinds of order that orderItems knows, including how ties are broken and missing
 * values are placed.
 */
import { expect, test } from 'vitest';
import type { ItemSortKey } from '../../../lists/shared/sorting.ts';
import type { GroupItem } from '../../records.ts';
import { orderItems } from './orderItems.ts';

/**
 * Items 1 and 2 differ in title by case alone, 3 has no timestamp, and 4 lacks both a language and
 * a number of results.
 */
const items: GroupItem[] = [
  { id: 1, title: 'verbs', results_count: 1, added_on_timestamp: 5, prioritized_language: { locale: 'fr' } },
  { id: 2, title: 'Verbs', results_count: 4, added_on_timestamp: 5, prioritized_language: { locale: 'en' } },
  { id: 3, title: 'Animals', results_count: 4, prioritized_language: { locale: 'en' } },
  { id: 4, title: 'Numbers', added_on_timestamp: 9 },
];

// By language, 4 leads with its empty locale; 3 and 2 tie on "en" and on 4 results, so the title
// decides, and "fr" comes last.
test.each<[ItemSortKey, number[]]>([
  ['alphabetical', [3, 4, 2, 1]],
  ['language', [4, 3, 2, 1]],
  ['added_on_timestamp', [4, 2, 1, 3]],
])('results in the order "%s"', (key, expected) => {
  expect(orderItems(items, key).map(({ id }) => id)).toEqual(expected);
});
