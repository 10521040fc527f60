/*
 * Checks the stages and texts on both sides of their thresholds.
 */
import { expect, test } from 'vitest';
import { getFlameStage, getFreezeContext, getFreezeStage } from './streakStages.ts';

/**
 * Marks the first days of the week as played: days(2) gives [1, 1, 0, 0, 0, 0, 0].
 */
const days = (count: number) => ({ weekdays_played: Array.from({ length: 7 }, (_, day) => Number(day < count)) });

test('the flame grows with the weeks, the ice melts with the days', () => {
  expect([undefined, 1, 5, 6, 9, 10].map(getFlameStage)).toEqual([1, 1, 1, 2, 2, 3]);
  expect([0, 1, 2, 3, 5].map((count) => getFreezeStage(days(count)))).toEqual([1, 1, 2, 3, 3]);
  // One day alone would give stage 1, so the 3 can only come from the earned freeze.
  expect(getFreezeStage({ ...days(1), has_earned_freeze: true })).toBe(3);
});

test('of a freeze that is there already, nothing is said on the fourth day', () => {
  expect([0, 1, 2, 3, 4].map((count) => getFreezeContext(days(count)))).toEqual([
    undefined,
    '1',
    '2',
    undefined,
    undefined,
  ]);
  expect(getFreezeContext({ ...days(3), has_earned_freeze: true })).toBe('done');
});
