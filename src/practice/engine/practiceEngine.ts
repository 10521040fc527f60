/*
 * Gives both kinds of run one set of functions, where a check of the exercise type hands the call
 * to the learn mode or to the rounds. Nothing is kept here, so a caller must go on with the engine
 * it gets back. A run is created, then answered or postponed card by card until it is finished,
 * and the queue read from it can be passed in again to resume it.
 */
import type { Direction, WordQueue, WordQueueItem } from '../records.ts';
import { type AnswerPools, buildAnswerPools, drawAnswerVariants } from './answerVariants.ts';
import * as learning from './learningQuestionQueue.ts';
import * as learningData from './learningQueueData.ts';
import * as rounds from './questionQueue.ts';
import * as roundsData from './questionQueueData.ts';
import type { Random } from './random.ts';

/**
 * The order of one run, whatever its mode. Engines are plain values: each change gives a new one, and the former stays
 * as it was.
 */
export type PracticeEngine = rounds.QuestionQueue | learning.LearningQuestionQueue;

export type PracticeRun = rounds.RoundRun | learning.LearnRun;

export function createPracticeEngine(run: PracticeRun, random: Random): PracticeEngine {
  return run.exercise_type_code === 'learn'
    ? learning.createLearningQuestionQueue(run, random)
    : rounds.createQuestionQueue(run, random);
}

export function getCurrent(engine: PracticeEngine): WordQueueItem | undefined {
  return engine.exerciseTypeCode === 'learn' ? learning.getCurrent(engine) : rounds.getCurrent(engine);
}

/** Asks a question now, unless it is not to be asked any more, or only at the end. */
export const askFirst = (engine: PracticeEngine, isWanted: (item: WordQueueItem) => boolean): PracticeEngine =>
  engine.exerciseTypeCode === 'learn' ? learning.askFirst(engine, isWanted) : rounds.askFirst(engine, isWanted);

type Question = Pick<WordQueueItem, 'word_id' | 'display_type' | 'answer_locale'>;
/**
 * Compares by value, because turning or answering a card makes a new object. The same word in
 * another display type or direction is another question. Without a first question the word ids
 * already differ, so the later lines never read from undefined.
 */
export const isSameQuestion = (one: Question | undefined, other: Question) =>
  one?.word_id === other.word_id &&
  one.display_type === other.display_type &&
  one.answer_locale === other.answer_locale;

/** A flash card is "answered" correctly when the learner moves on. */
export function handleQuestionAnswered(engine: PracticeEngine, isCorrect: boolean, random: Random): PracticeEngine {
  // Only the learn mode takes the random source; in the rounds a wrong word comes back at a fixed
  // position.
  return engine.exerciseTypeCode === 'learn'
    ? learning.handleQuestionAnswered(engine, isCorrect, random)
    : rounds.handleQuestionAnswered(engine, isCorrect);
}

/**
 * Gives no verdict: in the rounds the score and the answered list stay as they are, and only the
 * new place of the card is drawn.
 */
export function postponeCurrent(engine: PracticeEngine, random: Random): PracticeEngine {
  return engine.exerciseTypeCode === 'learn'
    ? learning.postponeCurrent(engine, random)
    : rounds.postponeCurrent(engine, random);
}

export function isExerciseFinished(engine: PracticeEngine): boolean {
  return engine.exerciseTypeCode === 'learn' ? learning.isExerciseFinished(engine) : rounds.isExerciseFinished(engine);
}

/** Whether a restart would lose answers. The learn mode never asks. */
export function hasProgress(engine: PracticeEngine): boolean {
  // In the rounds both sets are filled again from the saved answers, so a resumed run can have
  // progress before its first new answer.
  return engine.exerciseTypeCode !== 'learn' && engine.correctCount.size + engine.incorrectCount.size > 0;
}

export function getScore(engine: PracticeEngine) {
  return engine.exerciseTypeCode === 'learn' ? learningData.getScore(engine) : roundsData.getScore(engine);
}

/** The whole order, as it goes to the servers. */
export function getWordQueue(engine: PracticeEngine): WordQueue {
  return engine.exerciseTypeCode === 'learn'
    ? learningData.getWordQueueData(engine)
    : roundsData.getAllQuestionsQueue(engine);
}

/**
 * Gives a queue, not an engine: the change takes effect once a new engine is created from it.
 */
export function getAllQuestionsQueueWithChangedLanguages(engine: PracticeEngine, direction: Direction): WordQueue {
  return engine.exerciseTypeCode === 'learn'
    ? learningData.getAllQuestionsQueueWithChangedLanguages(engine, direction)
    : roundsData.getAllQuestionsQueueWithChangedLanguages(engine, direction);
}

/**
 * Built from the words and the settings alone, so the pools do not depend on how far the run has
 * come.
 */
export function prepareAnswerVariantsMC(engine: PracticeEngine): AnswerPools {
  return buildAnswerPools(engine.words, engine.config.getAllConfiguration());
}

export function getAnswersVariants(
  engine: PracticeEngine,
  pool: WordQueueItem[] | undefined,
  random: Random,
): WordQueueItem[] {
  const current = getCurrent(engine);
  return current ? drawAnswerVariants(current, pool ?? [], random) : [];
}

export function getWordByItemQueue(engine: PracticeEngine, item: WordQueueItem, locale: string): string | undefined {
  const word = engine.words.find(({ id }) => id === item.word_id);
  // An unknown word gives undefined in the learn mode and an empty text elsewhere. A known word
  // without a text in this locale gives an empty text in both.
  if (!word && engine.exerciseTypeCode === 'learn') return undefined;
  return word?.data[locale] ?? '';
}
