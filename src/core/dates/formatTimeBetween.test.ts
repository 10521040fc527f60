/*
 * Whole hours, even whole days, drop out: 12:59:59+01:00 is 11:59:59 in UTC, and only 59:59
 * remains.
 */
import { expect, test } from 'vitest';
import { formatTimeBetween } from './formatTimeBetween.ts';

test.each([
  ['2026-03-01T10:00:09.900Z', '00:09'],
  ['2026-03-01T10:12:00Z', '12:00'],
  ['2026-03-01T11:02:05Z', '02:05'],
  ['2026-03-03T12:59:59+01:00', '59:59'],
  [null, ''],
])('a run from 10:00 until %j took %j', (end, text) => {
  expect(formatTimeBetween(end, '2026-03-01T10:00:00Z')).toBe(text);
});
