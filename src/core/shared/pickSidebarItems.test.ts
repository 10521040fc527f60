/*
 * Tells by their ids which subjects get a shortcut, and in what order, with the default count of
 * five.
 */
import { expect, test } from 'vitest';
import { pickSidebarItems } from './pickSidebarItems.ts';

const subjects = (first: number, active: boolean[]) =>
  active.map((isActive, index) => ({ id: first + index, active: isActive }));
/**
 * One of these is active, which must not matter: pickSidebarItems reads that flag in its first
 * list alone.
 */
const others = subjects(20, [true, false, false, false]);

test.each([
  ['all active ones, however many', [true, true, true, true, true, true, true], [1, 2, 3, 4, 5, 6, 7]],
  ['the first five, when too few are active', [false, true, false, false, true, false], [1, 2, 3, 4, 5]],
  ['all, filled up from the others', [false, false, false], [1, 2, 3, 20, 21]],
  ['the others alone', [], [20, 21, 22, 23]],
])('shortcuts to subjects: %s', (_rule, active, expected) => {
  expect(pickSidebarItems(subjects(1, active), others).map(({ id }) => id)).toEqual(expected);
});
