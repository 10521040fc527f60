/*
 * Checks the order and length of the sections in the overview, and that a change to one group or
 * book is applied to that result alone. One helper builds the sections, with results that carry
 * little more than an id.
 */
import { expect, test } from 'vitest';
import type { SearchResultSection } from './records.ts';
import { applyGroupResultChange, markBookAddedInSections, orderOverviewSections } from './sections.ts';

const section = (search_type: string, count = 4, display_type = search_type) =>
  ({
    name: search_type,
    search_type,
    display_type,
    total_count: count,
    results: Array.from({ length: count }, (_, index) => ({ id: index + 1, status: 'is_group_owner' })),
  }) as unknown as SearchResultSection;

// In the first case methods go before lists, topics before methods, and then books remove the
// methods and go to the front: books, topics, lists. Books and methods are cut from 4 results to
// 3.
test.each([
  ['user_lists publisher_methods topics books', 'books:3 topics:4 user_lists:4'],
  ['books publisher_methods', 'books:3'],
  ['user_lists publisher_methods', 'publisher_methods:3 user_lists:4'],
  ['publisher_methods topics', 'topics:4 publisher_methods:3'],
  ['books user_lists topics', 'books:3 user_lists:4 topics:4'],
])('of %s the overview shows %s', (found, shown) => {
  // The empty groups section is in no expected order, so each case also checks that it is dropped.
  const sections = [...found.split(' ').map((type) => section(type)), section('groups', 0)];
  const ordered = orderOverviewSections(sections);
  expect(ordered.map(({ search_type, results }) => `${search_type}:${results.length}`).join(' ')).toBe(shown);
});

test('what the user does with a group or a book changes that result alone', () => {
  // Ids 1 and 2 occur in every section, so a change matched by id alone would show up in the wrong
  // one.
  const found = [section('groups', 2), section('books', 2), section('topics', 2)];
  const statusOf = (sections: SearchResultSection[]) =>
    sections[0]?.results.map((group) => ('status' in group ? group.status : undefined));
  expect(statusOf(applyGroupResultChange(found, 'leave', 2))).toEqual(['is_group_owner', null]);
  expect(statusOf(applyGroupResultChange(found, 'request_to_join', 1))).toEqual([
    'requested_to_join',
    'is_group_owner',
  ]);
  expect(applyGroupResultChange(found, 'delete', 1).map(({ results }) => results.length)).toEqual([1, 2, 2]);

  const [groups, books, topics] = markBookAddedInSections(found, 2, true);
  expect(books?.results).toMatchObject([{ id: 1 }, { id: 2, book_added: true }]);
  expect([groups, topics]).toEqual([found[0], found[2]]);
});
