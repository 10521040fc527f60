/*
 * Checks the rules of judging without drawing anything: which typed texts match, which mistakes
 * may be typos, and when chosen options and matched pairs are right. The later tests build their
 * questions with `question` and vary only the given answer.
 */
import { expect, test } from 'vitest';
import { QUESTION_TYPES } from '../../../core/constants.ts';
import type { ContentQuestion } from '../../questions/records.ts';
import { combineBlankResults, countMatchingAnswers, judgeAnswer } from './checks.ts';
import { isComplete, noAnswer } from './givenAnswer.ts';

// '?' and '...' would both be empty without punctuation and so count as equal; that is why such
// texts are compared as they stand. The last row is wrong because an empty text matches nothing,
// not even an empty answer.
test.each([
  ["it's", 'it’s', {}, true],
  ['Paris!', 'paris', {}, true],
  ['Paris!', 'Paris', { punctuation_sensitive: true }, false],
  ['paris', 'Paris', { case_sensitive: true }, false],
  ['Pàris', 'Paris', {}, false],
  ['...', '…', {}, true],
  ['?', '...', {}, false],
  [' ', '', {}, false],
])('%j for %j with %j', (typed, accepted, rules, isRight) => {
  expect(countMatchingAnswers(typed, [accepted], rules) > 0).toBe(isRight);
});

test('a typo is possible only when every wrong text is as long as an accepted one', () => {
  const blank = (value: string, isCorrect = false) => ({
    value,
    isCorrect,
    correctAnswer: 'house',
    alternativeAnswers: ['house', 'home'],
  });
  // Spreading the list into an object gives the keys 0, 1 and so on, the shape of `BlankStates`.
  // 'homw' is as long as 'home', so any accepted text will do, not only `correctAnswer`. 'hoouse'
  // has six letters and fits neither 'house' nor 'home', which rules out a typo for the whole
  // answer. 'House!' is six long too, but it is right and so not measured.
  const judge = (...blanks: ReturnType<typeof blank>[]) => combineBlankResults({ ...blanks });
  expect(judge(blank('hoose'), blank('homw'))).toEqual({ isCorrect: false, typoError: true });
  expect(judge(blank('hoose'), blank('hoouse'))).toEqual({ isCorrect: false, typoError: false });
  expect(judge(blank('hoose'), blank('House!', true))).toEqual({ isCorrect: false, typoError: true });
});

/**
 * Options 1 and 2 are right and 3 is wrong, unless a test replaces them.
 */
const question = (type: ContentQuestion['type'], rest: Partial<ContentQuestion> = {}): ContentQuestion => ({
  id: 1,
  type,
  question_display: 'Which?',
  answers: [1, 2, 3].map((id) => ({ id, answer_display: `option ${id}`, is_correct: id < 3 })),
  ...rest,
});

test('as many options are chosen as there are right ones, and one wrong one spoils the answer', () => {
  const several = question(QUESTION_TYPES.MULTIPLE_CHOICE_MULTIPLE_ANSWERS);
  const single = question(QUESTION_TYPES.MULTIPLE_CHOICE);
  // The keys are places from 0, the texts count from 1: `choose(0, 2)` takes options 1 and 3,
  // which is complete but wrong.
  const choose = (...indexes: number[]) => ({
    ...noAnswer,
    preparedMultipleAnswers: Object.fromEntries(indexes.map((index) => [index, `option ${index + 1}`])),
  });
  expect([isComplete(several, choose(0)), isComplete(several, choose(0, 2)), isComplete(single, choose(1))]).toEqual([
    false,
    true,
    true,
  ]);
  expect(judgeAnswer(several, choose(0, 1)).isCorrect).toBe(true);
  expect(judgeAnswer(several, choose(0, 2)).isCorrect).toBe(false);
});

test('pairs are right only all together', () => {
  // A definition's id is its term's id plus 10, so 11 belongs to term 1, whatever the order in the
  // list.
  const matching = question(QUESTION_TYPES.MATCHING, {
    answer_variations: [3, 1, 2].map((answer_id) => ({ id: answer_id + 10, answer_id, answer_text: `${answer_id}` })),
  });
  const pair = (...definitions: number[]) => ({
    ...noAnswer,
    matchedPairs: definitions.map((answer_variation_id, index) => ({ answer_id: index + 1, answer_variation_id })),
  });
  // The second case swaps two definitions. In the third both pairs are right, but one term of
  // three is left over, so the length check fails.
  expect(
    [
      [11, 12, 13],
      [12, 11, 13],
      [11, 12],
    ].map((ids) => judgeAnswer(matching, pair(...ids)).isCorrect),
  ).toEqual([true, false, false]);
});
