/*
 * Checks which texts are decoded anew and which stay, and how a new entry joins the list of
 * suggestions.
 */
import { expect, test } from 'vitest';
import { mergeWordSuggestions, repairMisdecodedUtf8 } from './wordSuggestions.ts';

test.each([
  ['KÃ¤se', 'Käse'],
  ['GrÃ¶Ã\u009fe', 'Größe'],
  ['Käse', 'Käse'],
  // Correct, although they contain a suspicious character.
  ['NÃO', 'NÃO'],
  ['¼ liter', '¼ liter'],
  ['Ã¤ 水', 'Ã¤ 水'],
])('%s is shown as %s', (text, shown) => {
  expect(repairMisdecodedUtf8(text)).toBe(shown);
});

test('a cell keeps its newest suggestions only', () => {
  const entry = (id: number, column: 0 | 1, text: string) => ({ id, column, suggestions: [text] });
  const list = [entry(1, 0, 'a'), entry(1, 1, 'b')];
  expect(mergeWordSuggestions(list, entry(1, 1, 'c'))).toEqual([entry(1, 0, 'a'), entry(1, 1, 'c')]);
  // Id and column together name a cell: (2, 1) matches neither (1, 0) nor (1, 1), so it is
  // appended and two entries become three.
  expect(mergeWordSuggestions(list, entry(2, 1, 'c'))).toHaveLength(3);
});
