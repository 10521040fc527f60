import { applyAnswerRules, normalizeTyped } from './answerRules.ts';
import type { AnswerRules, WordCheckResult } from './records.ts';

const OPTIONAL_PARTS = /\([^)]*\)/g;
const PARENTHESES = /[()]/g;

/**
 * Judges a typed answer, or a chosen option, against the word in the answer language. The word may hold alternatives,
 * "car / automobile", and parts that may be left out, "to go (away)".
 */
export function checkWordAnswer(
  userAnswer: string | null | undefined,
  expectedAnswer: string | null | undefined,
  rules: AnswerRules,
): WordCheckResult {
  const answer = normalizeTyped(userAnswer);
  const word = normalizeTyped(expectedAnswer);
  const hasOwnParentheses = answer.search(OPTIONAL_PARTS) >= 0;
  const expected = hasOwnParentheses ? word : normalizeTyped(word.replace(OPTIONAL_PARTS, ''));
  const alternatives = expected === '' ? [] : expected.split('/');
  // An optional part may also be typed, and nobody types its parentheses.
  const complete = word.replace(PARENTHESES, '');

  // The whole text counts too: some learners type all alternatives.
  const accepted = [expected, ...alternatives, complete, ...complete.split('/')];
  if (accepted.some((text) => isSameAnswer(answer, text, rules)))
    return { isCorrect: true, isCausedByCheckOnRules: false, typoError: false };

  const last = alternatives.at(-1);
  return {
    isCorrect: false,
    isCausedByCheckOnRules: last !== undefined && isSameAnswer(answer, last, {}),
    typoError: last === undefined || read(answer, rules).length === read(last, rules).length,
  };
}

function isSameAnswer(answer: string, expected: string, rules: AnswerRules): boolean {
  const answerRead = read(answer, rules);
  // Of "?" nothing may be left to compare. It then counts as typed, or it would match the blank in "hello /".
  if (answerRead === '') return answer !== '' && answer === expected.trim();
  return answerRead === read(expected, rules);
}

const read = (text: string, rules: AnswerRules): string => applyAnswerRules(text, rules).replace(/ {2,}/g, ' ').trim();
