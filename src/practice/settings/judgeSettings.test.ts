/*
 * Checks which way out the settings dialog offers for a change: save, restart, too few kinds of
 * questions, or none. Each case lays its changes over the configuration of a prepared run, as the
 * dialog does, and reads the three flags as one word.
 */
import { expect, test } from 'vitest';
import { handleQuestionAnswered } from '../engine/practiceEngine.ts';
import { startLearning, startRounds } from '../engine/testRuns.ts';
import type { AllConfiguration } from '../records.ts';
import { judgeSettings } from './judgeSettings.ts';

const fresh = startRounds(2);
/**
 * The result is a run of its own; fresh has to stay unanswered, because the cases compare both.
 */
const answered = handleQuestionAnswered(fresh, true, Math.random);
/**
 * Two kinds are ticked, so dropping the hints leaves one, which is too few.
 */
const learning = startLearning(2, [2, 2, 2], { learn_hints: true, learn_test: true });

test.each<[string, typeof fresh, Partial<AllConfiguration>, string]>([
  ['nothing new', answered, {}, ''],
  ['a switch', answered, { capitals: true }, 'save'],
  ['both directions before any answer', fresh, { mixed: true }, 'save'],
  ['both directions after an answer', answered, { mixed: true }, 'restart'],
  ['both directions in the learn mode', learning, { mixed: true }, 'save'],
  ['another kind of question', learning, { learn_flash_cards: true }, 'restart'],
  ['too few kinds of questions', learning, { learn_hints: false }, 'too few'],
])('%s', (_case, engine, edited, verdict) => {
  const settings = { ...engine.config.getAllConfiguration(), ...edited };
  const { canApply, needRestart, hasTooFewSteps } = judgeSettings(engine, settings);
  // Too few is looked at first, so that case says nothing about the other two flags. An empty word
  // means there is nothing to apply.
  expect(hasTooFewSteps ? 'too few' : canApply ? (needRestart ? 'restart' : 'save') : '').toBe(verdict);
});
