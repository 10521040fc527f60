/*
 * Tells open questions from answered ones and rebuilds the right and wrong counts from stored
 * answers.
 */
import { QUESTION_TYPES } from '../../core/constants.ts';
import type { ContentQuestion } from './records.ts';

/** It still has to be asked. */
export const isOpenQuestion = ({ exercise_answers }: ContentQuestion) => !exercise_answers?.length;

/** The score that the answers of earlier visits have left. */
export function countAnswers(questions: readonly ContentQuestion[]) {
  const counts = { correctCount: 0, incorrectCount: 0, wordsToGo: questions.filter(isOpenQuestion).length };
  for (const { type, exercise_answers } of questions) {
    const past = exercise_answers ?? [];
    // A question that was only skipped is no longer open, yet it adds to neither score.
    const answers = past.filter(({ is_skipped }) => !is_skipped);
    const wrong = answers.filter(({ is_correct }) => !is_correct);
    // With several entries, each unskipped one counts: three entries, one skipped and one wrong,
    // add 1 right and 1 wrong. Otherwise a question adds at most one, and a single wrong answer
    // makes it wrong.
    if (type === QUESTION_TYPES.IN_YOUR_MIND && past.length > 1) {
      counts.correctCount += answers.length - wrong.length;
      counts.incorrectCount += wrong.length;
    } else if (wrong.length) counts.incorrectCount++;
    else if (answers.length) counts.correctCount++;
  }
  return counts;
}
