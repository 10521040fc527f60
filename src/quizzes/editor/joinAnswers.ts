import { toAnswerVariationsAttributes } from './questions/questionText.ts';
import type { AnswerAttributes, QuizAnswer } from './records.ts';

/**
 * The servers take the answers of a question only whole, and it may be open on several devices. So those that were left alone
 * here since `former` stay as the servers have them by now. Where answers have changed places, nobody can tell which is which.
 */
export function joinAnswers(
  former: readonly QuizAnswer[],
  own: AnswerAttributes[],
  theirs: readonly QuizAnswer[],
): AnswerAttributes[] {
  const known = former.map(({ answer }) => answer);
  const hasMoved = (answers: readonly AnswerAttributes[]) =>
    answers.some(({ answer = null }, place) => answer !== known[place] && known.includes(answer));
  const [first] = own;
  if (!first || hasMoved(own) || hasMoved(theirs)) return own;
  const kept = own.flatMap((answer, place) => {
    const before = former[place];
    if (!before || JSON.stringify(answer) !== JSON.stringify(writeLike(answer, before))) return answer;
    const present = theirs[place];
    return present ? writeLike(answer, present) : [];
  });
  return [...kept, ...theirs.slice(former.length).map((answer) => writeLike(first, answer))];
}

/** With the fields that this type of question sends. */
function writeLike(own: AnswerAttributes, answer: QuizAnswer): AnswerAttributes {
  const written: Record<string, unknown> = { ...answer, ...toAnswerVariationsAttributes(answer) };
  return Object.fromEntries(Object.keys(own).map((name) => [name, written[name]]));
}
