/*
 * Checks the pure helpers for recent items: grouping, removing and adding a page. The cases turn
 * on identity, which is the type and the id of the link together.
 */
import { expect, test } from 'vitest';
import type { PracticeableItem } from '../../core/records.ts';
import { appendRecentItems, groupByField, removeRecentItem } from './recentItems.ts';

const item = (type: 'list' | 'user_quiz', id: number, added_on_category = ''): PracticeableItem => ({
  link: { type, id },
  added_on_category,
});
/**
 * The default covers `recent_items`, which may be missing from a page.
 */
const names = (items: PracticeableItem[] = []) => items.map(({ link }) => `${link?.type} ${link?.id}`);

test('items stand under their day, in the order in which the days first occur', () => {
  // Items 1 and 3 share a day although item 2 stands between them.
  const items = [item('list', 1, 'vandaag'), item('list', 2, 'gisteren'), item('list', 3, 'vandaag')];
  expect(groupByField(items, 'added_on_category').map(({ title, results }) => [title, ...names(results)])).toEqual([
    ['Vandaag', 'list 1', 'list 3'],
    ['Gisteren', 'list 2'],
  ]);
});

test('list 5 is hidden, quiz 5 stays', () => {
  const page = { recent_items: [item('list', 5), item('user_quiz', 5)], total_count: 2 };
  expect(names(removeRecentItem(page, 'list', 5).recent_items)).toEqual(['user_quiz 5']);
});

test('a further page brings nothing twice, though something was opened meanwhile', () => {
  // List 2 is held already and is dropped. Quiz 1 is added although list 1 has the same id, and
  // the total of 4 comes from the new page.
  const page = appendRecentItems([item('list', 1), item('list', 2)], {
    recent_items: [item('list', 2), item('user_quiz', 1)],
    total_count: 4,
  });
  expect([...names(page.recent_items), page.total_count]).toEqual(['list 1', 'list 2', 'user_quiz 1', 4]);
});
