import type { buildWordQuestions } from '../../practice/shared/buildWordQuestions.ts';

export type WordQuestion = NonNullable<ReturnType<typeof buildWordQuestions>>[number];

/** The current question and its place, from 1. Questions of a quiz are known by their `id`, words by their `word_id`. */
export function findQuestionPosition<Q extends { id?: number; word_id?: number }>(
  isQuiz: boolean,
  id: number | undefined,
  questions: readonly Q[] = [],
) {
  const index = questions.findLastIndex((question) => (isQuiz ? question.id : question.word_id) === id);
  return { question: questions[index], currentQuestionPosition: Math.max(0, index) + 1 };
}

/** The options of a multiple-choice word, in the order in which everybody sees them. */
export const orderOptionsByIndices = <I extends { index?: number }>(items: readonly I[], indices: readonly number[]) =>
  indices.flatMap((wanted) => items.find(({ index }) => index === wanted) ?? []);

/** A word as a battle asks it. */
export const mapWordToBattleQuestion = (question: WordQuestion & { id?: number }) => ({
  id: question.id,
  question: question.data?.[question.question_locale],
  answer: question.data?.[question.answer_locale],
  listId: question.list_id,
  wordImage: question.image_url,
  displayType: question.display_type,
  answerLocale: question.answer_locale,
  questionLocale: question.question_locale,
  wordId: question.word_id,
});
