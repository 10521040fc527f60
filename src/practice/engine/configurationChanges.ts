import type { AllConfiguration, WordQueue } from '../records.ts';
import { applyRoundCount } from './applyRoundCount.ts';
import { ExerciseConfig } from './exerciseConfig.ts';
import { buildFreshMixedQueue, buildFreshQueue } from './freshQueue.ts';
import * as learning from './learningQueueData.ts';
import {
  getAllQuestionsQueueWithChangedLanguages,
  getWordQueue,
  hasProgress,
  type PracticeEngine,
} from './practiceEngine.ts';
import * as rounds from './questionQueueData.ts';

/** How a run goes on with other settings: saved into it, or as a new run that replaces it. */
export interface NextRun {
  request: 'save' | 'restart';
  configuration: AllConfiguration;
  word_queue: WordQueue;
}

/** The language menu. A restart costs the learner the answers given so far, so it asks first. */
export function changeAnswerLanguage(engine: PracticeEngine, configuration: AllConfiguration): NextRun {
  const beginsOrEndsMixed = configuration.mixed || engine.config.isMixed();
  return {
    request: hasProgress(engine) && beginsOrEndsMixed ? 'restart' : 'save',
    configuration,
    word_queue: fitQueue(engine, configuration),
  };
}

/** The settings modal's save button. */
export function saveSettings(engine: PracticeEngine, configuration: AllConfiguration): NextRun {
  // A mixed run that stays mixed goes on: no other setting may cost the learner the answers given so far.
  const keepsAnswers = configuration.mixed && engine.config.isMixed() && hasProgress(engine);
  const fitting = keepsAnswers ? getWordQueue(engine) : fitQueue(engine, configuration);
  const word_queue = engine.exerciseTypeCode === 'learn' ? fitting : fitRounds(engine, configuration, fitting);
  return { request: 'save', configuration, word_queue };
}

/** The settings modal's restart button. Settings that the mode cannot work with are dropped. */
export function restartWithSettings(engine: PracticeEngine, edited: AllConfiguration): NextRun {
  const saved = engine.config.getAllConfiguration();
  const configuration = hasConfigChanged(edited, saved) && canPractiseWith(engine, edited) ? edited : saved;
  return { request: 'restart', configuration, word_queue: buildRestartQueue(engine, configuration) };
}

/** Whether any key of the first has another value in the second. */
export function hasConfigChanged(first: AllConfiguration, second: AllConfiguration): boolean {
  return (Object.keys(first) as (keyof AllConfiguration)[]).some((key) => first[key] !== second[key]);
}

function fitQueue(engine: PracticeEngine, configuration: AllConfiguration): WordQueue {
  const endsMixed = !configuration.mixed && engine.config.isMixed();
  if (engine.exerciseTypeCode === 'learn') {
    if (configuration.mixed) return learning.getWordQueueData(engine);
    if (endsMixed) return learning.getWordQueueDataAfterMixed(engine, configuration);
  } else {
    if (configuration.mixed) return buildFreshMixedQueue(engine.words, engine.exerciseTypeCode, configuration);
    if (endsMixed) return buildFreshQueue(engine.words, engine.exerciseTypeCode, configuration);
  }
  return getAllQuestionsQueueWithChangedLanguages(engine, configuration);
}

function buildRestartQueue(engine: PracticeEngine, configuration: AllConfiguration): WordQueue {
  if (engine.exerciseTypeCode === 'learn') {
    return configuration.mixed
      ? learning.getWordQueueRestartData(engine)
      : learning.getWordQueueRestartDataAfterMixed(engine, configuration);
  }
  const queue = configuration.mixed
    ? rounds.getWordQueueWithMixedLanguages(engine, configuration)
    : rounds.getWordQueueRestartDataAfterMixed(engine, configuration);
  return fitRounds(engine, configuration, queue);
}

function fitRounds(engine: PracticeEngine, configuration: AllConfiguration, queue: WordQueue): WordQueue {
  return applyRoundCount(queue, configuration.num_rounds ?? 1, engine.config.getNumberOfRounds() ?? 1);
}

const MIN_LEARN_CARDS = 2;

/** The learn mode needs more than one kind of question. */
export function canPractiseWith(engine: PracticeEngine, configuration: AllConfiguration): boolean {
  const cards = new ExerciseConfig(configuration).getLearnCards().filter((card) => card.value);
  return engine.exerciseTypeCode !== 'learn' || cards.length >= MIN_LEARN_CARDS;
}
