/*
 * Plays whole runs through the state machine without a clock, a server or a screen. A learner
 * built by `practise` sends events to `advance`, keeps the newest state and collects the effects
 * in one log. Timers, speech and replies are events too, so a test decides when they come. The
 * checks read the question on the screen, the answers reported and the waits requested. The order
 * of events matters, because a question that is still coming in takes no typed answer.
 */
import { describe, expect, test } from 'vitest';
import type { ExerciseTypeCode } from '../../core/constants.ts';
import { buildFreshLearningQueue, buildFreshQueue } from '../engine/freshQueue.ts';
import { getWordQueue, isExerciseFinished } from '../engine/practiceEngine.ts';
import { direction, makeWords } from '../engine/testRuns.ts';
import type { AllConfiguration } from '../records.ts';
import { advance, type RunData, type RunEvent, startRun } from './practiceRun.ts';
import type { RunEffect, RunState, RunTimer } from './runState.ts';

/**
 * A fixed value makes each run repeatable, so that the tests can name the word they expect.
 */
const random = () => 0;

function makeData(code: ExerciseTypeCode, settings: Partial<AllConfiguration>, wordCount: number): RunData {
  const words = makeWords(wordCount);
  const shared = {
    words,
    all_configuration: { ...direction, flash_word_speed: '3000', ...settings },
    logic_parameters: { block_size: 5, max_words_in_progress: 3, new_word_count: 2 },
    allow_typochecker: true,
    isRestart: false,
  };
  // The learn mode has a queue of its own. The other modes build theirs from the direction alone,
  // so a test's settings reach the run but not its first queue.
  return code === 'learn'
    ? { ...shared, exercise_type_code: code, word_queue: buildFreshLearningQueue(words) }
    : { ...shared, exercise_type_code: code, word_queue: buildFreshQueue(words, code, direction) };
}

/** A run past the moment in which a question comes in. The words are "word 1", "word 2" … */
function practise(code: ExerciseTypeCode, settings: Partial<AllConfiguration> = {}, wordCount = 3) {
  const first = startRun(makeData(code, settings, wordCount), random);
  if (!first) throw new Error('There is nothing to ask');
  let { run, effects } = first;
  // The log starts with the waits of the first question and is never emptied, so counts taken from
  // it cover the whole run.
  const log: RunEffect[] = [...effects];
  const learner = {
    send(...events: RunEvent[]) {
      for (const event of events) {
        // Each event meets the state that the one before it left, even within one call of `send`.
        ({ run, effects } = advance(run, event, random));
        log.push(...effects);
      }
      return learner;
    },
    // The turn is read at the call, so this timer always belongs to the question on the screen. A
    // stale timer has to be sent by hand.
    pass: (timer: RunTimer) => learner.send({ type: 'time', timer, turn: run.turn }),
    answer: (text: string) => learner.send({ type: 'write', text }, { type: 'check' }),
    // A getter, because `run` is replaced at each event; a plain property would keep the first
    // state.
    get run(): RunState {
      return run;
    },
    get asked() {
      return [run.currentItem.word_id, run.phase];
    },
    reports: () => log.flatMap((effect) => (effect.type === 'report' ? [effect.answer] : [])),
    waits: (timer: RunTimer) =>
      log.flatMap((effect) => (effect.type === 'wait' && effect.timer === timer ? [effect.ms] : [])),
    log,
  };
  // Without this the first question would still be coming in, and the first typed answer would be
  // lost.
  return learner.pass('endFade');
}
const next = { type: 'next' } as const;
const enter = { type: 'enter' } as const;
const noTypo = (input_string: string) =>
  ({ type: 'typoChecked', results: [{ input_string, correct_string: 'word 1', typo: false }] }) as const;
const typo = {
  type: 'typoChecked',
  results: [{ input_string: 'ward 1', correct_string: 'word 1', typo: true }],
} as const;

describe('"Next"', () => {
  const settings = { stop_timer: true, is_right_answer: true, auto_speak_answer: true };
  // Three bits give all eight combinations: 5 is 101, which turns on `stop_timer` and
  // `auto_speak_answer` but not `is_right_answer`.
  const all = [0, 1, 2, 3, 4, 5, 6, 7].map((bits) => ({
    stop_timer: Boolean(bits & 4),
    is_right_answer: Boolean(bits & 2),
    auto_speak_answer: Boolean(bits & 1),
  }));
  test.each(all)('moves on from every verdict, and reports it once: %j', (combination) => {
    const isOpen = combination.is_right_answer;
    const right = practise('full_word', combination).answer('word 1').send(next);
    expect([right.asked, right.reports().map((report) => report.is_answer_correct)]).toEqual([[2, 'asked'], [true]]);

    const wrong = practise('full_word', combination).answer('no').send(next);
    expect([wrong.asked, wrong.reports().map((report) => report.is_answer_correct)]).toEqual([[2, 'asked'], [false]]);

    // An unknown word is postponed, or counts as wrong where the learner may judge.
    const unknown = practise('full_word', combination).send({ type: 'dontKnow' }, next);
    expect(unknown.asked).toEqual([2, 'asked']);
    expect(unknown.reports().map((report) => report.is_answer_correct)).toEqual(isOpen ? [false] : []);
    // Of three open words, two are left when "Next" confirms the unknown one as wrong. Postponing
    // records nothing, so all three stay open.
    expect(getWordQueue(unknown.run.engine).normal.filter(({ correct }) => correct === null)).toHaveLength(
      isOpen ? 2 : 3,
    );
  });

  test('is dead after the last answer, and sends it again when it was refused', () => {
    // The first "Next" confirms the wrong answer and reports it. From then on the run is
    // finishing, and the other three events change nothing.
    const run = practise('full_word', settings, 1).answer('no').send(next, next, enter, { type: 'countAsCorrect' });
    expect(run.reports()).toHaveLength(1);
    run.send({ type: 'refused' }, next);
    expect(run.reports().map((report) => report.is_answer_correct)).toEqual([false, false]);
    // After a second refusal the learner may still change the verdict, which sends a new report
    // and corrects the queue as well.
    run.send({ type: 'refused' }, { type: 'countAsCorrect' });
    expect(run.reports().map((report) => report.is_answer_correct)).toEqual([false, false, true]);
    expect(getWordQueue(run.run.engine).normal).toMatchObject([{ correct: true }]);
  });
});

describe('the way on by itself', () => {
  test.each([
    ['full_word', 'word 1', 1000],
    ['full_word', 'no', 3000],
  ] as const)('%s, "%s": after %d ms', (code, text, ms) => {
    const run = practise(code).answer(text);
    expect(run.waits('move')).toEqual([ms]);
    expect(run.pass('move').asked).toEqual([2, 'asked']);
  });

  test.each([
    ['stop_timer', 'word 1'],
    ['is_right_answer', 'no'],
  ] as const)('with %s the learner goes on from "%s"', (setting, text) => {
    // No wait is requested, so the verdict stays until the learner acts.
    expect(
      practise('full_word', { [setting]: true })
        .answer(text)
        .waits('move'),
    ).toEqual([]);
  });

  test('is not waited for by who presses Enter, and an unknown word is postponed all the same', () => {
    // While the run is about to move on, Enter goes straight to the next question and the word is
    // postponed. "Next" would have confirmed it as wrong under this setting.
    const run = practise('full_word', { is_right_answer: true }).send({ type: 'dontKnow' }, enter);
    expect([run.asked, run.reports()]).toEqual([[2, 'asked'], []]);
  });

  test('lets a spoken answer end first; "Next" is offered when that takes long', () => {
    const run = practise('full_word', { auto_speak_answer: true }).answer('word 1');
    // The timer runs out during speech, so the run only notes that it is waiting and requests
    // `offerNext`.
    run.send({ type: 'speech', isSpeaking: true }).pass('move');
    expect([run.asked, run.run.isMoveNear]).toEqual([[1, 'right'], true]);
    expect(run.pass('offerNext').run.isMoveNear).toBe(false);
    // The end of speech moves the run on, because the move was already due.
    expect(run.send({ type: 'speech', isSpeaking: false }).asked).toEqual([2, 'asked']);
  });

  test('a timer of the question before comes to nothing', () => {
    const run = practise('full_word').answer('no');
    // Word 1 has turn 1 and word 2 gets turn 2, so the kept turn no longer matches when the old
    // timer arrives. Otherwise it would cut short the verdict on word 2.
    const { turn } = run.run;
    run.send(next).pass('endFade').answer('no').send({ type: 'time', timer: 'move', turn });
    expect(run.asked).toEqual([2, 'wrong']);
  });
});

describe('a possible typo', () => {
  test('gets one verdict: nothing else can be pressed, and a late reply meets nobody', () => {
    // The answer is wrong but as long as the right one, so the checker is asked before there is a
    // verdict.
    const run = practise('full_word').answer('ward 1');
    expect(run.log.at(-1)).toEqual({
      type: 'checkTypo',
      tuple: { input_string: 'ward 1', correct_strings: ['word 1'] },
    });
    run.send({ type: 'check' }, { type: 'dontKnow' }, next, enter);
    expect(run.asked).toEqual([1, 'checking']);
    // The first reply settles the verdict. The second finds no check open and must not turn the
    // reported answer into a right one.
    run.send(noTypo('ward 1'), typo, next).answer('ward 2');
    expect(run.reports()).toHaveLength(1);
  });

  // These answers are wrong at once, without the phase `checking` in between.
  test.each([
    ['empty', '', {}],
    ['of another length', 'word', {}],
    ['wrong by the rules alone', 'Word 1', { capitals: true }],
  ])('is none in an answer that is %s', (_case, text, settings) => {
    expect(practise('full_word', settings).answer(text).asked).toEqual([1, 'wrong']);
  });

  test('tells of the learner: accepted, rejected, and rejected before a wrong answer became final', () => {
    // Enter accepts the typo. The report then gives the right word as the answer and keeps what
    // was typed beside it.
    const accepted = practise('full_word').answer('ward 1').send(typo, enter);
    expect(accepted.reports()).toMatchObject([
      {
        is_answer_correct: true,
        provided_answer: 'word 1',
        original_answer: 'ward 1',
        typochecker_shown: true,
        typochecker_accepted: true,
        marked_as_correct_answer: true,
      },
    ]);
    const rejected = { is_answer_correct: false, provided_answer: 'ward 1', typochecker_accepted: false };
    const reject = { type: 'decideTypo', isAccepted: false } as const;
    expect(practise('full_word').answer('ward 1').send(typo, reject).reports()).toMatchObject([rejected]);
    const open = practise('full_word', { is_right_answer: true }).answer('ward 1').send(typo, reject);
    // Where the learner may still judge, a rejected typo is reported only at "Next", and the
    // rejection has to last until then.
    expect(open.reports()).toEqual([]);
    expect(open.send(next).reports()).toMatchObject([rejected]);
    // It does not stick to the next word.
    expect(open.pass('endFade').answer('no').send(next).reports()[1]).toMatchObject({
      provided_answer: 'no',
      typochecker_shown: false,
    });
  });
});

describe('multiple choice', () => {
  // The expected values are the verdict, the text of the option and the learner's mark, which is
  // null rather than false for a wrong pick.
  test.each([
    [1, [true, 'word 1', true]],
    [2, [false, 'word 2', null]],
  ])('option %d is reported by its text', (wordId, expected) => {
    const [report] = practise('multiple_choice', {}, 4)
      .send({ type: 'pick', wordId }, { type: 'pick', wordId: 3 })
      .reports();
    expect([report?.is_answer_correct, report?.provided_answer, report?.marked_as_correct_answer]).toEqual(expected);
  });

  test.each([next, { type: 'countAsCorrect' } as const])('a wrong pick keeps its text until %j', (event) => {
    // Nothing was typed, so the text of the pick has to outlast the open verdict, whichever event
    // closes it.
    const run = practise('multiple_choice', { is_right_answer: true }, 4).send({ type: 'pick', wordId: 2 }, event);
    expect(run.reports()).toMatchObject([{ provided_answer: 'word 2' }]);
  });
});

test('in your mind: Enter reveals, then says yes, and the next word shows at once', () => {
  const run = practise('in_your_mind').send(enter);
  expect([run.run.viewTranslation, run.asked]).toEqual([true, [1, 'asked']]);
  // No `move` timer is passed: the learner's own verdict leads straight to the next word.
  expect(run.send(enter).asked).toEqual([2, 'asked']);
  expect(run.send({ type: 'judge', isCorrect: false }).reports()).toMatchObject([
    { word_id: 1, is_answer_correct: true, marked_as_correct_answer: true },
    { word_id: 2, is_answer_correct: false, marked_as_correct_answer: null },
  ]);
});

test('Enter pressed twice does nothing to a card that is just appearing, and pressed once more it does', () => {
  const second = { ...enter, isDoublePress: true };
  // The first Enter reveals and the second says yes. The third is marked as a double press and
  // meets word 2 while it appears, so it must not reveal it.
  const run = practise('in_your_mind').send(enter, enter, second);
  expect([run.asked, run.run.viewTranslation]).toEqual([[2, 'asked'], false]);
  expect(run.send(enter).run.viewTranslation).toBe(true);
  // On a flash card a single Enter passes the card and reports it, so an accepted double press
  // would show up as a second report.
  const cards = practise('learn', { learn_flash_cards: true }).send(enter, second);
  expect(cards.reports()).toHaveLength(1);
  expect(cards.send(enter).reports()).toHaveLength(2);
});

test('spelling: the field waits until the word is hidden', () => {
  // The word is still visible, so neither the text nor the check is taken.
  const run = practise('timed').answer('word 1');
  expect([run.asked, run.waits('hideWord')]).toEqual([[1, 'asked'], [3000]]);
  expect(run.pass('hideWord').answer('word 1').asked).toEqual([1, 'right']);
});

test('an Enter for the question before does not answer the next', () => {
  // The question came by itself and is still fading in, so the check is ignored. Once `endFade`
  // has passed, the same check counts the empty field as wrong.
  const run = practise('full_word').answer('word 1').pass('move').send({ type: 'check' });
  expect(run.asked).toEqual([2, 'asked']);
  expect(run.pass('endFade').send({ type: 'check' }).asked).toEqual([2, 'wrong']);
});

test('the last verdict can be read before the reply to it leads on', () => {
  const run = practise('full_word', {}, 1).answer('no');
  expect([run.run.finish, run.waits('move')]).toEqual(['shown', [3000]]);
  // `shown` means that the verdict is still being read; the timer or Enter turns it into
  // `awaited`.
  expect(run.pass('move').run.finish).toBe('awaited');
  expect(practise('full_word', {}, 1).answer('no').send(enter).run.finish).toBe('awaited');
  // Nobody has to press anything, even who moves on alone otherwise.
  expect(practise('full_word', { stop_timer: true }, 1).answer('no').pass('move').run.finish).toBe('awaited');
});

test('a word to spell is hidden only when a restarted run takes answers', () => {
  // The one wait comes from the first start. The restart requests none until `restarted` arrives,
  // which adds the second.
  const run = practise('timed').send({ type: 'load', data: { ...makeData('timed', {}, 3), isRestart: true } });
  expect(run.waits('hideWord')).toHaveLength(1);
  expect(run.send({ type: 'restarted' }).waits('hideWord')).toHaveLength(2);
});

test('a restarted run takes no answer before its reply has come', () => {
  const run = practise('full_word').answer('word 1');
  // The fade has ended, so only the restart still holds back the answer.
  run.send({ type: 'load', data: { ...makeData('full_word', {}, 3), isRestart: true } }).pass('endFade');
  expect(run.answer('word 1').asked).toEqual([1, 'asked']);
  expect(run.send({ type: 'restarted' }).answer('word 1').asked).toEqual([1, 'right']);
});

test.each([false, true])('saved settings leave what the learner has begun to type; words shuffled: %s', (shuffle) => {
  const run = practise('full_word').send({ type: 'write', text: 'wor' });
  // New settings build a new order. The open question is put first in it, even after shuffling,
  // and the typed text is carried over.
  run.send({ type: 'load', data: makeData('full_word', { capitals: true, shuffle }, 3) });
  expect([run.asked, run.run.answerWord]).toEqual([[1, 'asked'], 'wor']);
});

test.each(['full_word', 'hints', 'dictate', 'timed', 'in_your_mind', 'multiple_choice', 'learn'] as const)(
  '%s is practised to its end, and its last answer says so',
  (code) => {
    const cards = { learn_flash_cards: true, learn_multiple_choice: true, learn_hints: true, learn_test: true };
    const run = practise(code, { ...cards, repeat: true }, 5);
    // The limit of 100 steps makes a run that never ends fail at the checks below instead of
    // hanging.
    for (let step = 0; !run.run.finish && step < 100; step++) {
      const { word_id } = run.run.currentItem;
      // Steps 0, 4, 8 and so on answer wrongly, so words that come back are practised too.
      const text = step % 4 ? `word ${word_id}` : 'no';
      run.pass('endFade').pass('hideWord');
      // The wrong option is the next word's: 1 gives 2, and 5 gives 1, so it is never the word
      // asked. The options decide here, not the mode, since the learn mode mixes several kinds of
      // question.
      if (run.run.options.length) run.send({ type: 'pick', wordId: step % 4 ? word_id : (word_id % 5) + 1 });
      else if (run.run.currentItem.display_type === 'learn') run.send(next);
      else if (code === 'in_your_mind') run.send({ type: 'judge', isCorrect: step % 4 > 0 });
      else run.answer(text);
      // Only a verdict needs the timer. Where the next question is already there, passing `move`
      // would skip it.
      if (!run.run.finish && run.run.phase !== 'asked') run.pass('move');
    }
    expect(isExerciseFinished(run.run.engine)).toBe(true);
    expect(new Set(run.reports().map(({ word_id }) => word_id)).size).toBe(5);
  },
);

describe('when somebody has gone on elsewhere', () => {
  /** The order after right answers to the first words. */
  const goOnElsewhere = (answered: number): RunEvent => {
    const data = makeData('full_word', {}, 4);
    // With 2 answered, the four items get true, true, null, null. The `|| null` matters because
    // false would mean a wrong answer, not an open one.
    const normal = data.word_queue.normal.map((item, index) => ({ ...item, correct: index < answered || null }));
    return { type: 'load', data: { ...data, word_queue: { normal, incorrect: [] }, isCatchingUp: true } };
  };

  test('the next question takes the place of one that was answered there, and nothing is typed into it at first', () => {
    // Word 1 is open there too, so the question stays and keeps turn 1, and its timers still
    // count.
    const run = practise('full_word', {}, 4).send(goOnElsewhere(0));
    expect([run.asked, run.run.turn]).toEqual([[1, 'asked'], 1]);
    // Word 1 is now answered there and nothing was typed here, so word 3 replaces it. The text
    // meant for word 1 is dropped while word 3 comes in.
    run.send(goOnElsewhere(2)).answer('word 1');
    expect([run.asked, run.run.answerWord]).toEqual([[3, 'asked'], '']);
    expect(run.pass('endFade').answer('word 3').reports()).toMatchObject([{ word_id: 3 }]);
  });

  test('what the learner has begun to answer stays, and does not count twice', () => {
    const run = practise('full_word', { is_right_answer: true }, 4).send(
      { type: 'write', text: 'wor' },
      goOnElsewhere(2),
    );
    expect([run.asked, run.run.answerWord]).toEqual([[1, 'asked'], 'wor']);
    // The begun answer still gets its verdict, but word 1 is already recorded elsewhere, so "Next"
    // leads to word 3 without a report.
    expect(run.answer('no').send(next).asked).toEqual([3, 'asked']);
    expect(run.reports()).toEqual([]);
  });

  test('a verdict can be read', () => {
    // The verdict stays on the screen while the order behind it is replaced. That is why the timer
    // leads to word 3 and not to word 2.
    const run = practise('full_word', {}, 4).answer('word 1').send(goOnElsewhere(2));
    expect([run.asked, run.pass('move').asked]).toEqual([
      [1, 'right'],
      [3, 'asked'],
    ]);
  });
});
