import { EXERCISE_TYPE_CODES } from '../../core/constants.ts';
import type { AnswerPools } from '../engine/answerVariants.ts';
import { getCurrent, getWordByItemQueue, isSameQuestion, type PracticeEngine } from '../engine/practiceEngine.ts';
import type { AnswerReport, WordQueueItem } from '../records.ts';
import type { TypoCheckResult, TypoTuple } from '../shared/checking/records.ts';

/**
 * A run on the screen, one question at a time.
 *
 *                    wrong, maybe a typo              a typo
 *       ┌──► asked ─────────────────────► checking ──────────► typo
 *       │     │  │                            │                  │
 *       │     │  └─────────────┬──────────────┴──────────────────┘
 *       │     │                ▼
 *       │     │          right ◄── wrong      "Count as correct" leads from wrong to right
 *       │     ▼             │        │
 *       │  unknown          │        │
 *       │     │ postponed   │        │ recorded and reported
 *       └─────┴─────────────┴────────┘
 *
 * The learner moves on to the next question ("Next", Enter), or a timer does, which lets a spoken answer end first. With
 * `is_right_answer` on, a wrong answer stays open until the learner moves on: only then is it recorded and reported, and
 * an unknown word counts as wrong. A flash card is asked until the learner moves on, and the in-your-mind mode moves on
 * with the verdict.
 *
 * The answer that ends the run keeps its card for as long as every other, and until the servers have replied. Then the
 * results open. When the servers refuse it, everything can be pressed again.
 */
export interface RunState {
  phase: 'asked' | 'checking' | 'typo' | 'right' | 'wrong' | 'unknown';
  /** Counts the questions shown. The timers of an earlier one come to nothing. */
  turn: number;
  currentItem: WordQueueItem;
  /** The order when the question was shown. Every verdict starts from here, so none is recorded twice. */
  asked: PracticeEngine;
  /** The newest order: a step further once the answer is recorded. */
  engine: PracticeEngine;
  pools: AnswerPools;
  /** Of a multiple-choice item. */
  options: WordQueueItem[];
  picked?: { option: WordQueueItem; isCorrect: boolean };
  answerWord: string;
  /** False while the spelling mode hides the word. */
  showWord: boolean;
  /** In-your-mind mode: the translation is revealed. */
  viewTranslation: boolean;
  /** What the typo checker has found, until the next question. */
  typo?: TypoCheckResult;
  /** The run moves on by itself soon, so no "Next" is offered. */
  isMoveNear: boolean;
  isWaitingForSpeech: boolean;
  isSpeaking: boolean;
  /**
   * The question is just appearing. If it came by itself, an Enter may still be meant for the one before. One that has
   * replaced another on the screen takes nothing at first.
   */
  arrival?: 'called' | 'byItself' | 'inPlace';
  lastAnswer?: GivenAnswer;
  /** Of the answer that ends the run: its verdict is being read, its reply is awaited, or the servers refused it. */
  finish?: 'shown' | 'awaited' | 'refused';
  /** A restarted run is on the screen, but takes no answer before the server has replied. */
  isRestart: boolean;
  allowsTypoCheck: boolean;
}

/** An answer as it is reported. The order is added when the report leaves. */
export type GivenAnswer = Omit<AnswerReport, 'word_queue' | 'is_exercise_finished'>;

export type RunTimer = 'hideWord' | 'endFade' | 'move' | 'offerNext';

export type RunEffect =
  | { type: 'wait'; timer: RunTimer; turn: number; ms: number }
  /** Until everybody has seen that the question is another one. Then its arrival ends. */
  | { type: 'awaitNotice'; turn: number }
  | { type: 'speakAnswer' }
  /** What is spoken ends. What is still being fetched no longer counts as speech, and plays if it comes in time. */
  | { type: 'endSpeech' }
  | { type: 'checkTypo'; tuple: TypoTuple }
  | { type: 'report'; answer: GivenAnswer };

export interface Step {
  run: RunState;
  effects: RunEffect[];
}
export const stay = (run: RunState): Step => ({ run, effects: [] });

export const getSettings = (run: RunState) => run.asked.config.getAllConfiguration();

export const getText = (run: RunState, item: WordQueueItem, locale: string) =>
  getWordByItemQueue(run.asked, item, locale) ?? '';

/** The expected answer. */
export const getAnswer = (run: RunState) => getText(run, run.currentItem, run.currentItem.answer_locale);

/** The id of the question's speaker button, which also shows the speech that the page starts. */
export const getSpeakerId = ({ currentItem, viewTranslation }: Pick<RunState, 'currentItem' | 'viewTranslation'>) =>
  `${currentItem.word_id}${viewTranslation}`;

export const minTimeToNextMs = 1000;

/** How long a wrong answer or an unknown word is shown, and in the spelling mode the word itself. */
export const getTimeToNext = (run: RunState) => Number(getSettings(run).flash_word_speed) || minTimeToNextMs;

export const isFlashCard = ({ currentItem }: RunState) => currentItem.display_type === EXERCISE_TYPE_CODES.LEARNING;
export const isInYourMind = ({ currentItem }: RunState) =>
  currentItem.display_type === EXERCISE_TYPE_CODES.IN_YOUR_MIND;
export const isSpelling = ({ currentItem }: RunState) => currentItem.display_type === EXERCISE_TYPE_CODES.SPELLING;

/** The last answer is on its way, and nothing can be changed about it. */
export const isFinishing = ({ finish }: RunState) => finish === 'shown' || finish === 'awaited';

/** No answer is accepted now. */
export const isBlocked = (run: RunState): boolean =>
  run.phase !== 'asked' || run.isRestart || run.arrival === 'inPlace' || (run.showWord && isSpelling(run));

/** False when it was answered elsewhere meanwhile: the verdict is for the learner alone. */
export const isStillAsked = ({ asked, currentItem }: RunState) => isSameQuestion(getCurrent(asked), currentItem);
