/*
 * Checks the three hints made from an answer: its letters mixed, its vowels masked, and its first
 * letters followed by dots.
 */
import { expect, test } from 'vitest';
import { buildFirstLetterHint, buildPuzzleHint, maskVowels } from './hints.ts';

// Each row has one possible outcome, so the real random source can stay: 'ab' can only become
// 'ba', because a draw that equals the answer is repeated.
test.each([
  ['', ''],
  ['a', 'a'],
  ['aaa', 'aaa'],
  ['ab', 'ba'],
  ['e\u0301\u00e9', 'éé'],
])('the puzzle of %j is %j', (answer, hint) => expect(buildPuzzleHint(answer)).toBe(hint));

// The order is random here, so both sides are sorted before they are compared.
test('a puzzle has the letters of the answer, in another order', () => {
  const hint = buildPuzzleHint('to be 😀');
  expect(hint).not.toBe('to be 😀');
  expect([...hint].sort()).toEqual([...'to be 😀'].sort());
});

test.each([
  ['Banana', 'B.n.n.'],
  ['ÉCOLE', 'ÉCOLE'],
  ['cafe\u0301', 'c.f\u00e9'],
  [undefined, undefined],
])('%j without vowels is %j', (answer, hint) => expect(maskVowels(answer)).toBe(hint));

test.each([
  ['  to be ', 't. b. '],
  ['de kat', 'd. k.. '],
  ['e\u0301t\u00e9 😀!', 'é.. 😀. '],
])('the first letters of %j are %j', (answer, hint) => expect(buildFirstLetterHint(answer)).toBe(hint));
