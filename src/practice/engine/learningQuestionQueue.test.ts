/*
 * Plays the learn mode card by card and compares the order asked with a written one, then checks
 * the stored queue and postponing. Each answer returns a new engine, which the loops carry on.
 * Fixed orders hold even with `Math.random`, because words are drawn at random only when `shuffle`
 * is set.
 */
import { expect, test } from 'vitest';
import type { AllConfiguration } from '../records.ts';
import {
  getCurrent,
  getScore,
  getWordQueue,
  handleQuestionAnswered,
  isExerciseFinished,
  postponeCurrent,
} from './practiceEngine.ts';
import { nameCard, startLearning } from './testRuns.ts';

const allCards = { learn_flash_cards: true, learn_multiple_choice: true, learn_hints: true, learn_test: true };
const twoCards = { learn_multiple_choice: true, learn_test: true };

interface Case {
  title: string;
  words: number;
  /**
   * Block size, places in progress, new words per batch.
   */
  doses: [number, number, number];
  settings: Partial<AllConfiguration>;
  /** In the order asked; "!" marks the cards that are answered wrongly. */
  cards: string;
}

// With doses 5, 3, 2 the first batch is 1L 2L. Once both are passed, one of the three places is
// free and 3L joins behind 1M 2M. Passing 1F and 2F then lets in 4L and 5L, one for each finished
// word.
test.each<Case>([
  {
    title: 'each finished word lets a new one in, a batch comes when a round is through',
    words: 5,
    doses: [5, 3, 2],
    settings: allCards,
    cards: '1L 2L 1M 2M 3L 1H 2H 3M 1F 2F 3H 4L 5L 3F 4M 5M 4H 5H 4F 5F',
  },
  {
    title: 'a block begins when the one before it is worked off',
    words: 5,
    doses: [2, 2, 1],
    settings: twoCards,
    cards: '1M 1F 2M 2F 3M 3F 4M 4F 5M 5F',
  },
  {
    title: 'a mixed run ends each word with its last card the other way round',
    words: 2,
    doses: [2, 2, 2],
    settings: { ...twoCards, mixed: true },
    cards: "1M 2M 1F 2F 1F' 2F'",
  },
  {
    title: 'a word that failed its last card comes once more at the end',
    words: 3,
    doses: [3, 2, 2],
    settings: { ...twoCards, repeat: true },
    cards: '1M 2M 1F! 2F 1F! 3M 1F 3F 1F',
  },
  {
    title: 'every failed word is repeated at the end, and only once',
    words: 3,
    doses: [3, 3, 3],
    settings: { ...twoCards, repeat: true },
    cards: '1M 2M 3M 1F! 2F! 3F 1F 2F! 2F 1F! 2F 1F',
  },
  {
    title: 'a repeated word comes in one direction only',
    words: 2,
    doses: [2, 2, 2],
    settings: { ...twoCards, mixed: true, repeat: true },
    cards: "1M 2M 1F! 2F 1F 2F' 1F' 1F",
  },
  {
    title: 'without repetition a wrong card comes back until it is passed, and no more',
    words: 2,
    doses: [2, 2, 2],
    settings: twoCards,
    cards: '1M! 2M 1M! 2F! 1M 2F 1F',
  },
  {
    title: 'what failed in one block waits for the end of the last',
    words: 2,
    doses: [1, 1, 1],
    settings: { ...twoCards, repeat: true },
    cards: '1M 1F! 1F 2M 2F 1F',
  },
])('$title', ({ words, doses, settings, cards }) => {
  let engine = startLearning(words, doses, settings);
  const asked: string[] = [];
  for (const expected of cards.split(' ')) {
    const item = getCurrent(engine);
    // A run that ends too early leaves `asked` short, so the comparison below fails and shows
    // where it stopped.
    if (!item) break;
    const isWrong = expected.endsWith('!');
    asked.push(`${nameCard(item)}${isWrong ? '!' : ''}`);
    engine = handleQuestionAnswered(engine, !isWrong, Math.random);
  }
  expect(asked.join(' ')).toBe(cards);
  expect(isExerciseFinished(engine)).toBe(true);
  expect(getScore(engine)).toMatchObject({ learnedWordsCount: words, wordsToGo: 0, progressPercentage: 100 });
});

test('what the servers keep of a run', () => {
  let engine = startLearning(5, [2, 2, 2], { ...twoCards, repeat: true });
  // Block size and places are both 2, so the whole block gets cards at once and `block_words` is
  // empty. The first card is on the screen and therefore viewed.
  expect(getWordQueue(engine)).toMatchObject({
    in_progress: [
      { word_id: 1, round_nr: 1, viewed: true },
      { word_id: 2, round_nr: 1, viewed: false },
    ],
    block_words: [],
    need_to_practise_words: [{ id: 3 }, { id: 4 }, { id: 5 }],
    current_block_number: 1,
  });

  // 1M 2M 1F! 2F 1F, and the next block has begun.
  for (const isCorrect of [true, true, false, true, true]) engine = handleQuestionAnswered(engine, isCorrect, () => 0);
  // The wrong 1F put word 1 in the final list, and passing the card later does not take it out.
  // Word 2 alone is learned: 1 of 5 is 20 percent.
  expect(getWordQueue(engine)).toMatchObject({
    normal: [],
    incorrect: [{ word_id: 1 }],
    in_progress: [{ word_id: 3, round_nr: 1 }, { word_id: 4 }],
    current_block_number: 2,
    learned_words_count: 1,
    progress_percentage: 20,
  });
  expect(getScore(engine)).toMatchObject({ wordsToGo: 4, wordsInProgressCount: 1, inProgressPercentage: 40 });
});

test.each([
  [0, '2 3 1 4 5'],
  [0.34, '2 3 4 1 5'],
  [0.99, '2 3 4 5 1'],
])('postpones behind at least two cards (random %d)', (drawn, order) => {
  const engine = postponeCurrent(startLearning(5, [5, 5, 5], twoCards), () => drawn);
  expect(
    getWordQueue(engine)
      .in_progress?.map((item) => item.word_id)
      .join(' '),
  ).toBe(order);
});

test('postpones nothing in the final phase', () => {
  let engine = startLearning(2, [2, 2, 2], { ...twoCards, repeat: true });
  // 1M 2M 1F! 2F! 1F 2F empties the cards in progress and leaves both words in the final list.
  for (const isCorrect of [true, true, false, false, true, true]) {
    engine = handleQuestionAnswered(engine, isCorrect, Math.random);
  }
  expect(getWordQueue(engine).incorrect).toHaveLength(2);
  // `postponeCurrent` looks only at the cards in progress; with none there it returns the queue
  // unchanged.
  expect(postponeCurrent(engine, () => 0.99)).toEqual(engine);
});
