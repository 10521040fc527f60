/*
 * Checks the order and the score of the rounds through the functions of the practice engine. Runs
 * start from words numbered from 1, a string of verdicts is played on them, and the order that
 * remains is compared as text. The default random source of these runs gives 0 each time, so even
 * a shuffled start has one fixed result.
 */
import { expect, test } from 'vitest';
import type { AllConfiguration } from '../records.ts';
import { buildFreshMixedQueue } from './freshQueue.ts';
import {
  getAnswersVariants,
  getScore,
  getWordQueue,
  handleQuestionAnswered,
  type PracticeEngine,
  postponeCurrent,
  prepareAnswerVariantsMC,
} from './practiceEngine.ts';
import { direction, makeWords, startRounds } from './testRuns.ts';

/** The words still to ask: "rounds | final list". */
function showOrder(engine: PracticeEngine): string {
  const { normal, incorrect } = getWordQueue(engine);
  // A word answered wrongly and asked again is in this list twice, once with its verdict and once
  // still open; only the open one counts here.
  const rounds = normal.filter((item) => item.correct === null);
  return [rounds, incorrect].map((items) => items.map((item) => item.word_id).join(' ')).join(' | ');
}

/** "+" is a right answer, "-" a wrong one. */
function answer(engine: PracticeEngine, verdicts: string): PracticeEngine {
  // The rounds draw nothing when a question is answered, so Math.random cannot change the order.
  return [...verdicts].reduce((next, verdict) => handleQuestionAnswered(next, verdict === '+', Math.random), engine);
}

interface Case {
  title: string;
  words: number;
  settings?: Partial<AllConfiguration>;
  verdicts: string;
  order: string;
}

const repeat = { repeat: true };

// With 8 words and "-++-", the first mistake gives 2 3 1 4 5 6 7 8 | 1. Two right answers bring
// word 1 to the front. It is wrong again with 5 others left, but as it already waits in the final
// list it only moves behind the next two: 4 5 1 6 7 8 | 1.
test.each<Case>([
  { title: 'without repetition a wrong word is done', words: 4, verdicts: '--', order: '3 4 | ' },
  {
    title: 'a wrong word comes after two others and at the end',
    words: 7,
    settings: repeat,
    verdicts: '-',
    order: '2 3 1 4 5 6 7 | 1',
  },
  {
    title: 'with 5 left there is a turn at the end',
    words: 6,
    settings: repeat,
    verdicts: '-',
    order: '2 3 1 4 5 6 | 1',
  },
  { title: 'with 4 left there is none', words: 5, settings: repeat, verdicts: '-', order: '2 3 1 4 5 | ' },
  {
    title: 'a second mistake adds no second turn at the end',
    words: 8,
    settings: repeat,
    verdicts: '-++-',
    order: '4 5 1 6 7 8 | 1',
  },
  { title: 'with 1 left the word comes behind it', words: 2, settings: repeat, verdicts: '-', order: '2 1 | ' },
  {
    title: 'the last of the rounds goes alone into the final list',
    words: 2,
    settings: repeat,
    verdicts: '+-',
    order: ' | 2',
  },
  { title: 'it goes behind a single waiting word', words: 6, settings: repeat, verdicts: '-+++++-', order: ' | 1 6' },
  { title: 'it goes behind two waiting words', words: 8, settings: repeat, verdicts: '--+++++++-', order: ' | 1 2 8' },
  {
    title: 'in the final list words come back too',
    words: 8,
    settings: repeat,
    verdicts: '--+++++++--',
    order: ' | 2 8 1',
  },
])('$title', ({ words, settings, verdicts, order }) => {
  expect(showOrder(answer(startRounds(words, settings), verdicts))).toBe(order);
});

// With 6 words, word 1 is postponed and 5 others remain: a draw of 0 puts it behind two of them,
// 0.25 behind three and 0.99 behind all five.
test.each([
  ['rounds', 6, '', 0, '2 3 1 4 5 6 | '],
  ['rounds', 6, '', 0.25, '2 3 4 1 5 6 | '],
  ['rounds', 6, '', 0.99, '2 3 4 5 6 1 | '],
  ['rounds with one other', 2, '', 0.99, '2 1 | '],
  ['final list', 8, '--+++++++-', 0, ' | 1 2 8'],
  ['final list', 8, '--+++++++-', 0.99, ' | 2 8 1'],
])('postpones in the %s (%d words, answers "%s", random %d)', (_where, words, verdicts, drawn, order) => {
  expect(showOrder(postponeCurrent(answer(startRounds(words, repeat), verdicts), () => drawn))).toBe(order);
});

test('a word once wrong never counts as right again', () => {
  // Word 1 comes back behind 2 and 3, so the third right answer is for word 1, which stays among
  // the wrong ones. Word 4 is the one left.
  const score = getScore(answer(startRounds(4, repeat), '-+++'));
  expect(score).toMatchObject({ correctCount: new Set([2, 3]), incorrectCount: new Set([1]), wordsToGo: 1 });
});

test('the two directions of a word count apart, until the run is resumed', () => {
  const words = makeWords(2);
  const engine = answer(startRounds(2, {}, buildFreshMixedQueue(words, 'full_word', direction)), '+++');
  expect(getScore(engine)).toMatchObject({ correctCount: new Set([1, 2, '1mixed']), progressPercentage: 75 });
  // The saved answers are counted by word id alone, so the second direction of word 1 falls
  // together with its first.
  expect(getScore(startRounds(2, {}, getWordQueue(engine)))).toMatchObject({
    correctCount: new Set([1, 2]),
    wordsToGo: 1,
  });
});

test('progress is what is answered out of everything', () => {
  const engine = answer(startRounds(10), '++-');
  expect(getWordQueue(engine).progress_percentage).toBe(30);
  // The two figures come from different counts, answers given and score keys. They agree here
  // because no word is answered twice.
  expect(getScore(engine).progressPercentage).toBe(30);
  // An empty run must give 0 and not the result of a division by zero.
  expect(getScore(startRounds(0)).progressPercentage).toBe(0);
});

test('a resumed run shuffles only what is still to ask', () => {
  const saved = { ...getWordQueue(answer(startRounds(4), '+')), incorrect: getWordQueue(startRounds(3)).normal };
  const resumed = getWordQueue(startRounds(4, { shuffle: true }, saved));
  // Word 1 is answered and keeps its place. Draws of 0 swap 2 3 4 first into 4 3 2 and then into 3
  // 4 2.
  expect(resumed.normal.map((item) => item.word_id)).toEqual([1, 3, 4, 2]);
  expect(resumed.incorrect).toEqual(saved.incorrect);
});

test.each([
  [1, 1],
  [3, 3],
  [9, 4],
])('a list of %d words offers %d options, the right one among them', (wordCount, optionCount) => {
  const engine = startRounds(wordCount);
  // The pools are looked up by list id, and the words of these runs all belong to list 7.
  const options = getAnswersVariants(engine, prepareAnswerVariantsMC(engine)[7], Math.random);
  const ids = options.map((option) => option.word_id);
  expect(ids).toContain(1);
  // Distinct ids are counted, so a repeated option cannot stand in for a lacking one.
  expect(new Set(ids).size).toBe(optionCount);
});
