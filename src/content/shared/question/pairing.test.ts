/*
 * Checks how choices, replayed in order from a fresh pairing, move the definitions and mark rows
 * as matched, and which ids are then reported as pairs.
 */
import { expect, test } from 'vitest';
import { QUESTION_TYPES } from '../../../core/constants.ts';
import type { ContentQuestion } from '../../questions/records.ts';
import { getMatchedPairs, pairSelectedItems, startPairing } from './pairing.ts';

/**
 * The first and third texts are equal on purpose: the last test needs two definitions that cannot
 * be told apart.
 */
const texts = ['a metal', 'a gas', 'a metal'];
const question: ContentQuestion = {
  id: 1,
  type: QUESTION_TYPES.MATCHING,
  question_display: '',
  answers: ['iron', 'helium', 'tin'].map((answer_display, index) => ({ id: index + 1, answer_display })),
  answer_variations: texts.map((answer_text, index) => ({ id: index + 11, answer_id: index + 1, answer_text })),
};
const match = (...choices: [number, number][]) =>
  choices.reduce((pairing, [term, definition]) => pairSelectedItems(pairing, term, definition), startPairing(question));

// In the second case rows 0, 1 and 2 are matched first. Then [0, 2] swaps definitions 11 and 13
// and drops rows 0 and 2, leaving [1], before row 0 is appended: [1, 0].
test.each([
  ['a definition moves to its term', [[0, 1]], [12, 11, 13], [0]],
  [
    'a new pair dissolves those in both rows',
    [
      [0, 0],
      [1, 1],
      [2, 2],
      [0, 2],
    ],
    [13, 12, 11],
    [1, 0],
  ],
  [
    'choosing a pair again separates it',
    [
      [0, 0],
      [0, 0],
    ],
    [11, 12, 13],
    [],
  ],
] as [string, [number, number][], number[], number[]][])('%s', (_, choices, definitions, pairedRows) => {
  const pairing = match(...choices);
  expect(pairing.definitions.map(({ id }) => id)).toEqual(definitions);
  expect(pairing.pairedRows).toEqual(pairedRows);
});

test('of two definitions with the same text, either is right', () => {
  // Rows 0 and 2 now hold definitions 13 and 11, yet the ids reported are 11 and 13.
  const pairs = getMatchedPairs(question, match([0, 2], [1, 1], [2, 2]));
  expect(pairs.map(({ answer_variation_id }) => answer_variation_id)).toEqual([11, 12, 13]);
});
