import type { TypoCheckResult } from '../../../practice/shared/checking/records.ts';
import { getAnswerKind } from '../../shared/question/answerKind.ts';
import {
  type BlankAnswerState,
  type BlankStates,
  getCorrectAnswerTexts,
  judgeAnswer,
} from '../../shared/question/checks.ts';
import { describeAnswer, getGivenTexts } from '../../shared/question/givenAnswer.ts';
import type { AnswerCheck, ContentQuestion } from '../records.ts';
import { count, isInQueue, leaveQueue, type QuestionRun, type Step, stay } from './runState.ts';

export function check(run: QuestionRun, question: ContentQuestion): Step {
  const kind = getAnswerKind(question);
  const hasText = kind !== 'pairs' && kind !== 'inMind';
  if (!question.check_backend_for_answer || !hasText || run.check) return judge(run, question);
  const userAnswer = getGivenTexts(run.answer).join(',');
  // The first option may be a wrong one.
  const expectedAnswer = getCorrectAnswerTexts(question.answers)[0] ?? '';
  return {
    run: { ...run, phase: 'judging' },
    effects: [{ type: 'askServer', questionId: question.id, userAnswer, expectedAnswer }],
  };
}

export function hearServer(run: QuestionRun, question: ContentQuestion, reply: AnswerCheck | undefined): Step {
  const heard = { ...run, check: reply, hasServerFailed: !reply };
  // An exam has no "Skip": when the server fails a second time, the answer is judged here.
  if (reply ? !reply.hint : run.hasServerFailed) return judge(heard, question, reply?.correct);
  // Options check themselves once enough are chosen, so the learner chooses anew.
  const hasOptions = getAnswerKind(question) === 'options';
  const answer = hasOptions ? { ...run.answer, preparedMultipleAnswers: {} } : run.answer;
  return stay({ ...heard, phase: 'asked', answer });
}

/** What the server calls right is right. Otherwise the answer is judged here. */
function judge(run: QuestionRun, question: ContentQuestion, isRightForServer = false): Step {
  const { isCorrect, typoError, blanks } = judgeAnswer(question, run.answer);
  const judged = { ...run, blanks: isRightForServer ? mapBlanks(blanks, () => ({ isCorrect: true })) : blanks };
  if (isCorrect || isRightForServer || !typoError || !run.rules.allowsTypoCheck)
    return conclude(judged, question, isCorrect || isRightForServer);
  const tuples = Object.values(blanks).map(({ value, alternativeAnswers }) => ({
    input_string: value.trim(),
    correct_strings: alternativeAnswers.map((text) => text.trim()),
  }));
  return { run: { ...judged, phase: 'checking' }, effects: [{ type: 'checkTypos', tuples }] };
}

/**
 * The reply is one list for all texts, with an entry for each accepted one. The learner is asked only when everything
 * that is wrong may be a typo.
 */
export function hearTypoChecker(
  run: QuestionRun,
  question: ContentQuestion,
  results: readonly TypoCheckResult[],
): Step {
  let read = 0;
  const blanks = mapBlanks(run.blanks, ({ isCorrect, alternativeAnswers }) => {
    const own = results.slice(read, (read += alternativeAnswers.length));
    return { typoAnswer: isCorrect ? undefined : own.find(({ typo }) => typo)?.correct_string };
  });
  const checked = { ...run, blanks, isTypoChecked: true };
  const isEveryWrongOneTypo = Object.values(blanks).every(({ isCorrect, typoAnswer }) => isCorrect || typoAnswer);
  return isEveryWrongOneTypo ? stay({ ...checked, phase: 'typo' }) : conclude(checked, question, false);
}

/** The place of the typo that is to be decided next. */
export function getOpenTypo({ phase, blanks }: Pick<QuestionRun, 'phase' | 'blanks'>): number | undefined {
  const open = Object.entries(blanks).find(([, { isCorrect }]) => !isCorrect);
  return phase === 'typo' && open ? Number(open[0]) : undefined;
}

/** The first typo that is rejected makes the whole answer wrong. */
export function decideTypo(run: QuestionRun, question: ContentQuestion, isAccepted: boolean): Step {
  const place = getOpenTypo(run);
  const decided = {
    ...run,
    blanks: mapBlanks(run.blanks, (_, index) =>
      index === place ? { isCorrect: isAccepted, typoCheckerAccepted: isAccepted } : {},
    ),
  };
  if (isAccepted && getOpenTypo(decided) !== undefined) return stay(decided);
  return conclude(decided, question, isAccepted);
}

const mapBlanks = (
  blanks: BlankStates,
  change: (blank: BlankAnswerState, index: number) => Partial<BlankAnswerState>,
): BlankStates =>
  Object.fromEntries(
    Object.entries(blanks).map(([index, blank]) => [index, { ...blank, ...change(blank, Number(index)) }]),
  );

/** The verdict is sent and counted, and the question is done. */
export function conclude(run: QuestionRun, question: ContentQuestion, isCorrect: boolean): Step {
  const { answer, blanks, isTypoChecked, rules } = run;
  // Of several answers in mind, each has been counted already.
  const isCounted = answer.marks.length > 1 || !isInQueue(run, question);
  const judged: QuestionRun = {
    ...run,
    phase: isCorrect ? 'right' : 'wrong',
    queue: leaveQueue(run, question),
    correctCount: run.correctCount + Number(isCorrect && !isCounted),
    incorrectCount: run.incorrectCount + Number(!isCorrect && !isCounted),
  };
  if (!isInQueue(run, question)) return stay(judged);
  const body = describeAnswer({ exerciseId: rules.exerciseId, question, answer, blanks, isTypoChecked });
  return { run: judged, effects: [count(judged), { type: 'send', answer: body }] };
}
