import type { TypoTuple } from '../../../practice/shared/checking/records.ts';
import type { BlankStates } from '../../shared/question/checks.ts';
import type { GivenAnswer } from '../../shared/question/givenAnswer.ts';
import type { AnswerCheck, ContentQuestion, ExerciseAnswerBody } from '../records.ts';

/**
 * An exercise on the screen, one question at a time.
 *
 *               the server judges some answers first
 *      ┌──────────────────────────────────────────┐
 *      │  ┌─────── a tip, or no reply ──── judging ◄┘
 *      │  ▼                                   │
 *   ┌─ asked ────────────┬────────────────────┤
 *   │  ▲                 │ wrong, maybe typos │
 *   │  │                 ▼                    │
 *   │  │              checking ──► typo ⟲     │      the learner decides about one typo after the other
 *   │  │                 │          │         │
 *   │  │                 └────┬─────┴─────────┘
 *   │  │ next                 ▼
 *   └──┴─────────────── right, wrong
 *   skip
 *
 * The verdict is final: it is sent and counted, and the question leaves the queue. In the in-your-mind type the learner
 * gives it, which also leads to the next question. A reply that comes later than that belongs to no question any more.
 */
export interface QuestionRun {
  phase: 'asked' | 'judging' | 'checking' | 'typo' | 'right' | 'wrong';
  /** Counts the questions shown. */
  turn: number;
  /** The question has just changed by itself. What is typed may be meant for the one before, and does not count. */
  isReplaced?: boolean;
  /** What is shown, perhaps rewritten to the learner's interests. None when everything is answered already. */
  question: ContentQuestion | undefined;
  /** Still to be answered, in their order. */
  queue: ContentQuestion[];
  answer: GivenAnswer;
  /** The typed texts, from the first check on. */
  blanks: BlankStates;
  isTypoChecked: boolean;
  /** What the server has said about this question. It is asked only once. */
  check?: AnswerCheck;
  /** It has said nothing the last time, be it about another question. */
  hasServerFailed?: boolean;
  /** In-your-mind: the answer shows. */
  isAnswerShowing: boolean;
  correctCount: number;
  incorrectCount: number;
  /** The last question is done. */
  isOver: boolean;
  rules: RunRules;
}

export interface RunRules {
  exerciseId: number;
  allowsTypoCheck: boolean;
  allowsSkip: boolean;
}

export type RunEffect =
  | { type: 'ask'; question: ContentQuestion }
  /** Until everybody has seen that the question is another one. */
  | { type: 'awaitNotice'; turn: number }
  | { type: 'askServer'; questionId: number; userAnswer: string; expectedAnswer: string }
  | { type: 'checkTypos'; tuples: TypoTuple[] }
  | { type: 'send'; answer: ExerciseAnswerBody }
  | { type: 'count'; correctCount: number; incorrectCount: number; wordsToGo: number }
  /** The learner has read the verdict on this question. */
  | { type: 'verdictRead'; questionId: number };

export interface Step {
  run: QuestionRun;
  effects: RunEffect[];
}
export const stay = (run: QuestionRun): Step => ({ run, effects: [] });

export const count = ({ correctCount, incorrectCount, queue }: QuestionRun): RunEffect => ({
  type: 'count',
  correctCount,
  incorrectCount,
  wordsToGo: queue.length,
});

/** False once it has a verdict, or was answered elsewhere meanwhile: then a verdict is for the learner alone. */
export const isInQueue = ({ queue }: QuestionRun, { id }: ContentQuestion) => queue.some((other) => other.id === id);
export const leaveQueue = ({ queue }: QuestionRun, { id }: ContentQuestion) => queue.filter((other) => other.id !== id);

/** The last question cannot be skipped: there would be nothing left to end the exercise with. */
export const canSkip = ({ rules, queue, phase, isAnswerShowing }: QuestionRun) =>
  rules.allowsSkip && queue.length > 1 && !isAnswerShowing && ['asked', 'judging', 'checking'].includes(phase);
