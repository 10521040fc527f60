import { normalizeTyped, PUNCTUATION } from '../../../practice/shared/checking/answerRules.ts';
import type { BlankTuple, ContentQuestion, QuestionAnswer } from '../../questions/records.ts';
import { getAnswerKind, getBlanks } from './answerKind.ts';
import { readAnswer } from './answerText.ts';
import type { GivenAnswer } from './givenAnswer.ts';

/** A typed text, judged by itself. */
export interface BlankAnswerState {
  value: string;
  isCorrect: boolean;
  correctAnswer: string;
  /** All texts that count. */
  alternativeAnswers: string[];
  /** What the typo checker takes the value for. */
  typoAnswer?: string;
  /** What the learner has decided about it. */
  typoCheckerAccepted?: boolean;
}
/** By the place of the blank in the question. The text of a question with one field is at 0. */
export type BlankStates = Record<number, BlankAnswerState>;

interface Verdict {
  isCorrect: boolean;
  /** Wrong, but worth a question to the typo checker. */
  typoError: boolean;
  blanks: BlankStates;
}

export function judgeAnswer(question: ContentQuestion, answer: GivenAnswer): Verdict {
  const blanks = checkTyped(question, answer);
  const judge = (isCorrect: boolean) => ({ isCorrect, typoError: false, blanks });
  switch (getAnswerKind(question)) {
    case 'text':
    case 'blanks':
      return { ...combineBlankResults(blanks), blanks };
    case 'options': {
      // As many are chosen as there are right ones. So nothing is missing when nothing wrong is among them.
      const chosen = Object.keys(answer.preparedMultipleAnswers).map((index) => question.answers[Number(index)]);
      return judge(chosen.every((option) => option?.is_correct));
    }
    case 'pairs':
      return judge(
        answer.matchedPairs.length === question.answers.length &&
          answer.matchedPairs.every(
            ({ answer_id, answer_variation_id }) => findDefinition(question, answer_id)?.id === answer_variation_id,
          ),
      );
    case 'inMind':
      return judge(answer.marks.every(Boolean));
  }
}

function checkTyped(question: ContentQuestion, answer: GivenAnswer): BlankStates {
  const { answers } = question;
  if (getAnswerKind(question) === 'text') return { 0: checkText(answer.userSingleAnswer, answers) };
  const blanks: BlankStates = {};
  for (const { index, blank } of getBlanks(question)) {
    // Time may be up before all are filled. What is empty is wrong.
    const value = answer.preparedMultipleAnswers[index] ?? '';
    const [, expected, rules, { answer_id }] = blank;
    const own = answers.filter(({ id }) => id === answer_id);
    blanks[index] = checkText(value, own, expected, rules);
  }
  return blanks;
}

function checkText(value: string, answers: QuestionAnswer[], expected?: string, rules?: BlankTuple[2]) {
  const alternativeAnswers = answers.flatMap(({ id }) => getAnswerVariants(answers, id));
  // Whoever is asked for "<b>word</b>" types the tags, too.
  const asWritten = answers.map(({ answer_display }) => answer_display);
  const isCorrect = countMatchingAnswers(value, [...alternativeAnswers, ...asWritten], rules) > 0;
  return { value, isCorrect, correctAnswer: expected ?? alternativeAnswers[0] ?? '', alternativeAnswers };
}

/** How many of the accepted texts the typed one matches. Diacritics always count. */
export function countMatchingAnswers(typed: string, accepted: readonly string[], rules: BlankTuple[2] = {}): number {
  const text = normalizeTyped(typed);
  // An answer of nothing but punctuation, such as "...", is compared as it stands.
  const isPunctuationDropped = !rules.punctuation_sensitive && text.replace(PUNCTUATION, '').trim() !== '';
  const read = (raw: string) => {
    const counted = isPunctuationDropped ? normalizeTyped(raw.replace(PUNCTUATION, '')) : normalizeTyped(raw);
    return rules.case_sensitive ? counted : counted.toLowerCase();
  };
  return text ? accepted.filter((other) => read(other) === read(text)).length : 0;
}

/** The texts that count as one answer. */
export const getAnswerVariants = (answers: readonly QuestionAnswer[], answerId: number): string[] =>
  answers
    .filter(({ id }) => id === answerId)
    .flatMap(({ answer_display, answer_variations = [] }) => [
      readAnswer(answer_display),
      ...answer_variations.map(({ answer_text }) => answer_text),
    ]);

/** A typo keeps the length of a text. The typo checker is asked only when all that is wrong may be one. */
export function combineBlankResults(blanks: BlankStates) {
  const wrong = Object.values(blanks).filter(({ isCorrect }) => !isCorrect);
  return {
    isCorrect: !wrong.length,
    typoError: wrong.every(({ value, alternativeAnswers }) =>
      alternativeAnswers.some((text) => text.trim().length === value.trim().length),
    ),
  };
}

/** The definition that belongs to a term. */
export const findDefinition = ({ answer_variations = [] }: ContentQuestion, answerId: number) =>
  answer_variations.find(({ answer_id }) => answer_id === answerId);

/** The one that is shown after a wrong answer. */
export const findCorrectAnswer = (answers: readonly QuestionAnswer[]) =>
  answers.findLast(({ is_correct }) => is_correct);

export const getCorrectAnswerTexts = (answers: readonly QuestionAnswer[]): string[] =>
  answers.filter(({ is_correct }) => is_correct).map(({ answer_display }) => answer_display);

/** The question as one line, with the placeholder and the answer of each blank: "The (animal/cat) sat". */
export function questionDisplayToText({ question_display: parts }: Pick<ContentQuestion, 'question_display'>): string {
  if (typeof parts === 'string') return parts;
  return parts.map((part) => (typeof part === 'string' ? part : ` (${part[0] ?? ''}/${part[1]}) `)).join('');
}
