/*
 * Runs `findExamChoice` on a table of filters against two levels, one without variants and one
 * with two, and compares the ids that it finds.
 */
import { expect, test } from 'vitest';
import type { ExamsFilters } from '../actions.ts';
import { findExamChoice } from './examChoice.ts';

const subject = {};
const tracks = [
  { id: 1, name: 'Havo', subject_variants: [] },
  {
    id: 2,
    name: 'Vwo',
    selected: true,
    subject_variants: [
      { id: 21, name: 'A', subject },
      { id: 22, name: 'B', selected: true, subject },
    ],
  },
];

// An id left out of a row is expected to be undefined. Empty filters follow the `selected` marks:
// level 2, then its variant 22.
test.each<[string, ExamsFilters | null, track?: number, variant?: number]>([
  ['nothing chosen: what is the user’s own', {}, 2, 22],
  ['a level and a variant, as an address has them', { school_track_id: '2', subject_variant_id: '21' }, 2, 21],
  ['a level without variants', { school_track_id: 1 }, 1],
  ['all levels', null],
  ['all levels, as a request has them', { school_track_id: 0 }],
])('exams of %s', (_what, filters, track, variant) => {
  const choice = findExamChoice(tracks, filters);
  expect([choice.track?.id, choice.variant?.id]).toEqual([track, variant]);
});
