/*
 * Pins down how a text becomes pairs of words: it is cut into lines, each line into two fields by
 * the separator of its mode, and a pair counts as recognised when both fields are filled.
 */
import { expect, test } from 'vitest';
import { type ImportMode, isRecognised, splitImportColumns, splitImportLines } from './importWords.ts';

// A \r\n counts as one break, so only the doubled \n yields an empty line.
test('lines of all systems are split alike, and nothing else is changed', () => {
  expect(splitImportLines('a\r\nb\n\nc\r d ')).toEqual(['a', 'b', '', 'c', ' d ']);
});

test.each<[ImportMode, line: string, first: string, second: string, isRecognised: boolean]>([
  ['1', 'cat\tkat\tnoun', 'cat', 'kat', true],
  ['1', ' cat\tkat ', ' cat', 'kat ', true],
  ['1', 'cat\t\tkat', 'cat', '', false],
  ['1', 'cat = kat', 'cat = kat', '', false],
  ['1', '\t', '', '', false],
  ['2', 'cat = kat = poes', 'cat', 'kat', true],
  ['2', 'cat=kat', 'cat=kat', '', false],
])('mode %s, %j: %j and %j', (mode, line, first, second, recognised) => {
  const [pair] = splitImportColumns(mode, [line]);
  expect(pair).toEqual({ words: [first, second] });
  expect(pair && isRecognised(pair)).toBe(recognised);
});
