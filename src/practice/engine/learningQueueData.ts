/*
 * Derives the score and the saved form of a learn-mode queue. Learned words are stored nowhere:
 * they are what is left of all words once the waiting ones are taken off. A change of direction
 * and the end of mixed practice rebuild the lists and then pass through the same conversion, while
 * a restart goes back to the bare words.
 */
import type { Direction, RunWord, WordQueue } from '../records.ts';
import { buildFreshLearningQueue } from './freshQueue.ts';
import { getPercentage } from './itemOrder.ts';
import { getCurrent, isExerciseFinished, type LearningQuestionQueue } from './learningQuestionQueue.ts';
import { getWordDirection, turnItems } from './wordDirection.ts';

export function getScore(queue: LearningQuestionQueue) {
  const learnedWordsCount = countLearnedWords(queue);
  const wordsInProgressCount = queue.inProgress.filter((item) => item.viewed).length;
  return {
    learnedWordsCount,
    wordsToGo: queue.words.length - learnedWordsCount,
    wordsInProgressCount,
    progressPercentage: getPercentage(learnedWordsCount, queue.words.length),
    inProgressPercentage: queue.inProgress.length
      ? getPercentage(learnedWordsCount + wordsInProgressCount, queue.words.length)
      : 0,
  };
}

/**
 * A word may have cards both in progress and in the final list, so the set counts it once. Of 10
 * words, with 4 in the collection, 2 in the block and cards for words 1, 2, 2 and 3, 10 - 4 - 2 -
 * 3 = 1 is learned. A word must be either in the collection, in the block or on cards, or it is
 * taken off twice.
 */
function countLearnedWords({ words, wordsCollection, blockWords, inProgress, finalQuestions }: LearningQuestionQueue) {
  const wordsWithCards = new Set([...inProgress, ...finalQuestions].map((item) => item.word_id));
  return words.length - wordsCollection.length - blockWords.length - wordsWithCards.size;
}

function getCurrentBlockNumber({ words, wordsCollection, logicParameters }: LearningQuestionQueue) {
  const countBlocks = (wordCount: number) => Math.ceil(wordCount / logicParameters.block_size);
  // Of 10 words in blocks of 4, 3 blocks in all, 6 words left in the collection still fill 2,
  // which gives block 1; 2 words left give block 2. While the whole collection waits the
  // difference is 0, which counts as block 1.
  return countBlocks(words.length) - countBlocks(wordsCollection.length) || 1;
}

export function getWordQueueData(queue: LearningQuestionQueue): WordQueue {
  const { learnedWordsCount, progressPercentage } = getScore(queue);
  return {
    normal: [],
    incorrect: queue.finalQuestions,
    need_to_practise_words: queue.wordsCollection,
    in_progress: queue.inProgress,
    block_words: queue.blockWords,
    current_block_number: getCurrentBlockNumber(queue),
    learned_words_count: learnedWordsCount,
    progress_percentage: Math.round(progressPercentage),
  };
}

export function getAllQuestionsQueueWithChangedLanguages(
  queue: LearningQuestionQueue,
  direction: Direction,
): WordQueue {
  return getWordQueueData({
    ...queue,
    finalQuestions: turnItems(queue.finalQuestions, queue.words, direction),
    wordsCollection: turnWords(queue.wordsCollection, direction),
    inProgress: turnItems(queue.inProgress, queue.words, direction),
    blockWords: turnWords(queue.blockWords, direction),
  });
}

/**
 * Mixed practice has ended, and one direction is enough: words that only waited for their reversed card are learned.
 */
export function getWordQueueDataAfterMixed(queue: LearningQuestionQueue, direction: Direction): WordQueue {
  // A word that loses its last card here is in no list any more, and countLearnedWords then counts
  // it as learned.
  const inProgress = queue.inProgress.filter((item) => !item.mixed);
  const finalQuestions = queue.finalQuestions.filter((item) => !item.mixed);
  const oneWay = { ...queue, inProgress, finalQuestions };
  // Taken from the unfiltered queue, as the card on the screen may itself be a mixed one that was
  // just dropped.
  const current = getCurrent(queue);
  // Only an answer may end the run, never a setting: the last card on the screen stays.
  const isCutShort = current && isExerciseFinished(oneWay);
  return getAllQuestionsQueueWithChangedLanguages(
    isCutShort ? { ...oneWay, inProgress: [{ ...current, mixed: false }] } : oneWay,
    direction,
  );
}

export function getWordQueueRestartData(queue: LearningQuestionQueue): WordQueue {
  return buildFreshLearningQueue(queue.words);
}

export function getWordQueueRestartDataAfterMixed(queue: LearningQuestionQueue, direction: Direction): WordQueue {
  return buildFreshLearningQueue(turnWords(queue.words, direction));
}

const turnWords = (words: RunWord[], direction: Direction) =>
  words.map((word) => ({ ...word, ...getWordDirection(word, direction) }));
