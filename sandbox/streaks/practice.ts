import type { ExerciseStreak } from '../../src/practice/records.ts';
import type { Account, World } from '../server/world.ts';
import { stateOf } from '../server/world.ts';

/** Thursday, always: what is missing for a freeze depends on nothing else. */
export const currentWeekday = 3;

const weeksOf = stateOf(() => new Map<number, number[]>());

/** Sem has not practised today yet; all others have. */
export function weekOf(world: World, userId: number) {
  const weeks = weeksOf(world);
  if (!weeks.has(userId)) weeks.set(userId, userId === 2 ? [1, 0, 1, 0, 0, 0, 0] : [1, 0, 0, 1, 0, 0, 0]);
  return weeks.get(userId) as number[];
}

/** What a finished exercise does for the streak: something on the first one of the day. */
export function recordPractice(world: World, { id, streak }: Account): ExerciseStreak | undefined {
  const week = weekOf(world, id);
  if (!streak || week[currentWeekday]) return;
  week[currentWeekday] = 1;
  const isNewWeek = !streak.is_active;
  if (isNewWeek) Object.assign(streak, { count: (streak.count ?? 0) + 1, is_active: true });
  return {
    streak_data: isNewWeek ? { streak_count: streak.count ?? 1, has_started_streak: streak.count === 1 } : undefined,
    freeze_data: {
      weekdays_played: [...week],
      has_earned_freeze: week.filter(Boolean).length === 3,
      current_weekday: currentWeekday,
    },
  };
}
