/*
 * Checks how many words multiple choice needs, counted over the selection or, with 0 selected,
 * over the whole list.
 */
import { expect, test } from 'vitest';
import { filterPracticeModes } from './filterPracticeModes.ts';

// Three selected of ten are too few, though the list itself is long enough.
test.each([
  [0, 4, true],
  [0, 3, false],
  [3, 10, false],
  [4, 10, true],
])('%d selected of %d words: multiple choice is offered: %s', (selectedCount, wordCount, isOffered) => {
  const types = ['full_word', 'multiple_choice'].map((code) => ({ code, name: code, icon_name: '' }));
  const offered = filterPracticeModes(selectedCount, types, Array(wordCount).fill({}));
  expect(offered.map((type) => type.code)).toEqual(isOffered ? ['full_word', 'multiple_choice'] : ['full_word']);
});
