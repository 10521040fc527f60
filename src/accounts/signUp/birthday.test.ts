/*
 * Checks both conversions of an entered date, to an age and to the server's text, including
 * incomplete and impossible dates.
 */
import { expect, test } from 'vitest';
import { formatBirthday, getAgeInYears } from './birthday.ts';

const month = (value: string) => ({ value, title: '' });
/**
 * Months count from 0, so this is 15 June. A fixed moment keeps the expected ages stable.
 */
const now = new Date(2026, 5, 15).getTime();

test.each([
  ['on the thirteenth birthday', { day: '15', month: month('06'), year: '2013' }, 13],
  ['a month before it', { day: '15', month: month('07'), year: '2013' }, 12.92],
  ['before the year is complete', { day: '15', month: month('06'), year: '13' }, undefined],
  ['without a month', { day: '15', month: '' as const, year: '2013' }, undefined],
  ['on a day that the month lacks', { day: '31', month: month('04'), year: '2013' }, undefined],
])('tells the age %s', (_title, date, age) => {
  // Years have an average length: 4748 days give 12.9996, hence the rounding.
  const years = getAgeInYears(date, now);
  expect(years && Math.round(years * 100) / 100).toBe(age);
});

test('writes a birthday as the server reads it', () => {
  expect(formatBirthday({ day: '5', month: month('06'), year: '2013' })).toBe('2013-06-05');
  expect(formatBirthday({})).toBeUndefined();
});
