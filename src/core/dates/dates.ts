import { currentLanguage, t } from '../translation/translation.ts';
import { type ConfigType, dayjs } from './dayjs.ts';

/* Each language has its own order, dots and commas. */

const day = 'numeric';
const dayForms = {
  /** "3 Mar", where there is little room. */
  short: { day, month: 'short' },
  /** "Tue 3 March", in rows. */
  row: { weekday: 'short', day, month: 'long' },
  /** "Tuesday 3 March" */
  weekday: { weekday: 'long', day, month: 'long' },
  /** "3 March" */
  month: { day, month: 'long' },
  /** "3 March 2026" */
  year: { day, month: 'long', year: 'numeric' },
} as const;

/** The day of a moment where the device is; nothing for what is no date. */
export function formatDay(date: ConfigType, form: keyof typeof dayForms) {
  const moment = dayjs(date);
  return moment.isValid() ? new Intl.DateTimeFormat(getLocale(), dayForms[form]).format(moment.toDate()) : '';
}

/** "03-03-2026", for the record of a visit. */
export const formatDate = (date: ConfigType) => dayjs(date).format('DD-MM-YYYY');
export const formatTime = (date: ConfigType) => dayjs(date).format('HH:mm');

/** The current time in UTC, as the servers write it. */
export const getCurrentIsoTime = () => new Date().toISOString();

const minuteMs = 60_000;
const hourMs = 60 * minuteMs;
const dayMs = 24 * hourMs;
const ages = [
  ['year', 365.25 * dayMs],
  ['month', 30.4375 * dayMs],
  ['week', 7 * dayMs],
  ['day', dayMs],
  ['hour', hourMs],
] as const;

/** How long ago a moment was, in its largest unit. Half a unit counts as one. */
export function timeAgo(date: ConfigType, now = Date.now()) {
  const passedMs = now - dayjs(date).valueOf();
  const words = new Intl.RelativeTimeFormat(getLocale());
  for (const [unit, unitMs] of ages) {
    const count = Math.round(passedMs / unitMs);
    if (count >= 1) return words.format(-count, unit);
  }
  const minutes = Math.round(passedMs / minuteMs);
  return minutes > 1 ? words.format(-minutes, 'minute') : t('general.just_now');
}

/** English without a country would be that of America. */
function getLocale() {
  const language = currentLanguage() ?? 'en';
  return language === 'en' ? 'en-GB' : language;
}
