import { describe, expect, test } from 'vitest';
import { findFault } from './contract.ts';

const say = ([call, body]: readonly [call: string, body: unknown, ...rest: unknown[]]) => {
  const [method = '', path = ''] = call.split(' ');
  return findFault(method, path, body);
};

const names = { first_name: 'Mia', last_name: 'Berg' };
const answered = { exercise_id: 1, question_id: 2, answer_id: 2, is_skipped: false };
const lessonRequest = { chapter_id: null, tutoring_lesson_id: null, test_date: null };
const blank = ['a…', 'apple', { case_sensitive: false }, { answer_id: 3 }];

describe('is taken', () => {
  test.each([
    [
      'PUT users/7',
      { user: { ...names, is_teacher: false, parent_email: 'p@home.test' }, marketing_email_preference: true },
    ],
    [
      'POST exercises/1/exercise_answers',
      { exercise_answer: { ...answered, time_estimate_in_seconds: null, answer_texts: ['one'] } },
    ],
    [
      'POST exercises/1/personalized_question',
      { interests: 'cats', question: ['I eat an ', blank], answer: 'apple', question_id: 2 },
    ],
    ['POST questions/2/explanation/additional', { previous_explanations: ['Like this.'] }],
    [
      'POST tutoring/lesson_requests',
      {
        lesson_request: {
          ...lessonRequest,
          requested_available_lesson_slots: [{ starts_at: 1, ends_at: 2, tutor: 3 }],
        },
      },
    ],
    [
      'POST tutoring/scheduled_lesson_users',
      { scheduled_lesson_user: { scheduled_lesson_id: 1, pelmora_user_id: '7' } },
    ],
  ] as const)('%s %j', (...sent) => expect(say(sent)).toBeUndefined());
});
