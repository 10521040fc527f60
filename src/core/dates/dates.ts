import { t } from '../translation/translation.ts';
import { type ConfigType, dayjs } from './dayjs.ts';

/* Months and weekdays are named in the language of the interface. */

export const formatDate = (date: ConfigType) => dayjs(date).format('DD-MM-YYYY');
export const formatTime = (date: ConfigType) => dayjs(date).format('HH:mm');

/** The current time in UTC, as the servers write it. */
export const getCurrentIsoTime = () => new Date().toISOString();

const minuteMs = 60_000;
const hourMs = 60 * minuteMs;
const dayMs = 24 * hourMs;
const ages = [
  ['general.year', 365.25 * dayMs],
  ['general.month', 30.4375 * dayMs],
  ['general.week', 7 * dayMs],
  ['general.day', dayMs],
  ['general.hour', hourMs],
] as const;

/** How long ago a moment was, in its largest unit. Half a unit counts as one. */
export function timeAgo(date: ConfigType, now = Date.now()) {
  const passedMs = now - dayjs(date).valueOf();
  for (const [unit, unitMs] of ages) {
    const count = Math.round(passedMs / unitMs);
    if (count >= 1) return `${count} ${t(unit, { count })} ${t('general.past')}`;
  }
  const minutes = Math.round(passedMs / minuteMs);
  return minutes > 1 ? `${minutes} ${t('general.minutes')} ${t('general.past')}` : t('general.just_now');
}
