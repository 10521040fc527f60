import relativeTime from 'dayjs/plugin/relativeTime.js';
import { formatDay } from '../../core/dates/dates.ts';
import { dayjs } from '../../core/dates/dayjs.ts';
import type { Translate } from '../../core/translation/keys.ts';
import { currentLanguage } from '../../core/translation/translation.ts';

dayjs.extend(relativeTime);

const hourMs = 3_600_000;

/** How long ago a notification came: in words for two days of the calendar, then by its date. */
export function formatNotificationDate(createdAt: string, t: Translate, now = Date.now()) {
  // The clock of the device can be behind the server's.
  const hours = Math.max(0, now - Date.parse(createdAt)) / hourMs;
  // From 21.5 hours on, that would say "a day ago".
  if (hours < 21.5) return dayjs(now - hours * hourMs).from(now);
  const today = dayjs(now).startOf('day');
  const day = dayjs(createdAt).startOf('day');
  const days = today.diff(day, 'day');
  const language = currentLanguage() ?? 'en';
  if (days === 0) return new Intl.RelativeTimeFormat(language).format(-Math.floor(hours), 'hour');
  if (days > 2) return formatDay(createdAt, 'month');
  // Dutch has one word for each of the two days.
  if (!language.startsWith('nl')) return day.from(today);
  return t(days === 1 ? 'general.yesterday' : 'general.day_before_yesterday');
}
