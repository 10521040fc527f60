/*
 * Plays many random runs in both modes and checks what must hold for each: it ends, it always has
 * a question until then, and saving and resuming it changes nothing. Answers, postponed cards and
 * changed settings are drawn from a source seeded per run, so the seed in a failure message is
 * enough to play that run again. A change of settings goes through a new start with the queue it
 * returns.
 */
import { expect, test } from 'vitest';
import { randomInt, seedRandom } from '../../core/random.ts';
import type { AllConfiguration } from '../records.ts';
import { changeAnswerLanguage, type NextRun, restartWithSettings, saveSettings } from './configurationChanges.ts';
import {
  getCurrent,
  getWordQueue,
  handleQuestionAnswered,
  isExerciseFinished,
  type PracticeEngine,
  postponeCurrent,
} from './practiceEngine.ts';
import type { Random } from './random.ts';
import { direction, startLearning, startRounds } from './testRuns.ts';

const RUNS = 300;
/** Far beyond any run that ends. */
const MAX_STEPS = 2000;
/** Each may start the run anew, so a run with changes without end would have none itself. */
const MAX_CHANGES = 6;

test.each(['rounds', 'learn mode'])('%s: every run ends, loses no word and can be resumed at any card', (mode) => {
  for (let seed = 1; seed <= RUNS; seed++) playRun(mode === 'rounds' ? startRounds : startWithRandomDoses(seed), seed);
});

type Start = typeof startRounds;

function playRun(start: Start, seed: number) {
  // The steps of a run share this one source, so an added or moved draw changes everything that
  // follows for the same seed.
  const random = seedRandom(seed);
  const isLikely = (share: number) => random() < share;
  const wordCount = randomInt(1, 9, random);
  const goOn = (next: NextRun) => start(wordCount, next.configuration, next.word_queue, random);
  const settings = drawSettings(random);
  // A new run has one round until its settings are saved.
  let engine = goOn(saveSettings(start(wordCount, settings), changeRounds(random, settings)));
  let changes = 0;

  for (let step = 0; !isExerciseFinished(engine); step++) {
    expect(step, `seed ${seed} ends`).toBeLessThan(MAX_STEPS);
    expect(getCurrent(engine), `seed ${seed}, step ${step}: a question`).toBeDefined();
    expectSameAfterResume(start, engine, `seed ${seed}, step ${step}`);

    // At most 8% of the steps change a setting. Of the others a tenth postpones the card, and the
    // rest answer it, 70% of them rightly.
    if (changes < MAX_CHANGES && isLikely(0.08)) {
      changes++;
      const change = drawFrom([saveSettings, changeAnswerLanguage, restartWithSettings], random);
      engine = goOn(change(engine, changeOneSetting(random, engine.config.getAllConfiguration())));
      expect(getCurrent(engine), `seed ${seed}, step ${step}: a question after new settings`).toBeDefined();
    } else {
      engine = isLikely(0.1) ? postponeCurrent(engine, random) : handleQuestionAnswered(engine, isLikely(0.7), random);
    }
  }
  expectEveryWordDone(engine, `seed ${seed}`);
}

function startWithRandomDoses(seed: number): Start {
  // A source of its own keeps these draws from shifting those of playRun. The doses are drawn
  // once, outside the returned function, because each resume within a run must start with the same
  // ones.
  const random = seedRandom(-seed);
  const draw = () => randomInt(1, 5, random);
  const doses: [number, number, number] = [draw(), draw(), draw()];
  return (wordCount, settings, queue, source) => startLearning(wordCount, doses, settings ?? {}, queue, source);
}

function drawSettings(random: Random): AllConfiguration {
  const isOn = () => random() < 0.5;
  // Two steps are fixed, so no learn run is drawn with all of its steps off.
  const steps = { learn_flash_cards: isOn(), learn_multiple_choice: true, learn_hints: isOn(), learn_test: true };
  return { ...direction, ...steps, num_rounds: 1, mixed: isOn(), repeat: isOn(), shuffle: isOn() };
}

function changeOneSetting(random: Random, settings: AllConfiguration): AllConfiguration {
  return drawFrom(
    [
      changeRounds(random, settings),
      { ...settings, mixed: !settings.mixed },
      { ...settings, answer_locale: settings.question_locale, question_locale: settings.answer_locale },
      { ...settings, shuffle: !settings.shuffle },
    ],
    random,
  );
}

function changeRounds(random: Random, settings: AllConfiguration): AllConfiguration {
  return { ...settings, num_rounds: randomInt(1, 4, random) };
}

function drawFrom<Entry>(entries: [Entry, ...Entry[]], random: Random): Entry {
  return entries[randomInt(0, entries.length - 1, random)] ?? entries[0];
}

function expectSameAfterResume(start: Start, engine: PracticeEngine, message: string) {
  const saved = JSON.stringify(getWordQueue(engine));
  // With shuffle on, the resumed run would mix its open questions again and could not match the
  // saved order.
  const settings = { ...engine.config.getAllConfiguration(), shuffle: false };
  const resumed = start(engine.words.length, settings, JSON.parse(saved));
  expect(JSON.stringify(getWordQueue(resumed)), message).toBe(saved);
}

function expectEveryWordDone(engine: PracticeEngine, message: string) {
  const queue = getWordQueue(engine);
  expect(queue.progress_percentage, message).toBe(100);
  if (engine.exerciseTypeCode === 'learn') {
    expect(queue.learned_words_count, message).toBe(engine.words.length);
    // The learn mode saves an empty `normal` list, so the verdicts below exist only for the
    // rounds.
    return;
  }
  // A later answer replaces an earlier one for the same word: wrong and then right leaves right.
  const lastVerdicts = new Map(queue.normal.map((item) => [item.word_id, item.correct]));
  expect(lastVerdicts.size, message).toBe(engine.words.length);
  // Without repetition a wrong word is not asked again, so a wrong last verdict is allowed there.
  if (engine.config.willEndOnlyWhenEverythingCorrect())
    expect([...lastVerdicts.values()], message).not.toContain(false);
}
