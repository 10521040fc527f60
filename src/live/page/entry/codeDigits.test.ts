/*
 * Runs typeDigit on a half-filled code and compares the joined boxes, so empty boxes leave no
 * trace in the expected text.
 */
import { expect, test } from 'vitest';
import { splitCode, typeDigit } from './codeDigits.ts';

const half = splitCode('123');
test.each([
  ['a digit', 3, '4', '1234'],
  ['a letter', 3, 'e', '123'],
  ['two pasted digits', 3, '42', '1234'],
  ['a whole code', 3, '987 654', '987654'],
  ['a digit beside the former one', 1, '27', '173'],
  ['nothing, which deletes', 0, '', '23'],
])('%s', (_what, place, text, code) => {
  expect(typeDigit(half, place, text).join('')).toBe(code);
});
