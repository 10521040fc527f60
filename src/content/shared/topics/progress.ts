import { monthsToHours } from '../../../core/dates/durations.ts';

/** What was practised longer ago than this says so. */
const LAST_PRACTISED_AGE_MONTHS = 3;
const hourMs = 3_600_000;

export const isLongAgo = (practisedAt: string, now = Date.now()) =>
  now - Date.parse(practisedAt) > monthsToHours(LAST_PRACTISED_AGE_MONTHS) * hourMs;
