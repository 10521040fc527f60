/*
 * Checks when a chat token counts as stale and how its context is written into the request path.
 */
import { expect, test } from 'vitest';
import { describeContext, isStale } from './token.ts';

/**
 * Month 4 is May. The hours are local, as in isStale, so the time zone of the machine does not
 * matter.
 */
const on = (day: number, hour: number) => new Date(2026, 4, day, hour);

test.each([
  ['of this morning', on(12, 4), on(12, 23), false],
  ['of last night', on(12, 3), on(12, 5), true],
  ['of yesterday', on(11, 23), on(12, 9), true],
  ['of an hour ago, at two in the night', on(12, 1), on(12, 2), true],
])('a token %s', (_case, obtainedAt, now, expected) => expect(isStale(obtainedAt.toISOString(), now)).toBe(expected));

// Null becomes an empty value and false stays, while the undefined exerciseId is left out.
test('the context of a token names what is known, in its order', () => {
  expect(describeContext({ bookId: 4, topicId: 7, streamId: null, tutorAvailable: false, subject: 'Één vak' })).toBe(
    'service=ai_tutor&subject=%C3%89%C3%A9n+vak&tutor_available=false&topic_id=7&stream_id=&book_id=4',
  );
});
