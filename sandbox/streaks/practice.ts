import type { ExerciseStreak } from '../../src/practice/records.ts';
import type { Account, World } from '../server/world.ts';
import { stateOf } from '../server/world.ts';

/** Thursday, always: what is missing for a freeze depends on nothing else. */
export const currentWeekday = 3;
/** On so many days of a week one practises for a freeze. */
export const daysForFreeze = 3;

const weeksOf = stateOf(() => new Map<number, number[]>());

/** Sem has not practised today yet, and newcomers never; all others have. */
export function weekOf(world: World, { id, streak }: Account) {
  const weeks = weeksOf(world);
  const isNew = !streak?.count;
  if (!weeks.has(id))
    weeks.set(id, isNew ? Array(7).fill(0) : id === 2 ? [1, 0, 1, 0, 0, 0, 0] : [1, 0, 0, 1, 0, 0, 0]);
  return weeks.get(id) as number[];
}

/** What a finished exercise does for the streak: something on the first one of the day. */
export function recordPractice(world: World, account: Account): ExerciseStreak | undefined {
  const week = weekOf(world, account);
  if (account.is_teacher || week[currentWeekday]) return;
  week[currentWeekday] = 1;
  const { count = 0, is_active } = account.streak ?? {};
  const streak_count = count + 1;
  if (!is_active) account.streak = { count: streak_count, is_active: true };
  return {
    streak_data: is_active ? undefined : { streak_count, has_started_streak: streak_count === 1 },
    freeze_data: {
      weekdays_played: [...week],
      has_earned_freeze: week.filter(Boolean).length === daysForFreeze,
      current_weekday: currentWeekday,
    },
  };
}
