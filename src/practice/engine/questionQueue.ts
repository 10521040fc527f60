import type { ExerciseTypeCode } from '../../core/constants.ts';
import type { AllConfiguration, RunWord, WordQueue, WordQueueItem } from '../records.ts';
import { ExerciseConfig } from './exerciseConfig.ts';
import { bringToFront, countMatchingItems, drawReinsertPosition, REINSERT_POSITION, reinsert } from './itemOrder.ts';
import { type Random, shuffle } from './random.ts';

/**
 * The order of every mode but the learn mode: round after round, then the final list.
 *
 *               right, or wrong without `repeat`
 *     rounds ──┬────────────────────────────────► answered
 *       ▲      │
 *       ├──────┤ wrong with `repeat`: behind the next two questions; and once a word,
 *       │      │ while at least 5 questions are left, also to the end of the final list
 *       │      │
 *       └──────┘ postponed: there or anywhere later
 *
 * Once the rounds are empty the final list is asked, and what comes back goes into it.
 */
export interface QuestionQueue {
  exerciseTypeCode: Exclude<ExerciseTypeCode, 'learn'>;
  config: ExerciseConfig;
  words: RunWord[];
  questions: WordQueueItem[];
  finalQuestions: WordQueueItem[];
  answeredQuestions: WordQueueItem[];
  /** Score keys. A word once answered wrongly never gets into the first set again. */
  correctCount: ReadonlySet<ScoreKey>;
  incorrectCount: ReadonlySet<ScoreKey>;
}

/** The id of a word, followed by "mixed" for its second direction: the two count apart. */
type ScoreKey = number | `${number}mixed`;

/** With fewer questions left, a wrong word comes back soon enough without a second turn at the end. */
const MIN_REMAINING_FOR_FINAL_REPEAT = 5;

export interface RoundRun {
  exercise_type_code: Exclude<ExerciseTypeCode, 'learn'>;
  all_configuration: Partial<AllConfiguration>;
  words: RunWord[];
  word_queue: WordQueue;
}

export function createQuestionQueue(run: RoundRun, random: Random): QuestionQueue {
  const config = new ExerciseConfig(run.all_configuration);
  const answeredQuestions = run.word_queue.normal.filter(isAnswered);
  const questions = run.word_queue.normal.filter((item) => !isAnswered(item));
  const score = { correctCount: new Set<ScoreKey>(), incorrectCount: new Set<ScoreKey>() };
  for (const item of answeredQuestions) recordVerdict(score, item.word_id, item.correct === true);

  return {
    exerciseTypeCode: run.exercise_type_code,
    config,
    words: run.words,
    questions: config.doesShuffleQuestions() ? shuffle(questions, random) : questions,
    finalQuestions: run.word_queue.incorrect,
    answeredQuestions,
    ...score,
  };
}

export function isAnswered(item: WordQueueItem): boolean {
  return typeof item.correct === 'boolean';
}

function getQuestions(queue: QuestionQueue): WordQueueItem[] {
  return [...queue.questions, ...queue.finalQuestions];
}

export function getLength(queue: QuestionQueue): number {
  return getQuestions(queue).length;
}

export function getCurrent(queue: QuestionQueue): WordQueueItem | undefined {
  return queue.questions[0] ?? queue.finalQuestions[0];
}

/** Brings a question to the front of what is asked now: the rounds, and after them the final list. */
export function askFirst(queue: QuestionQueue, isWanted: (item: WordQueueItem) => boolean): QuestionQueue {
  return queue.questions.length
    ? { ...queue, questions: bringToFront(queue.questions, isWanted) }
    : { ...queue, finalQuestions: bringToFront(queue.finalQuestions, isWanted) };
}

export function isExerciseFinished(queue: QuestionQueue): boolean {
  return getLength(queue) === 0;
}

export function handleQuestionAnswered(queue: QuestionQueue, isCorrect: boolean): QuestionQueue {
  const item = getCurrent(queue);
  if (!item) return queue;

  const score = { correctCount: new Set(queue.correctCount), incorrectCount: new Set(queue.incorrectCount) };
  recordVerdict(score, item.is_mixed ? `${item.word_id}mixed` : item.word_id, isCorrect);
  const answered = {
    ...removeCurrent(queue),
    ...score,
    answeredQuestions: [...queue.answeredQuestions, { ...item, correct: isCorrect }],
  };
  return isCorrect || !queue.config.willEndOnlyWhenEverythingCorrect() ? answered : askAgain(answered, item);
}

function recordVerdict(
  { correctCount, incorrectCount }: { correctCount: Set<ScoreKey>; incorrectCount: Set<ScoreKey> },
  key: ScoreKey,
  isCorrect: boolean,
) {
  if (isCorrect && !incorrectCount.has(key)) correctCount.add(key);
  else incorrectCount.add(key);
}

function removeCurrent(queue: QuestionQueue): QuestionQueue {
  return queue.questions.length
    ? { ...queue, questions: queue.questions.slice(1) }
    : { ...queue, finalQuestions: queue.finalQuestions.slice(1) };
}

function askAgain(queue: QuestionQueue, item: WordQueueItem): QuestionQueue {
  const isAlsoAskedAtTheEnd =
    queue.questions.length >= MIN_REMAINING_FOR_FINAL_REPEAT &&
    !countMatchingItems(queue.finalQuestions, item, 'word_id');
  const finalQuestions = isAlsoAskedAtTheEnd ? [...queue.finalQuestions, item] : queue.finalQuestions;
  return putBack({ ...queue, finalQuestions }, item, REINSERT_POSITION);
}

function putBack(queue: QuestionQueue, item: WordQueueItem, position: number): QuestionQueue {
  return queue.questions.length
    ? { ...queue, questions: reinsert(queue.questions, item, position) }
    : { ...queue, finalQuestions: reinsert(queue.finalQuestions, item, position) };
}

export function postponeCurrent(queue: QuestionQueue, random: Random): QuestionQueue {
  const item = getCurrent(queue);
  if (!item) return queue;
  const rest = removeCurrent(queue);
  return putBack(rest, item, drawReinsertPosition(rest.questions.length, random));
}
