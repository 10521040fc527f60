/*
 * Checks the opening hours at their edges and the department that is chosen by default.
 */
import { expect, test } from 'vitest';
import { getDefaultDepartment, isTutorChatOpen } from './hours.ts';

// Amsterdam is one hour ahead of UTC in January and two in July, so 15:00 there is 14:00Z or
// 13:00Z.
test.each([
  ['2026-01-15T13:59:59Z', false],
  ['2026-01-15T14:00:00Z', true],
  ['2026-01-15T20:59:59Z', true],
  ['2026-01-15T21:00:00Z', false],
  ['2026-07-15T13:00:00Z', true],
  ['2026-07-15T20:00:00Z', false],
  ['2026-07-15T22:30:00Z', false],
])('at %s human tutors are there: %j', (time, isOpen) => expect(isTutorChatOpen(new Date(time))).toBe(isOpen));

// Biologie is returned although the list does not hold it.
test.each([
  ['online', true, 'Wiskunde'],
  ['offline', true, 'Biologie'],
  ['online', false, 'Biologie'],
] as const)('with mathematics %s, open %j, the first choice is %s', (status, isOpen, expected) => {
  expect(getDefaultDepartment([{ id: 1, name: 'Wiskunde', status }], isOpen)).toBe(expected);
});
