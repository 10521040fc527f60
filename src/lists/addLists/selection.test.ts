/*
 * Checks the pure selection helpers: ticking, mapping for submission, and leaving out what cannot
 * be added.
 */
import { expect, test } from 'vitest';
import type { SelectedItem } from './records.ts';
import { keepTicked, leaveOutAdded, mapSelectedItems, tick } from './selection.ts';

/**
 * Has no type and counts as a list, so it shares only its id with the quiz below.
 */
const list = { id: 7, title: 'Verbs' };
const quiz = { id: 7, type: 'user_quiz', book_id: 3 };

test('list 7 and quiz 7 are ticked apart, and an unticked item stays listed', () => {
  // The fourth step ticks the first entry again, because a list with an explicit type has the same
  // key as one without. Five steps thus leave two entries, the list ticked and the quiz unticked.
  let selection: SelectedItem[] = [];
  for (const [item, isTicked] of [
    [list, true],
    [quiz, true],
    [list, false],
    [{ ...list, type: 'list' }, true],
    [quiz, false],
  ] as const)
    selection = tick(selection, item, isTicked);
  expect(selection.map(({ checked }) => checked)).toEqual([true, false]);
  expect(keepTicked(selection)).toHaveLength(1);
});

test('folders and groups go back as numbers, items as references with their book', () => {
  const selection = [list, quiz].reduce<SelectedItem[]>((held, item) => tick(held, item, true), []);
  expect(mapSelectedItems(selection, 'folders')).toEqual([7, 7]);
  expect(mapSelectedItems(selection, 'addPractiseableItems')).toEqual([
    { type: 'list', id: 7 },
    { type: 'user_quiz', id: 7, book_id: 3 },
  ]);
});

test('drafts and what is there already are not offered', () => {
  // List 7 matches the parent entry and item 8 is a draft, so only the quiz remains, despite its
  // id of 7.
  const offered = leaveOutAdded([list, quiz, { id: 8, status: 'draft' }], [{ id: 7, type: 'list' }]);
  expect(offered).toEqual([quiz]);
});
