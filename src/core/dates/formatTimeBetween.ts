import { type ConfigType, dayjs } from './dayjs.ts';
import { formatMinutesSeconds } from './durations.ts';

/** The minutes and seconds of a run as "mm:ss". Whole hours are left out. Nothing when one of the times is missing. */
export function formatTimeBetween(end: ConfigType, start: ConfigType): string {
  return end && start ? formatMinutesSeconds(dayjs(end).diff(start, 'second')) : '';
}
