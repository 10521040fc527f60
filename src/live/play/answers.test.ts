/*
 * Checks what is sent for an answer, what is restored from the server's record and which verdict
 * is shown, for words as well as quiz questions. The main table takes four kinds of question
 * through a full circle: judge, describe, then restore from past entries, which must give back the
 * very same judged answer. The fixtures at the top and between the tests are shared, so a change
 * to one can affect several tests.
 */
import { expect, test } from 'vitest';
import type { ContentQuestion } from '../../content/questions/records.ts';
import { noAnswer } from '../../content/shared/question/givenAnswer.ts';
import { QUESTION_TYPES } from '../../core/constants.ts';
import { mapWordToBattleQuestion, type WordQuestion } from '../room/battleQuestions.ts';
import { getAnswerPhase } from './answerPhase.ts';
import { describeQuizAnswer, judge, restoreQuizAnswer } from './quizAnswer.ts';
import { describeWordAnswer, markOption, restoreWordAnswer } from './wordAnswer.ts';

/**
 * The ids are 1 for bike, 2 for train and 3 for bus; the tests below rely on these numbers.
 */
const options = ['bike', 'train', 'bus'].map(
  (en, index) =>
    ({
      word_id: index + 1,
      display_type: 'multiple_choice',
      answer_locale: 'en',
      question_locale: 'nl',
      data: { nl: `nl ${en}`, en },
    }) as unknown as WordQuestion,
);
const word = mapWordToBattleQuestion(options[0] as WordQuestion);

test('a word that nobody answers in time is reported as a miss, without the right answer', () => {
  const given = describeWordAnswer(word, { text: 'train', isCorrect: false });
  expect(given).toMatchObject({ correct_answer: 'bike', provided_answer: 'train', display_type: 'multiple_choice' });
  expect(given).not.toHaveProperty('no_answer_given');
  // Without an answer the display type becomes "full_word", although the word itself is multiple
  // choice.
  const missed = describeWordAnswer(word);
  expect(missed).toMatchObject({ no_answer_given: true, provided_answer: '', display_type: 'full_word' });
  expect(missed).not.toHaveProperty('correct_answer');
});

test('a chosen option is known again after a reload, and the right one shows beside a wrong one', () => {
  // The record holds the text of the choice but no option id, so "train" has to lead back to
  // option 2.
  const result = { word_id: 1, is_correct: false, provided_answer: 'train' };
  const given = restoreWordAnswer(1, result, options);
  const mark = (isOver: boolean) => options.map(({ word_id }) => markOption(word_id, 1, given, isOver));
  expect(mark(false).map(({ isChosen }) => isChosen)).toEqual([false, true, false]);
  expect(mark(true).map((option) => option.mark)).toEqual(['correct', 'incorrect', undefined]);
  // A result for word 1 must not lock word 2.
  expect(restoreWordAnswer(2, result, options)).toBeUndefined();
  // An empty text matches no option, yet the result still counts as an answer given.
  expect(restoreWordAnswer(1, { ...result, provided_answer: '' }, options)?.optionId).toBeUndefined();
});

const right = (id: number, answer_display: string) => ({ id, answer_display, is_correct: true });
/**
 * The id 7 comes back below as `question_id`, and for a missed question as `answer_id` too.
 */
const ask = (question: Partial<ContentQuestion>) =>
  ({ id: 7, question_display: 'Which?', answers: [], ...question }) as ContentQuestion;
const dictation = ask({ type: QUESTION_TYPES.DICTATE, answers: [right(1, 'ticket')] });
const choice = ask({
  type: QUESTION_TYPES.MULTIPLE_CHOICE_MULTIPLE_ANSWERS,
  answers: [right(1, 'light'), { id: 2, answer_display: 'salt' }, right(3, 'water')],
});
/**
 * Strings and blanks share one array, so the two blanks stand at places 1 and 3. The prepared
 * answers in the table use these as keys, not 0 and 1.
 */
const blanks = ask({
  type: QUESTION_TYPES.THE_BLANKS,
  question_display: ['I ', [null, 'went', {}, { answer_id: 1 }], ' and ', [null, 'saw', {}, { answer_id: 2 }]],
  answers: [right(1, 'went'), right(2, 'saw')],
});
/**
 * The variations stand in another order than the answers, so a pair that was matched by place
 * instead of by id would fail.
 */
const pairs = ask({
  type: QUESTION_TYPES.MATCHING,
  answers: [right(1, 'Oslo'), right(2, 'Riga')],
  answer_variations: [
    { id: 12, answer_id: 2, answer_text: 'Latvia' },
    { id: 11, answer_id: 1, answer_text: 'Norway' },
  ],
});

/**
 * In the same order as the past entries of the table, since the restored array is compared with
 * its order.
 */
const matchedPairs = [
  { answer_id: 2, answer_variation_id: 12 },
  { answer_id: 1, answer_variation_id: 11 },
];

// Each row holds a name, the question, the part of the answer that differs from `noAnswer`, the
// fields expected in the body, and the entries that the server would have on record.
test.each([
  [
    'a dictation',
    dictation,
    { userSingleAnswer: 'Ticket' },
    { answer_text: 'Ticket', answer_id: null },
    [{ answer_text: 'Ticket' }],
  ],
  [
    'options',
    choice,
    { preparedMultipleAnswers: { 0: 'light', 2: 'water' } },
    { answer_texts: ['light', 'water'] },
    [
      { answer_text: 'light', answer_id: 1 },
      { answer_text: 'water', answer_id: 3 },
    ],
  ],
  [
    'blanks',
    blanks,
    { preparedMultipleAnswers: { 1: 'went', 3: 'saw' } },
    { answer_texts: ['went', 'saw'] },
    [{ answer_text: 'went' }, { answer_text: 'saw' }],
  ],
  [
    'pairs',
    pairs,
    { matchedPairs },
    { matched_answers: matchedPairs },
    [
      { answer_text: 'Latvia', answer_id: 2 },
      { answer_text: 'Norway', answer_id: 1 },
    ],
  ],
])('%s: the answer goes out whole, and is known again after a reload', (_name, question, given, sent, past) => {
  const judged = judge(question, { ...noAnswer, ...given });
  // "Ticket" is right for "ticket": a capital does not make the dictation wrong.
  expect(judged.isCorrect).toBe(true);
  const body = describeQuizAnswer(5, question, judged);
  expect(body).toMatchObject({ exercise_id: 5, question_id: 7, is_skipped: false, ...sent });
  expect(body).not.toHaveProperty('time_estimate_in_seconds');
  // The restored verdict is right only if every entry is, so each one gets `is_correct`.
  const exercise_answers = past.map((entry) => ({ ...entry, is_correct: true }));
  // Compares the answer, the verdict and the states of the blanks. For the options, answer id 3
  // has to become place 2 again, as the draft is keyed by place.
  expect(restoreQuizAnswer({ ...question, exercise_answers })).toEqual(judged);
});

// Two cases that are easy to mix up: handing in nothing is an answer, and only the call without a
// judged answer reports a miss.
test('an empty dictation counts as wrong and sends no text; a missed question says so', () => {
  const judged = judge(dictation, noAnswer);
  expect(judged.isCorrect).toBe(false);
  expect(describeQuizAnswer(5, dictation, judged)).not.toHaveProperty('answer_text');
  expect(describeQuizAnswer(5, dictation)).toMatchObject({ answer_texts: [''], no_answer_given: true, answer_id: 7 });
});

test('only the server makes an answer right', () => {
  const verdict = (icon_type: string) => ({ info: { icon_type } });
  // Fixes the question as over, so only the verdict of this device and that of the server vary.
  const show = (isCorrect: boolean, summary?: object) => getAnswerPhase(true, { isCorrect }, summary);
  // Even a verdict that is already there stays hidden until the question is over.
  expect(getAnswerPhase(false, { isCorrect: true }, verdict('correct'))).toBe('waiting');
  // In turn: right here with no verdict yet keeps waiting, right here but refused by the server is
  // wrong, and wrong here but accepted by the server is right.
  expect([show(true), show(true, verdict('incorrect')), show(false, verdict('correct'))]).toEqual([
    'waiting',
    'wrong',
    'right',
  ]);
  // Without a verdict there is nothing to wait for if this device judged the answer wrong, or if
  // none was given.
  expect([show(false), getAnswerPhase(true, undefined, undefined)]).toEqual(['wrong', 'wrong']);
});
