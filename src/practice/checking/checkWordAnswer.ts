import { applyAnswerRules, normalizeApostrophes } from './answerRules.ts';
import type { AnswerRules, WordCheckResult } from './records.ts';

const PARENTHESES_PATTERN = /\([^)]*\)/g;

/**
 * Judges a typed answer, or a chosen option, against the word in the answer language. The word may hold alternatives,
 * "car / automobile", and parts that may be left out, "to go (away)".
 */
export function checkWordAnswer(
  userAnswer: string | null | undefined,
  expectedAnswer: string | null | undefined,
  rules: AnswerRules,
): WordCheckResult {
  const answer = normalizeApostrophes(userAnswer);
  const word = normalizeApostrophes(expectedAnswer);
  const hasOwnParentheses = answer.search(PARENTHESES_PATTERN) >= 0;
  const expected = hasOwnParentheses ? word : word.replace(PARENTHESES_PATTERN, '').trim();
  const hasCutParts = expected !== word;
  const alternatives = expected === '' ? [] : expected.split('/');

  // The whole text counts too: some learners type all alternatives.
  if ([expected, ...alternatives].some((text) => isSameAnswer(answer, text, rules, hasCutParts))) {
    return { isCorrect: true, isCausedByCheckOnRules: false, typoError: false };
  }
  const last = alternatives.at(-1);
  return {
    isCorrect: false,
    isCausedByCheckOnRules: last !== undefined && equalsIgnoringRules(answer, last, hasCutParts),
    typoError: last === undefined || read(answer, rules, hasCutParts).length === read(last, rules, hasCutParts).length,
  };
}

function equalsIgnoringRules(answer: string, expected: string, hasCutParts: boolean): boolean {
  return isSameAnswer(answer, expected, {}, hasCutParts);
}

function isSameAnswer(answer: string, expected: string, rules: AnswerRules, hasCutParts: boolean): boolean {
  const answerRead = read(answer, rules, hasCutParts);
  // Of "?" nothing may be left to compare. It then counts as typed, or it would match the blank in "hello /".
  if (answerRead === '') return answer !== '' && answer === expected.trim();
  return answerRead === read(expected, rules, hasCutParts);
}

function read(text: string, rules: AnswerRules, hasCutParts: boolean): string {
  const counted = applyAnswerRules(text, rules);
  // A part cut out of the middle leaves the spaces on both its sides, which nobody types.
  return (hasCutParts ? counted.replace(/\s{2,}/g, ' ') : counted).trim();
}
