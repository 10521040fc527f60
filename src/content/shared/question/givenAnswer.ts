import { QUESTION_TYPES } from '../../../core/constants.ts';
import type { ContentQuestion, ExerciseAnswerBody, MatchedPair } from '../../questions/records.ts';
import { getAnswerKind, getBlanks } from './answerKind.ts';
import { type BlankStates, getCorrectAnswerTexts } from './checks.ts';

/** What has been typed, chosen, matched or judged so far. */
export interface GivenAnswer {
  /** Of a question with one field. */
  userSingleAnswer: string;
  /** The texts of the filled blanks or the chosen options, by their place in the question. */
  preparedMultipleAnswers: Record<number, string>;
  matchedPairs: MatchedPair[];
  /** Whether the learner had each answer in mind. */
  marks: (boolean | undefined)[];
}
export const noAnswer: GivenAnswer = {
  userSingleAnswer: '',
  preparedMultipleAnswers: {},
  matchedPairs: [],
  marks: [],
};

/** Writes into a blank. An empty text takes it back. */
export function fillBlank(answer: GivenAnswer, place: number, text: string): GivenAnswer {
  const { [place]: _former, ...others } = answer.preparedMultipleAnswers;
  return { ...answer, preparedMultipleAnswers: text ? { ...others, [place]: text } : others };
}

/** The answer as texts: of all blanks or options, of the only field, or of the learner's own marks. */
export function getGivenTexts({ userSingleAnswer, preparedMultipleAnswers, marks }: GivenAnswer): string[] {
  const texts = Object.values(preparedMultipleAnswers);
  if (texts.length) return texts;
  return userSingleAnswer ? [userSingleAnswer] : marks.map(String);
}

/** Nothing is missing, so the answer can be checked. */
export function isComplete(question: ContentQuestion, answer: GivenAnswer): boolean {
  const { length: filledCount } = Object.values(answer.preparedMultipleAnswers).filter((text) => text.trim());
  switch (getAnswerKind(question)) {
    case 'text':
      return answer.userSingleAnswer.trim() !== '';
    case 'blanks':
      return filledCount === getBlanks(question).length;
    case 'options':
      return filledCount >= countOptionsToChoose(question);
    case 'pairs':
      return answer.matchedPairs.length === question.answers.length;
    case 'inMind':
      return answer.marks.filter((mark) => mark !== undefined).length >= question.answers.length;
  }
}

export const countOptionsToChoose = ({ type, answers }: ContentQuestion) =>
  type === QUESTION_TYPES.MULTIPLE_CHOICE ? 1 : Math.max(1, getCorrectAnswerTexts(answers).length);

interface Judged {
  exerciseId: number;
  question: ContentQuestion;
  answer: GivenAnswer;
  /** The typed texts, with what the learner has decided about typos. */
  blanks: BlankStates;
  /** The typo checker was asked, whatever it has found. */
  isTypoChecked?: boolean;
}

/** The answer as the servers hear of it. */
export function describeAnswer({ exerciseId, question, answer, blanks, isTypoChecked }: Judged): ExerciseAnswerBody {
  const { id, time_estimate_in_seconds } = question;
  const body = { exercise_id: exerciseId, question_id: id, answer_id: id, is_skipped: false, time_estimate_in_seconds };
  const typed = Object.values(blanks);
  const decisions = typed.map(({ typoCheckerAccepted }) => typoCheckerAccepted ?? null);
  const isDecided = decisions.some((decision) => decision !== null);
  const counted = typed.map(({ value, typoAnswer = value, typoCheckerAccepted }) =>
    typoCheckerAccepted ? typoAnswer : value,
  );
  switch (getAnswerKind(question)) {
    case 'options':
      return { ...body, answer_texts: Object.values(answer.preparedMultipleAnswers) };
    case 'pairs':
      return { ...body, matched_answers: answer.matchedPairs };
    case 'inMind': {
      const marks = answer.marks.map(String);
      const [answer_text] = marks;
      return { ...body, answer_id: null, ...(marks.length > 1 ? { answer_texts: marks } : { answer_text }) };
    }
    case 'text':
      return {
        ...body,
        answer_id: null,
        answer_text: counted[0],
        original_answer_text: answer.userSingleAnswer,
        typochecker_shown: isDecided,
        typochecker_accepted: isTypoChecked ? decisions.filter((decision) => decision !== null) : false,
      };
    case 'blanks':
      return {
        ...body,
        answer_texts: counted,
        original_answer_texts: isTypoChecked ? typed.map(({ value }) => value) : undefined,
        typochecker_shown: isDecided,
        typochecker_accepted: isTypoChecked ? decisions : false,
      };
  }
}
