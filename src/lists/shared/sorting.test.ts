/*
 * Checks the orders and the filter on one small set of items, comparing their ids as a string.
 */
import { expect, test } from 'vitest';
import type { PracticeableItem } from '../../core/records.ts';
import { filterItems, type ItemSortKey, sortItems } from './sorting.ts';

/**
 * Item 3 has neither title nor language and item 4 has no time of change, so the fallbacks are
 * covered.
 */
const items: PracticeableItem[] = [
  { id: 1, title: 'beta', prioritized_language: { locale: 'fr' }, last_updated_at_timestamp: 1 },
  { id: 2, title: 'Alpha', prioritized_language: { locale: 'de' }, last_updated_at_timestamp: 2 },
  { id: 3, last_updated_at_timestamp: 4 },
  {
    id: 4,
    title: 'Éclair',
    prioritized_language: { locale: 'de' },
    last_practiced_timestamp: 9,
    creator: { name: 'Noor' },
  },
];
const ids = (found: PracticeableItem[]) => found.map(({ id }) => id).join(' ');

// 'Éclair' comes last by character code, after 'BETA'. By language, the two 'de' items go from new
// to old: 2 has time 2, and 4 counts as 0.
test.each<[ItemSortKey, string]>([
  ['alphabetical', '3 2 1 4'],
  ['language', '3 2 4 1'],
  ['last_updated_at_timestamp', '3 2 1 4'],
  ['last_practiced_timestamp', '4 1 2 3'],
])('by %s, also without title or language', (key, order) => expect(ids(sortItems(items, key))).toBe(order));

test.each([
  ['É', true, '4'],
  ['noor', true, '4'],
  ['noor', false, ''],
  ['', true, '1 2 3 4'],
])('filtered by %j', (text, isCreatorSearched, found) => {
  expect(ids(filterItems(items, text, isCreatorSearched))).toBe(found);
});
