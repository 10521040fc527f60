import { formatDay, formatTime } from '../../core/dates/dates.ts';
import { type ConfigType, dayjs } from '../../core/dates/dayjs.ts';
import { reportFailure } from '../../core/failures/errorReporting.ts';
import { t } from '../../core/translation/translation.ts';

/* The servers tell times in UTC. They show in the time zone of the device, as it is on the day of the class. */

const minuteMs = 60_000;
const hourMs = 60 * minuteMs;
const dayMs = 24 * hourMs;

/** A short start: "Today · 15:00", "Friday 19 December · 15:00". */
export function formatLessonDateTime(start: ConfigType) {
  const day = findRelativeDay(start) ?? formatDay(start, 'weekday');
  return `${capitalize(day)} · ${formatTime(start)}`;
}

/** Says when a class begins: in some days, or with `isStarting` in some minutes. */
export function formatLessonStartText(start: string, duration: string | undefined, isStarting = false) {
  return t('tutoring.welcome_screen.lesson', {
    context: isStarting ? 'starting' : 'at',
    date: findRelativeDay(start) ?? formatDay(start, 'weekday'),
    time: formatTime(start),
    duration,
  });
}

/** A time that a pupil can choose: its day, and from when to when. */
export function formatLessonTimeSlot({ starts_at, ends_at }: { starts_at?: ConfigType; ends_at?: ConfigType }) {
  if (!starts_at || !ends_at) return { text: '', subText: '' };
  return {
    text: capitalize(formatDay(starts_at, 'weekday')),
    subText: ` · ${formatTime(starts_at)} - ${formatTime(ends_at)}`,
  };
}

/** The days, hours and minutes that are left until a class; all 0 once it has begun. */
export function countdownToTargetDate({ date, time }: { date?: string; time?: string }, now = Date.now()) {
  const start = readLessonStart(date, time);
  if (!start) reportFailure(new Error('Invalid date in countdownToTargetDate()'));
  const restMs = Math.max(0, (start?.getTime() ?? 0) - now);
  return {
    days: Math.floor(restMs / dayMs),
    hours: Math.floor((restMs % dayMs) / hourMs),
    minutes: Math.floor((restMs % hourMs) / minuteMs),
  };
}

/** The moment of a class out of its day, "DD-MM-YYYY", and its clock time, "HH:mm", both in UTC. */
export function readLessonStart(date = '', time = '') {
  const written = `${date.split('-').reverse().join('-')}T${time}`;
  const start = new Date(`${written}Z`);
  // Of 31 February, `Date` makes a day in March.
  const isWhole = !Number.isNaN(start.getTime()) && start.toISOString().startsWith(`${written}:00`);
  return isWhole && /^\d\d-/.test(date) ? start : undefined;
}

function findRelativeDay(start: ConfigType) {
  const day = dayjs(start);
  if (day.isSame(dayjs(), 'day')) return t('tutoring.lesson_details.scheduled_lessons.relative_dates.today');
  if (day.isSame(dayjs().add(1, 'day'), 'day'))
    return t('tutoring.lesson_details.scheduled_lessons.relative_dates.tomorrow');
}

const capitalize = (text: string) => text.charAt(0).toUpperCase() + text.slice(1);
