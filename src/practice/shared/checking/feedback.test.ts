/*
 * Pins down how two texts are compared character by character, and what stands in for the typo
 * checker's reply.
 */
import { expect, test } from 'vitest';
import { buildNoTypoResults } from './buildNoTypoResults.ts';
import { underlineDifferences } from './underlineDifferences.ts';

// 'helloo' beside 'hello' is marked only at its sixth character, where the other text has none.
// The accented pair matches because both texts are composed first, and an emoji takes one place,
// not two.
test.each([
  ['hallo', 'hello', 'h<u>a</u>llo'],
  [' helloo', 'hello ', 'hello<u>o</u>'],
  ['a<b', 'a>b', 'a<u>&lt;</u>b'],
  ['<table>&', '<table>&', '&lt;table&gt;&amp;'],
  ['cafe\u0301s', 'caf\u00e9s', 'caf\u00e9s'],
  ['😀 hallo', '😀 hello', '😀 h<u>a</u>llo'],
  ['', 'hello', ''],
  ['hallo', undefined, ''],
])('%j beside %j reads %s', (text, other, marked) => {
  const html = marked.replaceAll('<u>', '<span class="underline">').replaceAll('</u>', '</span>');
  expect(underlineDifferences(text, other)).toBe(html);
});

test('without a typo checker no correct string is a typo', () => {
  const tuples = [
    { input_string: 'hallo', correct_strings: ['hello', 'hi'] },
    { input_string: 'bey', correct_strings: ['bye'] },
  ];
  expect(buildNoTypoResults(tuples)).toEqual([
    { input_string: 'hallo', correct_string: 'hello', typo: false },
    { input_string: 'hallo', correct_string: 'hi', typo: false },
    { input_string: 'bey', correct_string: 'bye', typo: false },
  ]);
});
