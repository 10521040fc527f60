import { QUESTION_TYPES } from '../../../core/constants.ts';
import type { BlankTuple, ContentQuestion } from '../../questions/records.ts';

/**
 * How a question is answered: typed into one field, or into blanks; options are chosen, pairs matched; or the learner
 * thinks of the answer and judges it.
 */
export type AnswerKind = 'text' | 'blanks' | 'options' | 'pairs' | 'inMind';

export function getAnswerKind(question: ContentQuestion): AnswerKind {
  switch (question.type) {
    case QUESTION_TYPES.DICTATE:
    case QUESTION_TYPES.OPEN_ENDED:
      return 'text';
    case QUESTION_TYPES.MULTIPLE_CHOICE:
    case QUESTION_TYPES.DICTATE_MULTIPLE:
    case QUESTION_TYPES.MULTIPLE_CHOICE_MULTIPLE_ANSWERS:
      return 'options';
    case QUESTION_TYPES.MATCHING:
      return 'pairs';
    case QUESTION_TYPES.THE_BLANKS:
    case QUESTION_TYPES.OPEN_MULTIPLE:
      // Without a blank there is nothing to fill in, and no test may end at such a question.
      return getBlanks(question).length ? 'blanks' : 'inMind';
    case QUESTION_TYPES.IN_YOUR_MIND:
      return 'inMind';
    default:
      // The servers may be ahead of a page that is open for long.
      question.type satisfies never;
      return 'inMind';
  }
}

/** One text is asked for. The bar below tells the right one; all other questions show it where it belongs. */
export const hasOnlyField = (question: ContentQuestion) =>
  getAnswerKind(question) === 'text' ||
  (question.type === QUESTION_TYPES.OPEN_MULTIPLE && question.answers.length < 2 && getBlanks(question).length < 2);

/** The question's text is spoken, not shown. */
export const isSpokenQuestion = ({ type }: ContentQuestion) =>
  type === QUESTION_TYPES.DICTATE || type === QUESTION_TYPES.DICTATE_MULTIPLE;

/** The blanks, each with its place in `question_display`. */
export function getBlanks({ question_display: parts }: ContentQuestion): { index: number; blank: BlankTuple }[] {
  if (typeof parts === 'string') return [];
  return parts.flatMap((part, index) => (Array.isArray(part) ? [{ index, blank: part }] : []));
}
