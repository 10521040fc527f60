import type { EditedQuiz, QuestionRefusal, QuestionSummary } from '../records.ts';

const isKept = ({ status }: QuestionSummary) => status !== 'marked_for_deletion';

/** It lacks something. One that the next publishing deletes need not be complete. */
export const isIncomplete = (question: QuestionSummary) => !question.valid && isKept(question);

/** The places of the questions that lack something, counted from 1. */
export const listIncomplete = (questions: readonly QuestionSummary[]) =>
  questions.flatMap((question, index) => (isIncomplete(question) ? [index + 1] : []));

/** Something differs from what was published. */
export const hasChanged = (questions: readonly QuestionSummary[]) =>
  questions.some(({ status }) => status !== 'active');

/** The questions once the quiz has been published. */
export const listPublished = (questions: readonly QuestionSummary[]) =>
  questions
    .filter(isKept)
    .map((question) => ({ ...question, status: 'active' as const, edited_after_quiz_publish: false }));

/** What the servers did not take, of a question that the next publishing would show. */
export const findRefusal = (questions: readonly QuestionSummary[], refusals: Record<string, QuestionRefusal>) =>
  questions.filter(isKept).flatMap(({ id }) => refusals[id] ?? [])[0];

export const canPreview = (questions: readonly QuestionSummary[]) =>
  questions.some(isKept) && !questions.some(isIncomplete);

/** The levels at which something is asked. */
export const listStreams = ({ streams, questions }: EditedQuiz) =>
  (streams ?? []).filter(({ id }) =>
    questions.some((question) => isKept(question) && question.stream_ids?.includes(id)),
  );

/** "1, 2 and 5" */
export const joinNumbers = (numbers: readonly number[], and: string) =>
  numbers.length < 2 ? numbers.join() : `${numbers.slice(0, -1).join(', ')} ${and} ${numbers.at(-1)}`;
