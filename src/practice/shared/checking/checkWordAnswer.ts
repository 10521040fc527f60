import { applyAnswerRules, normalizeTyped, PUNCTUATION } from './answerRules.ts';
import type { AnswerRules, WordCheckResult } from './records.ts';

const OPTIONAL_PARTS = /\([^)]*\)/g;
/** Learners who know several answers separate them with these. */
const SEPARATORS = /[/,;]/;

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

  const isAccepted = createMatcher(
    [word, expected, ...alternatives, ...spellOut(word).flatMap(withAlternatives)],
    rules,
  );
  if (isAccepted(answer) || answer.split(SEPARATORS).every(isAccepted))
    return { isCorrect: true, isCausedByCheckOnRules: false, typoError: false };

  const last = alternatives.at(-1);
  return {
    isCorrect: false,
    isCausedByCheckOnRules: last !== undefined && createMatcher([last], {})(answer),
    typoError: last === undefined || read(answer, rules).length === read(last, rules).length,
  };
}

const withAlternatives = (text: string) => (text.includes('/') ? [text, ...text.split('/')] : text);

/** Each optional part at least doubles the texts. Those that would make more characters than this are left out. */
const MAX_SPELLED_OUT = 20_000;

/** The word with and without each of its optional parts, since nobody types the parentheses. */
function spellOut(word: string): string[] {
  let texts = [word];
  for (const [part] of word.matchAll(OPTIONAL_PARTS)) {
    const choices = ['', ...part.slice(1, -1).split('/')];
    if (texts.length * choices.length * word.length > MAX_SPELLED_OUT) break;
    texts = texts.flatMap((text) => choices.map((choice) => text.replace(part, () => choice)));
  }
  return texts.map((text) => text.replace(OPTIONAL_PARTS, ''));
}

function createMatcher(expected: string[], rules: AnswerRules) {
  const asWritten = new Set(expected.map((text) => text.trim()));
  const asRead = new Set([...asWritten].flatMap((text) => readBothWays(text, rules)));
  return (answer: string): boolean => {
    const [answerRead, ...otherwise] = readBothWays(answer, rules);
    // Without punctuation nothing is left of "?". It is then compared as typed, or it would match the empty text in
    // "hello /".
    if (!answerRead) return answer !== '' && asWritten.has(answer);
    return [answerRead, ...otherwise].some((text) => asRead.has(text));
  };
}

/** Where punctuation does not count, a space may also replace it: "twenty one", "begin,began,begun". */
function readBothWays(text: string, rules: AnswerRules): string[] {
  const spaced = rules.punctuation ? text : text.replace(PUNCTUATION, ' ');
  return spaced === text ? [read(text, rules)] : [read(text, rules), read(spaced, rules)];
}

const read = (text: string, rules: AnswerRules): string => applyAnswerRules(text, rules).replace(/ {2,}/g, ' ').trim();
