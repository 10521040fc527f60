/*
 * Plays random runs in three tabs on two devices against one pretended server, then compares what
 * was answered with what the server recorded. The test's own choices and the server's delays and
 * losses draw on one seeded generator. The step number links both sides: it goes out as trailing
 * spaces of the answer and is counted again on arrival. Time moves only through `pass`, so a step
 * has to pass time before its replies can come.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import type { ExerciseTypeCode } from '../../core/constants.ts';
import { seedRandom } from '../../core/random.ts';
import type { AllConfiguration } from '../records.ts';
import { closeTab, createDevice, openTab, startServer } from './testPlaces.ts';

const RUNS = 8;
/** Far beyond any run that ends. */
const MAX_STEPS = 300;

beforeEach(() => {
  vi.useFakeTimers();
  vi.stubGlobal('document', { cookie: '' });
});
// Opening a tab replaces globals and mocks a module; left in place, they would reach into the next
// test.
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
  vi.doUnmock('../../core/session/inTurn.ts');
  vi.resetModules();
});
/**
 * The async variant also lets promises settle between timers, which the replies need, as they wait
 * for both.
 */
const pass = (ms: number) => vi.advanceTimersByTimeAsync(ms);

const modes: { code: ExerciseTypeCode; settings: Partial<AllConfiguration> }[] = [
  { code: 'full_word', settings: { shuffle: true } },
  { code: 'full_word', settings: { repeat: true } },
  { code: 'learn', settings: { learn_flash_cards: true, learn_hints: true, learn_test: true, shuffle: true } },
];

test.each([false, true].flatMap((hasTroubles) => modes.map((mode) => ({ ...mode, hasTroubles }))))(
  'whoever goes on in another place loses no answer, and finds one result: $code $settings, troubles: $hasTroubles',
  async ({ code, settings, hasTroubles }) => {
    for (let seed = 1; seed <= RUNS; seed++) {
      const random = seedRandom(seed);
      const server = startServer(code, settings, random);
      const log: string[] = [];
      try {
        const { tabs, given } = await practise(server, random, hasTroubles, log);
        expect(tabs.filter((tab) => !tab.isOver()).length, 'nobody is asked any more').toBe(0);
        expect(server.finishedAt.length, 'there is one result').toBe(1);
        // Gets the step back from the text: "no" with 12 spaces is 14 long, 2 when trimmed, so it
        // was step 12.
        const recorded = server.answers.map(({ provided_answer: text }) => text.length - text.trimEnd().length);
        const asked = server.answers.map(({ word_id, display_type }) => `${word_id} ${display_type}`);
        expect(new Set(recorded).size, 'no answer arrives twice').toBe(recorded.length);
        // With troubles the same question may be answered in two places, so only the questions are
        // compared here, not the steps.
        expect(new Set(asked), 'whatever was answered has an answer').toEqual(new Set(given.values()));
        if (!hasTroubles) expect(recorded, 'nobody answers in vain').toEqual([...given.keys()]);
        if (settings.shuffle && code !== 'learn') expect(asked.length, 'each word has one answer').toBe(7);
        for (const tab of tabs) closeTab(tab.name);
      } catch (failure) {
        console.error([`seed ${seed}`, ...log].join('\n'));
        throw failure;
      }
    }
  },
);

/** Somebody practises to the end, now here and now there. Returns what was asked in each step. */
async function practise(
  server: ReturnType<typeof startServer>,
  random: () => number,
  hasTroubles: boolean,
  log: string[],
) {
  // Without troubles this is false before a number is drawn, so such a run only changes places or
  // answers.
  const isLikely = (share: number) => hasTroubles && random() < share;
  const [phone, laptop] = [createDevice('phone'), createDevice('laptop')];
  // One after the other, because opening a tab swaps the globals and modules that the tab is built
  // from.
  const tabs = [await openTab(phone, 'phone'), await openTab(laptop, 'laptop'), await openTab(laptop, 'second tab')];
  await pass(1000);
  const given = new Map<number, string>();
  const connect = () => {
    server.unreachable.clear();
    for (const tab of tabs) tab.comeToFront();
  };
  let place = 0;
  for (let step = 1; ; step++) {
    const here = tabs[place];
    if (!here || here.isOver()) break;
    expect(step, 'it ends').toBeLessThan(MAX_STEPS);
    const note = (text: string) => log.push(`${step} ${here.name} ${text}`);
    server.lostReplies = isLikely(0.2) ? 0.5 : 0;
    if (isLikely(0.1)) {
      note('has no line');
      server.unreachable.add(here.device.name);
    }
    if (isLikely(0.2)) {
      note('has a line, like all');
      connect();
    }
    if (isLikely(0.1)) {
      note('is loaded anew');
      closeTab(here.name);
      server.unreachable.clear();
      // The new name matters: the old one stays closed, so late work of the former tab remains cut
      // off.
      tabs[place] = await openTab(here.device, `${here.name}'`);
      await pass(1000);
    } else if (isLikely(0.05)) {
      note('gets other settings');
      here.changeSettings(step);
      await pass(500);
    } else if (random() < 0.3) {
      place = Math.floor(random() * tabs.length);
      tabs[place]?.comeToFront();
      // Some begin to answer before anybody knows what was answered elsewhere.
      await pass(isLikely(0.5) ? random() * 300 : 2000);
    } else {
      const asked = here.answer(random() < 0.7, step);
      note(`answers ${asked}`);
      if (asked) given.set(step, asked);
      await pass(1500 + random() * 1000);
    }
  }
  // The troubles end here, and three rounds of catching up give unsent answers time to arrive
  // before anything is compared.
  server.lostReplies = 0;
  for (let look = 0; look < 3; look++) {
    connect();
    await pass(20_000);
  }
  return { tabs, given };
}
