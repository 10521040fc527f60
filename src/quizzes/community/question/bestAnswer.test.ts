/*
 * Checks how findBestAnswer chooses: nothing from an empty list, the earlier of two equally liked
 * answers, and marked answers before the others.
 */
import { expect, test } from 'vitest';
import type { QnaAnswer } from '../../records.ts';
import { findBestAnswer } from './bestAnswer.ts';

/**
 * All share one id, since the choice does not depend on it.
 */
const answer = (body: string, qna_votes_count: number, correct = false) =>
  ({ id: 1, body, qna_votes_count, correct }) as QnaAnswer;

test.each<[string, QnaAnswer[], string | undefined]>([
  ['nothing', [], undefined],
  ['the most liked', [answer('a', 3), answer('b', 7), answer('c', 7)], 'b'],
  ['a marked one before more likes', [answer('a', 3, true), answer('b', 20), answer('c', 7, true)], 'c'],
])('search engines read %s', (_rule, answers, expected) => expect(findBestAnswer(answers)).toBe(expected));
