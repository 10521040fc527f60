import { monthsToHours } from '../../../core/dates/durations.ts';

/** The share of right answers from which a topic counts as mastered. */
export const PASS_PERCENTAGE = 55;
export const isSuccessful = (percentage: number) => percentage >= PASS_PERCENTAGE;

/** What was practised longer ago than this says so. */
const LAST_PRACTISED_AGE_MONTHS = 3;
const hourMs = 3_600_000;

export const isLongAgo = (practisedAt: string, now = Date.now()) =>
  now - Date.parse(practisedAt) > monthsToHours(LAST_PRACTISED_AGE_MONTHS) * hourMs;
