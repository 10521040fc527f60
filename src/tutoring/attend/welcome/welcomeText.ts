import { responseOf } from '../../../core/requests/api.ts';
import { t } from '../../../core/translation/translation.ts';
import { formatLessonStartText } from '../../shared/lessonTimes.ts';
import type { ScheduledLesson } from '../records.ts';

const minuteMs = 60_000;

/** Whole minutes from now until a moment, negative after it. */
export const minutesUntil = (moment: string, now = Date.now()) => Math.trunc((Date.parse(moment) - now) / minuteMs);

/** What is said at the door of a class, by the minutes until its start and its end. */
export function describeClass(lesson: Partial<ScheduledLesson>, now = Date.now()) {
  const { minutes_until_start: untilStart = Number.NaN, start_time = '', end_time, duration } = lesson;
  const untilEnd = end_time ? minutesUntil(end_time, now) : Number.NaN;
  if (untilStart > 10 && duration) return formatLessonStartText(start_time, duration);
  if (untilStart > 0 && untilStart <= 10) return formatLessonStartText(start_time, duration, true);
  if (untilStart <= 0 && untilStart > -10) return t('tutoring.welcome_screen.lesson_started');
  if (untilStart <= -10 && untilEnd > 0) return t('tutoring.welcome_screen.lesson_ongoing');
  if (untilEnd <= 0 && !lesson.lesson_ended) return t('tutoring.welcome_screen.lesson_ending');
  return lesson.description ?? '';
}

/** What is said when the class has not come: the server's own words, if it has any. */
export function describeFailure(error: unknown) {
  const { status = 0, data = error } = responseOf(error) ?? {};
  const { title, description } = (data ?? {}) as { title?: string; description?: string };
  if (title && description && status !== 404 && status !== 500) return { title, description };
  return {
    title: t('tutoring.welcome_screen.error.title'),
    description: t('tutoring.welcome_screen.error.description'),
  };
}
