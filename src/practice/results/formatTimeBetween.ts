import { type ConfigType, dayjs } from '../../core/dayjs.ts';

/** The minutes and seconds of a run as "mm:ss". Whole hours are left out. */
export function formatTimeBetween(end: ConfigType, start: ConfigType): string {
  const seconds = dayjs(end).diff(start, 'second');
  return [Math.floor(seconds / 60) % 60, seconds % 60].map((part) => String(part).padStart(2, '0')).join(':');
}
