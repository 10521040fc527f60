/*
 * Derives the score and the saved form of a run in rounds. The saved form puts the answered
 * questions before the open ones in a single list, and createQuestionQueue parts them again by
 * their verdicts. Restarts take only the words and the exercise type and drop every answer.
 */
import type { Direction, WordQueue } from '../records.ts';
import { buildFreshQueue, reverse } from './freshQueue.ts';
import { getPercentage } from './itemOrder.ts';
import { getLength, type QuestionQueue } from './questionQueue.ts';
import { turnItems } from './wordDirection.ts';

export function getScore(queue: QuestionQueue) {
  const { correctCount, incorrectCount } = queue;
  // Counts questions, not words. After a first mistake with `repeat` in a run of 7 words, word 1
  // waits twice, so 8 are to go and progress is 1 out of 9.
  const wordsToGo = getLength(queue);
  const counted = correctCount.size + incorrectCount.size;
  return { correctCount, incorrectCount, wordsToGo, progressPercentage: getPercentage(counted, wordsToGo + counted) };
}

export function getAllQuestionsQueue(queue: QuestionQueue): WordQueue {
  const answeredCount = queue.answeredQuestions.length;
  return {
    normal: [...queue.answeredQuestions, ...queue.questions],
    incorrect: queue.finalQuestions,
    progress_percentage: Math.round(getPercentage(answeredCount, getLength(queue) + answeredCount)),
  };
}

/** What is still to ask goes on in another direction; what is answered stays as it was asked. */
export function getAllQuestionsQueueWithChangedLanguages(queue: QuestionQueue, direction: Direction): WordQueue {
  return {
    normal: [...queue.answeredQuestions, ...turnItems(queue.questions, queue.words, direction)],
    incorrect: turnItems(queue.finalQuestions, queue.words, direction),
    progress_percentage: Math.round(getScore(queue).progressPercentage),
  };
}

export function getWordQueueRestartDataAfterMixed(queue: QuestionQueue, direction: Direction): WordQueue {
  return buildFreshQueue(queue.words, queue.exerciseTypeCode, direction);
}

export function getWordQueueWithMixedLanguages(queue: QuestionQueue, direction: Direction): WordQueue {
  const { normal, incorrect } = getWordQueueRestartDataAfterMixed(queue, direction);
  // The second direction starts after the whole first one: two words give 1, 2, then 1 and 2
  // reversed.
  return { normal: [...normal, ...normal.map(reverse)], incorrect };
}
