/*
 * Checks the lesson time functions against a fixed clock, a fixed time zone and the real English
 * texts. The dates lie on both sides of a clock change, so a start must be shown with the offset
 * of its own day and not with that of today.
 */
import { afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { startTexts } from '../../core/translation/translation.ts';
import en from '../../texts/enLocale.json';
import {
  countdownToTargetDate,
  formatLessonDateTime,
  formatLessonStartText,
  formatLessonTimeSlot,
  readLessonStart,
} from './lessonTimes.ts';

beforeAll(() => startTexts({ language: 'en', tables: { en } }));
// Summer time ends on Sunday 25 October 2026.
const now = new Date('2026-10-23T12:00:20Z');
beforeEach(() => {
  // Expected times depend on the zone: Amsterdam is two hours ahead of UTC on 23 October and one
  // hour ahead on the 26th, so 13:00Z and 14:00Z both read 15:00.
  vi.stubEnv('TZ', 'Europe/Amsterdam');
  vi.useFakeTimers({ now });
});
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllEnvs();
});

test.each([
  ['2026-10-23T13:00:00.000Z', 'Today · 15:00', 'today'],
  ['2026-10-23T22:30:00.000Z', 'Tomorrow · 00:30', 'tomorrow'],
  ['2026-10-26T14:00:00.000Z', 'Monday 26 October · 15:00', 'Monday 26 October'],
])('%s is told in the time of its own day: %s', (start, label, day) => {
  expect(formatLessonDateTime(start)).toBe(label);
  // The last five characters of the label are its clock time, such as "15:00".
  const time = label.slice(-5);
  expect(formatLessonStartText(start, '50 minutes')).toBe(`The lessons starts ${day} at ${time} and takes 50 minutes.`);
  expect(formatLessonStartText(start, '50 minutes', true)).toBe(
    `The class will start at ${time} and will last 50 minutes.`,
  );
});

// Parts are rounded down: from 12:00:20 to 14:04 the next day is 1 day, 2 hours, 3 minutes and 40
// seconds, which gives 3 minutes. Past, malformed, impossible and incomplete dates all give zeros.
test.each([
  ['24-10-2026', '14:04', { days: 1, hours: 2, minutes: 3 }],
  ['26-10-2026', '12:01', { days: 3, hours: 0, minutes: 0 }],
  ['22-10-2026', '14:00', { days: 0, hours: 0, minutes: 0 }],
  ['2026-10-24', '14:00', { days: 0, hours: 0, minutes: 0 }],
  ['31-02-2027', '14:00', { days: 0, hours: 0, minutes: 0 }],
  ['24-10-2026', undefined, { days: 0, hours: 0, minutes: 0 }],
])('until %s %s (UTC) there are %o left', (date, time, left) => {
  expect(countdownToTargetDate({ date, time })).toEqual(left);
});

test('the day of a class can be another one where the pupil is', () => {
  expect(formatLessonDateTime(readLessonStart('25-10-2026', '23:30'))).toBe('Monday 26 October · 00:30');
});

test('a time to choose needs both its ends', () => {
  const starts_at = '2026-03-03T15:05:00Z';
  expect(formatLessonTimeSlot({ starts_at, ends_at: '2026-03-03T16:00:00Z' })).toEqual({
    text: 'Tuesday 3 March',
    subText: ' · 16:05 - 17:00',
  });
  expect(formatLessonTimeSlot({ starts_at })).toEqual({ text: '', subText: '' });
});
