/*
 * Plays runs in rounds and in the learn mode up to some point, changes their settings and checks
 * what comes out: whether the change is saved or restarts the run, and which questions remain. A
 * change yields a `NextRun`, whose queue is compared as short card text or fed into a new engine
 * that is played on. The tests go back to earlier engines after using them, so they rely on
 * answers and changes leaving their input untouched.
 */
import { expect, test } from 'vitest';
import type { AllConfiguration, WordQueueItem } from '../records.ts';
import { changeAnswerLanguage, type NextRun, restartWithSettings, saveSettings } from './configurationChanges.ts';
import {
  getCurrent,
  getWordQueue,
  handleQuestionAnswered,
  isExerciseFinished,
  type PracticeEngine,
} from './practiceEngine.ts';
import { direction, nameCard, startLearning, startRounds } from './testRuns.ts';

/**
 * Cards asked in this direction carry the ' mark in the expected text.
 */
const turned = { answer_locale: 'nl', question_locale: 'en' };
const learnSteps = { learn_multiple_choice: true, learn_test: true };

/**
 * Gives `count` right answers in a row; 0 hands back the same engine, so a case can change
 * settings before any progress.
 */
function answer(engine: PracticeEngine, count: number): PracticeEngine {
  return count ? answer(handleQuestionAnswered(engine, true, Math.random), count - 1) : engine;
}

/** "2:1F'+" is word 1 in round 2, the other way round, answered correctly. */
function showItems(items: WordQueueItem[] = []): string {
  return items.map((item) => `${item.round_nr}:${nameCard(item)}${item.correct ? '+' : ''}`).join(' ');
}

interface RoundCase {
  title: string;
  /**
   * The run starts with these, and `edited` is laid over them for the change.
   */
  saved?: Partial<AllConfiguration>;
  answered?: number;
  change: (engine: PracticeEngine, configuration: AllConfiguration) => NextRun;
  edited: Partial<AllConfiguration>;
  request: NextRun['request'];
  normal: string;
}

// When two words with one answer go from 1 round to 3, the last round is copied with its verdicts:
// 1:1F+ also gives 2:1F+ and 3:1F+. The menu asks for a restart when there is progress and the run
// is mixed before or after the change; saving never does.
test.each<RoundCase>([
  {
    title: 'menu: both directions, before any answer',
    change: changeAnswerLanguage,
    edited: { mixed: true },
    request: 'save',
    normal: "1:1F 1:2F 1:1F' 1:2F'",
  },
  {
    title: 'menu: both directions restart what has been answered',
    answered: 1,
    change: changeAnswerLanguage,
    edited: { mixed: true },
    request: 'restart',
    normal: "1:1F 1:2F 1:1F' 1:2F'",
  },
  {
    title: 'menu: the other language turns what is still to ask',
    answered: 1,
    change: changeAnswerLanguage,
    edited: turned,
    request: 'save',
    normal: "1:1F+ 1:2F'",
  },
  {
    title: 'menu: one language after both',
    saved: { mixed: true },
    change: changeAnswerLanguage,
    edited: { ...turned, mixed: false },
    request: 'save',
    normal: "1:1F' 1:2F'",
  },
  {
    title: 'menu: one language after both restarts what has been answered',
    saved: { mixed: true },
    answered: 1,
    change: changeAnswerLanguage,
    edited: { mixed: false },
    request: 'restart',
    normal: '1:1F 1:2F',
  },
  {
    title: 'save: more rounds repeat the whole round',
    answered: 1,
    change: saveSettings,
    edited: { num_rounds: 3 },
    request: 'save',
    normal: '1:1F+ 1:2F 2:1F+ 2:2F 3:1F+ 3:2F',
  },
  {
    title: 'save: both directions and more rounds',
    saved: { mixed: true },
    change: saveSettings,
    edited: { mixed: true, num_rounds: 2 },
    request: 'save',
    normal: "1:1F 1:2F 1:1F' 1:2F' 2:1F 2:2F 2:1F' 2:2F'",
  },
  {
    title: 'save: one language after both',
    saved: { mixed: true },
    change: saveSettings,
    edited: { mixed: false, num_rounds: 2 },
    request: 'save',
    normal: '1:1F 1:2F 2:1F 2:2F',
  },
  {
    title: 'save: a mixed run keeps its answers',
    saved: { mixed: true },
    answered: 1,
    change: saveSettings,
    edited: { mixed: true, capitals: true },
    request: 'save',
    normal: '1:1F+ 1:2F',
  },
  {
    title: 'restart with more rounds',
    answered: 1,
    change: restartWithSettings,
    edited: { ...turned, num_rounds: 2 },
    request: 'restart',
    normal: "1:1F' 1:2F' 2:1F' 2:2F'",
  },
  {
    title: 'restart in both directions',
    answered: 1,
    change: restartWithSettings,
    edited: { mixed: true },
    request: 'restart',
    normal: "1:1F 1:2F 1:1F' 1:2F'",
  },
  {
    title: 'restart without a change asks one round',
    saved: { num_rounds: 3 },
    answered: 1,
    change: restartWithSettings,
    edited: { num_rounds: 3 },
    request: 'restart',
    normal: '1:1F 1:2F',
  },
])('$title', ({ saved = {}, answered = 0, change, edited, request, normal }) => {
  // The later spread wins. The change functions take a whole configuration, not a patch, so the
  // defaults and `saved` have to be in it too.
  const configuration = { ...direction, num_rounds: 1, ...saved, ...edited };
  const next = change(answer(startRounds(2, { num_rounds: 1, ...saved }), answered), configuration);
  expect(next).toMatchObject({ request, configuration });
  expect(showItems(next.word_queue.normal)).toBe(normal);
});

/** Changes the rounds of a running exercise, one change after the other. */
function changeRounds(engine: PracticeEngine, ...counts: number[]): PracticeEngine {
  return counts.reduce((running, num_rounds) => {
    const next = saveSettings(running, { ...running.config.getAllConfiguration(), num_rounds });
    // The next change starts from the queue and settings just returned, so the new count becomes
    // its old one.
    return startRounds(running.words.length, next.configuration, next.word_queue);
  }, engine);
}

test('rounds go up one by one and down again', () => {
  const twoRounds = changeRounds(startRounds(4, { num_rounds: 1 }), 2);
  const threeRounds = changeRounds(twoRounds, 3);
  // 4 words in 3 rounds make 12 questions. Going back to 2 drops those of round 3 and must give
  // the earlier engine again.
  expect(getWordQueue(threeRounds).normal).toHaveLength(12);
  expect(changeRounds(threeRounds, 2)).toEqual(twoRounds);
});

test('dropping the round under way leaves the question on screen, and its answer ends the run', () => {
  // Two words in three rounds are six questions, so five answers leave word 2 of round 3 on the
  // screen.
  const lastRound = answer(changeRounds(startRounds(2, { num_rounds: 1 }), 3), 5);
  // Rounds 1 and 2 are fully answered, which would end the run, so `applyRoundCount` appends the
  // open question of the dropped round.
  const shortened = changeRounds(lastRound, 2);
  expect(getCurrent(shortened)).toMatchObject({ word_id: 2 });
  expect(isExerciseFinished(answer(shortened, 1))).toBe(true);
  // With the sixth answer given no question is open, so nothing is appended.
  expect(isExerciseFinished(changeRounds(answer(lastRound, 1), 2))).toBe(true);
});

interface LeaveMixedCase {
  title: string;
  words: number;
  /** "+" is a right answer, "-" a wrong one. */
  verdicts: string;
  learned: number;
  rest: string;
}

// With two places, four right answers are 1M 2M 1F 2F, which leaves 1F' and 2F'. Those fall away
// with mixed and both words count as learned, unless nothing else is left: then 1F' stays. After
// `++-++` word 1 is in the final list for its wrong 1F, so one word is learned.
test.each<LeaveMixedCase>([
  { title: 'the rest of the block goes on', words: 5, verdicts: '++++', learned: 2, rest: "3M' 4M' 3F' 4F' 5M' 5F'" },
  { title: 'the next block begins', words: 4, verdicts: '++++', learned: 2, rest: "3M' 4M' 3F' 4F'" },
  { title: 'with nothing else left the card on screen stays', words: 2, verdicts: '++++', learned: 1, rest: "1F'" },
  { title: 'so does the last card of the final list', words: 2, verdicts: '++++-++', learned: 1, rest: "1F'" },
  { title: 'a word still to repeat is not learned yet', words: 2, verdicts: '++-++', learned: 1, rest: "1F'" },
])('learn mode, one language after both: $title', ({ words, verdicts, learned, rest }) => {
  // Block size, places in progress, new words per batch. With 4 words the first block is worked
  // off when mixed ends; otherwise one block holds the whole list.
  const doses: [number, number, number] = [words === 4 ? 2 : 5, 2, 2];
  const started = startLearning(words, doses, { ...learnSteps, mixed: true, repeat: true });
  const running = [...verdicts].reduce(
    (engine, verdict) => handleQuestionAnswered(engine, verdict === '+', Math.random),
    started,
  );
  const next = changeAnswerLanguage(running, { ...running.config.getAllConfiguration(), ...turned, mixed: false });
  expect(next).toMatchObject({ request: 'save', word_queue: { learned_words_count: learned } });

  let engine = startLearning(words, doses, next.configuration, next.word_queue);
  const asked: string[] = [];
  for (let item = getCurrent(engine); item; item = getCurrent(engine)) {
    asked.push(nameCard(item));
    engine = answer(engine, 1);
  }
  expect(asked.join(' ')).toBe(rest);
  expect(getWordQueue(engine)).toMatchObject({ learned_words_count: words, progress_percentage: 100 });
});

test('the learn mode restarts only with at least two steps', () => {
  const engine = startLearning(3, [3, 3, 3], learnSteps);
  const saved = engine.config.getAllConfiguration();
  // One step is left, below `MIN_LEARN_CARDS`, so the edit is dropped and the saved settings are
  // used.
  expect(restartWithSettings(engine, { ...saved, learn_test: false }).configuration).toEqual(saved);
  const next = restartWithSettings(engine, { ...saved, learn_hints: true });
  expect(next).toMatchObject({ request: 'restart', configuration: { learn_hints: true } });
  // No card is drawn yet: the first block comes when an engine is created from this queue.
  expect(next.word_queue).toMatchObject({ in_progress: [], need_to_practise_words: [{ id: 1 }, { id: 2 }, { id: 3 }] });
});
