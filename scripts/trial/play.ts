import type { Page } from 'playwright';
import { compare, findRepeated, type Problem, type Written } from './comparison.ts';
import { finish } from './finish.ts';
import { createRandom, draw, type Random } from './random.ts';
import type { SceneMaker } from './scene.ts';
import { createTroubles } from './troubles.ts';
import { pause } from './waitUntil.ts';
import { enter, isSignedOut, type World } from './world.ts';

/** What became of one scene. */
export interface Outcome {
  written: Written[];
  troubleCount: number;
  problems: Problem[];
  /** What happened, line by line. */
  log: string[];
}

/** Where the logs go, and a picture of what nobody could go on from. */
export const logFolder = 'test-results/trial';
const maxSteps = 80;
/** So long people think at most before they do the next thing. */
const slowestMs = 1200;

/** Somebody works step by step to the end, whatever happens. Then the servers must have all that was written. */
export async function play(makeScene: SceneMaker, world: World, name: string): Promise<Outcome> {
  const startedAt = Date.now();
  const written: Written[] = [];
  const problems: Problem[] = [];
  const log: string[] = [];
  let step = 0;
  let troubleCount = 0;
  const note = (text: string) =>
    void log.push(`${((Date.now() - startedAt) / 1000).toFixed(1).padStart(6)} s  step ${step}: ${text}`);
  const complain = (kind: Problem['kind'], text: string) => {
    note(`${kind.toUpperCase()} ${text}`);
    problems.push({ kind, step, text });
  };

  const scene = await makeScene(world.sandbox, createRandom(name));
  /** Those that something has interrupted. */
  const doubtfulSteps: number[] = [];
  const compareNow = async () => compare(written, await scene.read(), doubtfulSteps);
  const report = { complain, note, isComplete: async () => !(await compareNow()).length };
  const troubles = createTroubles(world, scene, report);
  for (const device of world.devices)
    device.on('dialog', (dialog) => {
      note('the browser asks before leaving');
      dialog.accept().catch(() => {});
    });
  let page = await enter(world.devices[0]);
  /** False when all is done. */
  const takeStep = async (random: Random) => {
    if (!(await untilSignedOut(page, scene.prepare(page)))) return false;
    const around = troubles.draw(random);
    troubleCount += around.length;
    for (const trouble of around) {
      note(`(${trouble.name})`);
      await trouble.begin?.(page);
    }
    doubtfulSteps.push(step);
    const entries = await untilSignedOut(page, scene.work(page, step, random));
    doubtfulSteps.pop();
    for (const entry of entries) {
      note(`${entry.name}: ${entry.text}`);
      written.push({ ...entry, step });
    }
    await pause(draw(0, slowestMs, random));
    for (const { follow } of around) if (follow) page = await follow(page);
    return true;
  };
  try {
    await page.goto(scene.start);
    for (step = 1; ; step++) {
      if (step > maxSteps) throw new Error('There is no end to it');
      try {
        if (!(await takeStep(createRandom(`${name} ${step}`)))) break;
      } catch (failure) {
        if (!isSignedOut(page)) throw failure;
        note('signed out in the middle of it');
        page = await troubles.beginAgain(page);
      }
    }
  } catch (failure) {
    note(String(failure));
    complain('stuck', `at ${new URL(page.url()).pathname}: ${String(failure).split('\n')[0]}`);
    await page.screenshot({ path: `${logFolder}/${name}.png` }).catch(() => {});
  }

  await finish(world, scene, troubles, report).catch((failure) => complain('stuck', `at the end: ${failure}`));
  const final = [...findRepeated(written), ...(await compareNow())];
  log.push(...final.map(({ kind, step: at, text }) => `${kind.toUpperCase()}, step ${at}: ${text}`));
  return { written, troubleCount, problems: [...problems, ...final], log };
}

/** Ends soon after the servers have ended the session, whatever was to be done. */
const untilSignedOut = <T>(page: Page, act: Promise<T>): Promise<T> =>
  Promise.race([
    act,
    page.waitForURL(/sign-in/, { timeout: 0 }).then(async () => {
      await pause(1000);
      throw new Error('Signed out');
    }),
  ]);
