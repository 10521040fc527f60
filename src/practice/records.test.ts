/*
 * Checks when multiple choice is offered and which side of a list is asked when the settings leave
 * it open.
 */
import { expect, test } from 'vitest';
import { ExerciseConfig } from './engine/exerciseConfig.ts';
import { filterPracticeModes } from './records.ts';

// A selection counts instead of the whole list as soon as it is not empty: 3 selected of 10 are
// too few although the list is long enough, while 0 selected of 4 falls back on the 4 words.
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

test('a question side that is not set is the other side of the list', () => {
  const getSide = (settings: object) => new ExerciseConfig(settings).getQuestionSubjectIndex();
  expect(getSide({ answer_subject_index: 1, question_subject_index: null })).toBe(0);
  // A side that is set is kept, even when it equals the answer side.
  expect(getSide({ answer_subject_index: 1, question_subject_index: 1 })).toBe(1);
  expect(getSide({})).toBeUndefined();
});
