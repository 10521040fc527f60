import { type ConfigType, dayjs } from './dayjs.ts';
import { formatMinutesSeconds } from './durations.ts';

/** The minutes and seconds of a run as "mm:ss". Whole hours are left out. */
export function formatTimeBetween(end: ConfigType, start: ConfigType): string {
  return formatMinutesSeconds(dayjs(end).diff(start, 'second'));
}
