/*
 * Translates questions between the form that is played and the form that is edited. toEdited opens
 * a stored question for editing and toPlayed turns it back, while toAnswers takes in what a save
 * sends and toParts cuts a text up for display. They share one convention: the first marker in the
 * text belongs to the first answer, the second to the second, and so on. The functions build new
 * objects and leave the question they are given as it was.
 */
import type { BlankTuple, ContentQuestion } from '../../src/content/questions/records.ts';
import { QUESTION_TYPES } from '../../src/core/constants.ts';
import type { AnswerAttributes, QuestionPart, QuestionSummary, QuizAnswer } from '../../src/quizzes/editor/records.ts';
import type { StoredQuestion } from '../content/questions.ts';

/** A question as it is edited. The player reads another form. */
export interface EditedQuestion extends Pick<QuestionSummary, 'id' | 'status'> {
  type: ContentQuestion['type'];
  title: string;
  /** With "[ANSWER]" for each blank. */
  text: string;
  answers: QuizAnswer[];
  edited_after_quiz_publish: boolean;
  /**
   * The stored form has no such field, so toEdited derives it from the number: 70003 is odd and
   * gets both levels, 70002 gets only level 2.
   */
  stream_ids: number[];
}

const blank = '[ANSWER]';
const { THE_BLANKS, OPEN_MULTIPLE, MATCHING, OPEN_ENDED, MULTIPLE_CHOICE } = QUESTION_TYPES;
/**
 * The types in which a right option has to be marked. In the others an answer without a mark
 * counts as right.
 */
const choices: string[] = [QUESTION_TYPES.MULTIPLE_CHOICE_MULTIPLE_ANSWERS, QUESTION_TYPES.DICTATE_MULTIPLE];
const isInParts = ({ type }: { type: string }) => type === THE_BLANKS || type === OPEN_MULTIPLE;

/** The text of a question with blanks: each part with the answer that follows it. */
export function toParts(question: EditedQuestion): QuestionPart[] | undefined {
  // Undefined tells the caller to show the plain text instead.
  if (!isInParts(question)) return;
  // Splitting gives one piece more than there are markers. "It is [ANSWER]." becomes "It is " with
  // the first answer and "." with none, as spreading undefined adds nothing.
  const parts = question.text.split(blank).map((question_part, index) => ({
    ...question.answers[index],
    question_part,
  }));
  // A text that ends in a marker leaves an empty last piece, which an open question does without.
  // An empty text therefore gives an empty list.
  const last = parts.at(-1);
  return question.type === OPEN_MULTIPLE && last?.question_part === '' ? parts.slice(0, -1) : parts;
}

/** The answers of a save replace all that there were. */
export const toAnswers = (sent: AnswerAttributes[]): QuizAnswer[] =>
  sent.map(({ answer_variations_attributes = [], answer = null, ...rest }, index) => ({
    ...rest,
    id: index + 1,
    answer,
    answer_variations: answer_variations_attributes.map((variation, place) => ({ ...variation, id: place + 1 })),
  }));

export function isValid({ type, title, text, answers }: EditedQuestion) {
  // Markers do not count as text: without a title, a lone "[ANSWER]" is not enough.
  if (!title && !text.replaceAll(blank, '')) return false;
  if (type === OPEN_ENDED || type === MULTIPLE_CHOICE) return true;
  // Two markers split the text into three pieces, so one less than the pieces is the number of
  // blanks.
  if (isInParts({ type }) && text.split(blank).length - 1 !== answers.length) return false;
  // One answer with text will do, but among options it must also be one that is marked as right.
  return answers.some(({ answer, is_correct }) => answer && (is_correct || !choices.includes(type)));
}

export function toEdited(question: StoredQuestion): EditedQuestion {
  const { id, type, title, question_display: display, answers, answer_variations: definitions = [] } = question;
  const blanks = typeof display === 'string' ? [] : display.filter((part) => typeof part !== 'string');
  return {
    id,
    type,
    title: title ?? '',
    text: typeof display === 'string' ? display : display.map((p) => (typeof p === 'string' ? p : blank)).join(''),
    answers: answers.map((answer) => {
      // The tuple is found by its link and not by its place. Its second element is skipped,
      // because the answer itself holds that text; without a tuple, hint and rules stay undefined
      // and add nothing.
      const [hint, , rules] = blanks.find(([, , , link]) => link.answer_id === answer.id) ?? [];
      const own = definitions.filter(({ answer_id }) => answer_id === answer.id);
      return {
        id: answer.id,
        answer: answer.answer_display,
        is_correct: answer.is_correct,
        answer_variations: type === MATCHING ? own : answer.answer_variations,
        ...rules,
        ...(hint && { hint }),
      };
    }),
    status: 'active',
    edited_after_quiz_publish: false,
    stream_ids: id % 2 ? [1, 2] : [2],
  };
}

export function toPlayed(question: EditedQuestion): StoredQuestion {
  const { id, type, title, text, answers } = question;
  // Numbering by place again keeps the links in the blanks and the definitions in step with the
  // answers.
  const numbered = answers.map((answer, index) => ({ ...answer, id: index + 1 }));
  const parts = text.split(blank).flatMap((part, index): (string | BlankTuple)[] => {
    const answer = numbered[index];
    // The piece after the last blank has no answer and stands alone.
    if (!answer) return [part];
    const { hint = null, case_sensitive, punctuation_sensitive } = answer;
    return [part, [hint, answer.answer ?? '', { case_sensitive, punctuation_sensitive }, { answer_id: answer.id }]];
  });
  // For matching, the first variation of an answer serves as its definition. The list is then
  // turned by one place, so 1, 2, 3 is shown as 2, 3, 1 and a definition does not stand beside its
  // own answer; answer_id still tells which belong together.
  const definitions = numbered.map(({ id: answer_id, answer_variations = [] }) => ({
    id: answer_id + 100,
    answer_id,
    answer_text: answer_variations[0]?.answer_text ?? '',
  }));
  return {
    id,
    type,
    title,
    time_estimate_in_seconds: 30,
    question_display: isInParts(question) ? parts : text,
    answers: numbered.map(({ id: answerId, answer, is_correct, answer_variations }) => ({
      id: answerId,
      answer_display: answer ?? '',
      answer_variations: type === MATCHING ? [] : answer_variations,
      is_correct: is_correct ?? !choices.includes(type),
    })),
    ...(type === MATCHING && { answer_variations: [...definitions.slice(1), ...definitions.slice(0, 1)] }),
  };
}
