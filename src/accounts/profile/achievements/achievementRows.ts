/*
 * Cuts achievements into rows of a given length and tells whether a row holds any progress.
 */
import type { Achievement } from '../../../streaks/achievements/records.ts';

/**
 * Seven achievements with a length of 3 give rows of 3, 3 and 1; an empty array gives no rows.
 */
export const cutIntoRows = (achievements: readonly Achievement[], length: number) =>
  Array.from({ length: Math.ceil(achievements.length / length) }, (_, row) =>
    achievements.slice(row * length, (row + 1) * length),
  );

/**
 * One earned achievement or one progress above 0 is enough for the whole row.
 */
export const isRowStarted = (row: readonly Achievement[]) =>
  row.some(({ earned_at, progress_percentage }) => Boolean(earned_at || progress_percentage));
