/*
 * Covers `chooseButtons` for owner and visitor, earned or not, featured or not, and opened from
 * the profile or from elsewhere.
 */
import { expect, test } from 'vitest';
import { chooseButtons } from './chooseButtons.ts';

test('an achievement offers what its viewer can do with it from where it was opened', () => {
  const highlight = { primary: 'highlight_btn' };
  const close = { secondary: 'cancel_btn' };
  const all = { primary: 'see_all_achievements_btn' };
  const earned_at = '2026-03-05';
  // Away from the profile, the way to all achievements moves to second place when the owner can
  // feature this one.
  expect(chooseButtons({ own_achievement: true, earned_at })).toEqual({ ...highlight, secondary: all.primary });
  expect(chooseButtons({ own_achievement: true, highlighted: true, earned_at })).toEqual(all);
  expect(chooseButtons({ earned_at })).toEqual(all);
  expect(chooseButtons({ fromOverview: true, own_achievement: true, earned_at })).toEqual(highlight);
  // Not earned yet, so there is nothing to feature and only closing remains.
  expect(chooseButtons({ fromOverview: true, own_achievement: true })).toEqual(close);
  expect(chooseButtons({ fromOverview: true, own_achievement: true, highlighted: true, earned_at })).toEqual(close);
});
