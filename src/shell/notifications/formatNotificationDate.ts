import relativeTime from 'dayjs/plugin/relativeTime.js';
import { dayjs } from '../../core/dates/dayjs.ts';
import type { Translate } from '../../core/translation/keys.ts';

dayjs.extend(relativeTime);

const hourMs = 3_600_000;

/** How long ago a notification came: in words for two days, then by its date. */
export function formatNotificationDate(createdAt: string, t: Translate, now = Date.now()) {
  // The clock of the device can be behind the server's.
  const hours = Math.max(0, now - Date.parse(createdAt)) / hourMs;
  // From 21.5 hours on, dayjs would say "a day ago".
  if (hours < 21.5) return dayjs(now - hours * hourMs).from(now);
  if (hours < 36) return t('general.yesterday');
  if (hours < 60) return t('general.day_before_yesterday');
  return dayjs(createdAt).format('DD MMMM');
}
