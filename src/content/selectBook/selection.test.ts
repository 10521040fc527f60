/*
 * Checks the pure selection functions on three small books, comparing ids so that both membership
 * and order count.
 */
import { expect, test } from 'vitest';
import { addOwnBooks, getSelected, markSelected, toggleChosen, toggleResult } from './selection.ts';

const [one, two, three] = [1, 2, 3].map((id) => ({ id, name: `Book ${id}` }));
const idsOf = (books: readonly { id: number }[]) => books.map(({ id }) => id);
// Narrows the destructured books from possibly undefined to defined for the tests below.
if (!one || !two || !three) throw new Error('unreachable');

test('the books that the user has already stay chosen, whatever was picked before they arrived', () => {
  const picked = toggleResult(toggleResult([], two), three);
  // Book 2 is both picked and owned. It comes out once, among the owned ones in front, and book 3
  // follows.
  const merged = addOwnBooks(picked, [one, two]);
  expect(idsOf(getSelected(merged))).toEqual([1, 2, 3]);
  expect(idsOf(merged)).toEqual([1, 2, 3]);
});

test('a book taken out in the list of chosen books stays there, unselected, and can be chosen again', () => {
  const chosen = addOwnBooks([], [one, two]);
  const without = toggleChosen(chosen, one);
  expect(idsOf(without)).toEqual([1, 2]);
  expect(idsOf(getSelected(without))).toEqual([2]);
  expect(getSelected(toggleChosen(without, one))).toHaveLength(2);
  // A press in the results removes the unselected entry and appends a new one, so book 1 moves
  // behind book 2. `toggleChosen` would have kept its place.
  expect(idsOf(getSelected(toggleResult(without, one)))).toEqual([2, 1]);
  expect(markSelected([one, two, three], without).map(({ selected = false }) => selected)).toEqual([
    false,
    true,
    false,
  ]);
});
