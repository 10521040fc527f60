/*
 * Checks the words at the door of a class against the English texts. A fixed `now` is passed to
 * describeClass, so the minutes to the end do not depend on the clock.
 */
import { beforeAll, expect, test } from 'vitest';
import { startTexts } from '../../../core/translation/translation.ts';
import en from '../../../texts/enLocale.json';
import { describeClass, describeFailure } from './welcomeText.ts';

beforeAll(() => startTexts({ language: 'en', tables: { en } }));

const now = Date.parse('2026-12-01T12:00:00Z');
const after = (minutes: number) => new Date(now + minutes * 60_000).toISOString();

// The rows stand on the borders: 11 minutes before the start gets another text than 10, and -10
// already counts as in progress. Missing minutes become NaN, which fails each comparison and
// leaves the description. An empty duration skips the first text in the same way.
test.each<[untilStart: number | undefined, untilEnd: number | undefined, text: RegExp, rest?: object]>([
  [11, 61, /^The lessons starts .* takes 50 minutes\.$/],
  [11, 61, /^Bring a pen$/, { duration: '' }],
  [10, 60, /^The class will start at .* 50 minutes\.$/],
  [0, 50, /has just started/],
  [-10, 40, /already in progress/],
  [-60, -10, /being completed or has already ended/],
  [-60, -10, /^Bring a pen$/, { lesson_ended: true }],
  [undefined, undefined, /^Bring a pen$/],
])('with %s minutes to the start and %s to the end: %s', (minutes_until_start, untilEnd, text, rest) => {
  const lesson = {
    minutes_until_start,
    start_time: after(minutes_until_start ?? 0),
    end_time: untilEnd === undefined ? undefined : after(untilEnd),
    duration: '50 minutes',
    description: 'Bring a pen',
    ...rest,
  };
  expect(describeClass(lesson, now)).toMatch(text);
});

test('a failure is told in the words of the server, if it has any', () => {
  const words = { title: 'Full', description: 'Choose another class' };
  expect(describeFailure(words)).toEqual(words);
  // A plain Error brings no title or description, so the general words serve.
  expect(describeFailure(new Error('No answer')).title).toBe('Something technical is going wrong.');
});
