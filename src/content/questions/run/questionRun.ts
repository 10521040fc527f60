import type { TypoCheckResult } from '../../../practice/shared/checking/records.ts';
import { getAnswerKind } from '../../shared/question/answerKind.ts';
import { type GivenAnswer, isComplete, noAnswer } from '../../shared/question/givenAnswer.ts';
import { countAnswers, isOpenQuestion } from '../countAnswers.ts';
import type { AnswerCheck, ContentQuestion, QuestionDisplay } from '../records.ts';
import { canSkip, count, isInQueue, leaveQueue, type QuestionRun, type RunRules, type Step, stay } from './runState.ts';
import { check, conclude, decideTypo, hearServer, hearTypoChecker } from './verdicts.ts';

export interface RunData extends RunRules {
  /** Those that are still to be answered. */
  questions: ContentQuestion[];
  correctCount: number;
  incorrectCount: number;
}

export type RunEvent =
  | { type: 'answer'; change: (former: GivenAnswer) => GivenAnswer }
  | { type: 'check' }
  /** Of the server; none when it has failed. */
  | { type: 'judged'; check?: AnswerCheck }
  | { type: 'typoChecked'; results: readonly TypoCheckResult[] }
  | { type: 'decideTypo'; isAccepted: boolean }
  /** In-your-mind: the answer shows. */
  | { type: 'reveal' }
  /** The learner had one of several answers in mind, or not; without `isKnown` this is open again. */
  | { type: 'mark'; index: number; isKnown?: boolean }
  /** The same for the only answer; after several, the learner goes on. */
  | { type: 'know'; isKnown: boolean }
  | { type: 'rewrite'; text: QuestionDisplay }
  | { type: 'skip' }
  | { type: 'next' }
  /** Outside the fields. */
  | { type: 'enter' }
  /** The questions as the servers have them: some may have been answered elsewhere. */
  | { type: 'catchUp'; questions: readonly ContentQuestion[] }
  /** Everybody has seen the question that has replaced another one. */
  | { type: 'noticed'; turn: number };

/** Also after the exercise was loaded again: the questions whose answers got lost come back. */
export function startRun({ questions, correctCount, incorrectCount, ...rules }: RunData, former?: QuestionRun): Step {
  const run: QuestionRun = {
    phase: 'asked',
    turn: former?.turn ?? 0,
    question: undefined,
    queue: questions,
    answer: noAnswer,
    blanks: {},
    isTypoChecked: false,
    isAnswerShowing: false,
    correctCount,
    incorrectCount,
    isOver: false,
    rules,
  };
  return moveOn(run);
}

export function advance(run: QuestionRun, event: RunEvent): Step {
  const { phase, question } = run;
  if (!question || run.isOver) return stay(run);
  if (run.isReplaced && event.type !== 'noticed' && event.type !== 'catchUp') return stay(run);
  switch (event.type) {
    case 'answer':
      return stay(phase === 'asked' ? { ...run, answer: event.change(run.answer) } : run);
    case 'check':
      return phase === 'asked' && isComplete(question, run.answer) ? check(run, question) : stay(run);
    case 'judged':
      return phase === 'judging' ? hearServer(run, question, event.check) : stay(run);
    case 'typoChecked':
      return phase === 'checking' ? hearTypoChecker(run, question, event.results) : stay(run);
    case 'decideTypo':
      return phase === 'typo' ? decideTypo(run, question, event.isAccepted) : stay(run);
    case 'reveal':
      return stay({ ...run, isAnswerShowing: true });
    case 'mark':
      return mark(run, question, event.index, event.isKnown);
    case 'know':
      return know(run, question, event.isKnown);
    case 'rewrite':
      return stay(phase === 'asked' ? { ...run, question: rewrite(question, event.text), answer: noAnswer } : run);
    case 'skip':
      return skip(run, question);
    case 'next': {
      if (phase !== 'right' && phase !== 'wrong') return stay(run);
      const { run: next, effects } = moveOn(run);
      return { run: next, effects: [{ type: 'verdictRead', questionId: question.id }, ...effects] };
    }
    case 'enter':
      // Says yes to what is asked, and otherwise goes on.
      return advance(run, phase === 'typo' ? { type: 'decideTypo', isAccepted: true } : { type: 'next' });
    case 'catchUp':
      return catchUp(run, question, event.questions);
    case 'noticed':
      return stay(event.turn === run.turn ? { ...run, isReplaced: false } : run);
  }
}

/** Shows the next question. After the last one, that one stays until the results open. */
function moveOn(run: QuestionRun): Step {
  const [question] = run.queue;
  if (!question) return stay({ ...run, isOver: true });
  const next: QuestionRun = {
    ...run,
    phase: 'asked',
    turn: run.turn + 1,
    question,
    answer: noAnswer,
    blanks: {},
    isTypoChecked: false,
    check: undefined,
    isAnswerShowing: false,
  };
  return { run: next, effects: [{ type: 'ask', question }] };
}

/** Marks count at once, and can be taken back. */
function mark(run: QuestionRun, { answers }: ContentQuestion, index: number, isKnown: boolean | undefined): Step {
  const former = run.answer.marks[index];
  const marks = answers.map((_, other) => (other === index ? isKnown : run.answer.marks[other]));
  const change = (counted: boolean) => Number(isKnown === counted) - Number(former === counted);
  const marked = {
    ...run,
    answer: { ...run.answer, marks },
    correctCount: run.correctCount + change(true),
    incorrectCount: run.incorrectCount + change(false),
  };
  return { run: marked, effects: [count(marked)] };
}

function know(run: QuestionRun, question: ContentQuestion, isKnown: boolean): Step {
  const hasSeveralAnswers = question.answers.length > 1;
  const answer = hasSeveralAnswers ? run.answer : { ...run.answer, marks: [isKnown] };
  if (getAnswerKind(question) !== 'inMind' || !run.isAnswerShowing || !isComplete(question, answer)) return stay(run);
  const { run: judged, effects } = conclude({ ...run, answer }, question, isKnown);
  const moved = moveOn(judged);
  return { run: moved.run, effects: [...effects, ...moved.effects] };
}

const rewrite = (question: ContentQuestion, text: QuestionDisplay): ContentQuestion => ({
  ...question,
  question_display_initial: question.question_display_initial ?? question.question_display,
  question_display: text,
});

/** What was answered elsewhere leaves the queue. The question on the screen stays once somebody has begun to answer it. */
function catchUp(run: QuestionRun, question: ContentQuestion, questions: readonly ContentQuestion[]): Step {
  const waiting = new Set(run.queue.map(({ id }) => id));
  const answered = questions.filter((other) => waiting.has(other.id) && !isOpenQuestion(other));
  if (!answered.length) return stay(run);
  const { correctCount, incorrectCount } = countAnswers(answered);
  const next = {
    ...run,
    queue: run.queue.filter(({ id }) => !answered.some((other) => other.id === id)),
    correctCount: run.correctCount + correctCount,
    incorrectCount: run.incorrectCount + incorrectCount,
  };
  const isBegun = run.phase !== 'asked' || run.answer !== noAnswer || run.isAnswerShowing;
  if (isBegun || isInQueue(next, question)) return { run: next, effects: [count(next)] };
  const { run: moved, effects } = moveOn({ ...next, isReplaced: true });
  return { run: moved, effects: [...effects, count(moved), { type: 'awaitNotice', turn: moved.turn }] };
}

function skip(run: QuestionRun, question: ContentQuestion): Step {
  if (!canSkip(run)) return stay(run);
  const { id, time_estimate_in_seconds } = question;
  const { exerciseId: exercise_id } = run.rules;
  const moved = moveOn({ ...run, queue: leaveQueue(run, question) });
  if (!isInQueue(run, question)) return moved;
  const answer = { exercise_id, question_id: id, is_skipped: true, time_estimate_in_seconds };
  return { run: moved.run, effects: [...moved.effects, count(moved.run), { type: 'send', answer }] };
}
