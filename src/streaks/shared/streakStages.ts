import type { ExerciseStreak } from '../../practice/records.ts';

/** How large the flame is: it grows after 5 and after 9 weeks. */
export const getFlameStage = (weeks = 0) => (weeks > 9 ? 3 : weeks > 5 ? 2 : 1);

const countDaysPlayed = ({ weekdays_played = [] }: Partial<NonNullable<ExerciseStreak['freeze_data']>>) =>
  weekdays_played.filter(Boolean).length;

/** Which text the freeze has: there is something to say after one day and after two, and once the freeze is there. */
export function getFreezeContext(freeze: Partial<NonNullable<ExerciseStreak['freeze_data']>>) {
  if (freeze.has_earned_freeze) return 'done';
  return ([undefined, '1', '2'] as const)[countDaysPlayed(freeze)];
}

/** How far the ice has melted: three days of practice in a week earn a freeze. */
export function getFreezeStage(freeze: Partial<NonNullable<ExerciseStreak['freeze_data']>>) {
  const days = countDaysPlayed(freeze);
  return freeze.has_earned_freeze ? 3 : Math.min(Math.max(days, 1), 3);
}
