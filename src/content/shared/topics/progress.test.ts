/*
 * Checks both sides of the limit in `isLongAgo` against a fixed clock: 2191 hours are recent, 2192
 * are not.
 */
import { expect, test } from 'vitest';
import { isLongAgo } from './progress.ts';

test('practice of more than three months ago tells its age', () => {
  const now = Date.parse('2026-12-01T12:00:00Z');
  const hoursAgo = (hours: number) => new Date(now - hours * 3_600_000).toISOString();
  expect([2191, 2192].map((hours) => isLongAgo(hoursAgo(hours), now))).toEqual([false, true]);
});
