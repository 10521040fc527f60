/*
 * Checks which actions a quiz offers to each kind of reader, and which address its page settles
 * on. Both groups lay a few fields over one plain quiz, so a case shows just what sets it apart.
 */
import { expect, test } from 'vitest';
import type { UserQuiz } from '../records.ts';
import { settleQuizAddress } from './quizAddress.ts';
import { getQuizDetailsEmptyState } from './quizState.ts';

/**
 * Shared, owned by someone else, with questions and never played: the plainest playable quiz, and
 * the base of the cases.
 */
const quiz: UserQuiz = {
  id: 3,
  title: 'The Romans?',
  own_quiz: false,
  shared: true,
  questions_count: 4,
  topics: [],
  breadcrumbs: [],
};
/**
 * A past run with none under way, which counts as 100 percent.
 */
const finished = { exercises: [{ id: 8 }] } as Partial<UserQuiz>;
/**
 * A run at 40 percent. Laid over `finished`, it must win, giving 'resumeQuiz' rather than
 * 'restartQuiz'.
 */
const underWay = { exercise_id: 9, quiz_progress_percentage: 40 };

test.each<[string, Partial<UserQuiz>, 'pupil' | 'teacher' | 'teacher on a phone', string?, string?]>([
  ['without questions', { questions_count: 0, shared: false }, 'pupil'],
  ['that is private', { shared: false }, 'teacher', 'goBack'],
  ['of one’s own that is private', { shared: false, own_quiz: true }, 'pupil', 'startQuiz', 'createLiveBattle'],
  ['that is new', {}, 'teacher', 'createLiveBattle', 'startQuiz'],
  ['that is new', {}, 'teacher on a phone', 'startQuiz'],
  ['under way', underWay, 'teacher', 'resumeQuiz', 'createLiveBattle'],
  ['under way after a finished run', { ...finished, ...underWay }, 'pupil', 'resumeQuiz', 'createLiveBattle'],
  ['that is finished', finished, 'pupil', 'restartQuiz', 'createLiveBattle'],
])('a quiz %s', (_name, fields, who, action, extraAction) => {
  // 'teacher on a phone' sets both flags: still a teacher, but in the native app, where no battle
  // is offered.
  const state = getQuizDetailsEmptyState({ ...quiz, ...fields }, who !== 'pupil', who === 'teacher on a phone');
  expect([state.action, state.extraAction]).toEqual([action, extraAction]);
});

test('the address gets the present title, and the results the first run', () => {
  const practised = { ...quiz, ...finished };
  expect(settleQuizAddress({}, practised)).toBe('/quizzes/3/the-romans');
  // An outdated title is corrected first, and the tab and run are dropped with it.
  expect(settleQuizAddress({ quizName: 'old', tab: 'results', exerciseId: '5' }, practised)).toBe(
    '/quizzes/3/the-romans',
  );
  expect(settleQuizAddress({ quizName: 'the-romans', tab: 'results' }, practised)).toBe(
    '/quizzes/3/the-romans/results/8',
  );
  // Without any run there is no result to open, so the address stays.
  expect(settleQuizAddress({ quizName: 'the-romans', tab: 'results' }, quiz)).toBeUndefined();
});
