/*
 * Checks `applyMask` with bare, already formed, unfitting and short text.
 */
import { expect, test } from 'vitest';
import { applyMask } from './mask.ts';

test.each([
  ['31122026', '11-11-1111', '31-12-2026'],
  ['31-12-2026', '11-11-1111', '31-12-2026'],
  ['31x1', '11-11-1111', '31-1'],
  ['31', '11-11-1111', '31'],
  ['1234ab', '1111 aa', '1234 ab'],
  ['', '1111 aa', ''],
])('%j in the form %j is %j', (text, mask, result) => {
  expect(applyMask(text, mask)).toBe(result);
});

// The mask ends after two places, so the 3 is left out.
test('a caller can name characters of its own', () => {
  expect(applyMask('5F3', 'hh', { h: { validate: (character) => /[0-9a-f]/i.test(character) } })).toBe('5F');
});
