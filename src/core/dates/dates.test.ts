/*
 * Checks the wording of ages, days and durations at the values where rounding tips over. The texts
 * and the current language are shared by the whole module, so they are loaded before the first
 * test, and a test that switches language has to switch back.
 */
import { beforeAll, expect, test } from 'vitest';
import de from '../../texts/deLocale.json';
import en from '../../texts/enLocale.json';
import { startTexts } from '../translation/translation.ts';
import { formatDay, timeAgo } from './dates.ts';
import { formatDurationMinutes, formatMinutesSeconds } from './durations.ts';

beforeAll(() => startTexts({ language: 'en', tables: { en: en } }));

const minute = 60;
const hour = 60 * minute;
const day = 24 * hour;
// Larger units are tried first and half a unit rounds up: 15.3 days is 0.503 of a month, so it
// reads as one month and not as two weeks. 182 days is 0.498 of a year and stays at six months. A
// moment in the future never reaches a count of 1 and ends as "Just now".
test.each([
  [-5 * day, 'Just now'],
  [89, 'Just now'],
  [91, '2 minutes ago'],
  [29 * minute, '29 minutes ago'],
  [30 * minute, '1 hour ago'],
  [11 * hour, '11 hours ago'],
  [12 * hour, '1 day ago'],
  [3 * day, '3 days ago'],
  [3.5 * day, '1 week ago'],
  [15.3 * day, '1 month ago'],
  [182 * day, '6 months ago'],
  [183 * day, '1 year ago'],
  [3 * 366 * day, '3 years ago'],
])('%d seconds ago', (seconds, text) => {
  const now = Date.parse('2026-03-01T12:00:00Z');
  expect(timeAgo(now - seconds * 1000, now)).toBe(text);
});

test('each language has its own order, dots and plurals', async () => {
  // Noon in UTC keeps the date at 30 December in most time zones, since days are formatted in the
  // zone of the device.
  const now = Date.parse('2026-12-30T12:00:00Z');
  expect(formatDay(now, 'row')).toBe('Wed 30 December');
  await startTexts({ language: 'de', tables: { de } });
  expect(timeAgo(now - 11 * hour * 1000, now)).toBe('vor 11 Stunden');
  expect(timeAgo(now - 2 * day * 1000, now)).toBe('vor 2 Tagen');
  expect([formatDay(now, 'year'), formatDay('no date', 'year')]).toEqual(['30. Dezember 2026', '']);
  // Later tests in this file expect English again.
  await startTexts({ language: 'en', tables: { en } });
});

// 3725.9 is floored to 3725, which is 62 minutes and 5 seconds; the minutes modulo 60 leave
// "02:05".
test.each([
  [59, '00:59'],
  [3600, '00:00'],
  [3661, '01:01'],
  [3725.9, '02:05'],
  [null, '00:00'],
])('%j seconds as a clock', (seconds, text) => expect(formatMinutesSeconds(seconds)).toBe(text));

test.each([
  [120, '±2 min'],
  [121, '±3 min'],
])('%d seconds as an estimate', (seconds, text) => expect(formatDurationMinutes(seconds)).toBe(text));
