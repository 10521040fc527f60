import type { BrowserContext, Page } from 'playwright';
import type { LoggedRequest } from '../../sandbox/server/world.ts';
import { compare, findRepeated, type Problem, type Written } from './comparison.ts';
import { createRandom, draw, type Random } from './random.ts';
import type { SceneMaker } from './scene.ts';
import { closeTab, turn } from './tabs.ts';
import { createTroubles } from './troubles.ts';
import { pause, waitUntil } from './waitUntil.ts';
import { enter, home, isSignedOut, open, type World } from './world.ts';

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
/** What the servers lack when the troubles are over, they get by themselves, and at the latest after the next visit. */
const arrivalMs = 10_000;
/** Who comes back after so long does not know any more what it looked like. */
const absenceMs = 15_000;
/** What is sent once too often comes by then. */
const echoMs = 1500;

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
  const isComplete = async () => !(await compareNow()).length;
  const troubles = createTroubles(world, scene, { complain, note, isComplete });
  for (const device of world.devices)
    device.on('dialog', (dialog) => {
      note('the browser asks before leaving');
      dialog.accept().catch(() => {});
    });
  let page = await enter(world.devices[0] as BrowserContext);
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

  /** Whether opening the work and leaving it again saves something. */
  const savesOnLooking = async () => {
    const { method, path } = scene.getRequest();
    const countSaves = async () => {
      const requests = await world.sandbox.get<LoggedRequest[]>('/sandbox/requests');
      return requests.filter((request) => request.method === method && request.path === path).length;
    };
    const count = await countSaves();
    const tab = await open(page.context(), (await scene.findAddress()) ?? home);
    await pause(echoMs);
    await closeTab(tab);
    return (await countSaves()) > count;
  };
  /** Whoever comes back to an open editor sees what was written elsewhere. */
  const lookAgain = async (tab: Page) => {
    await turn(tab, 'hidden');
    await tab.context().clock.fastForward(absenceMs);
    await turn(tab, 'visible');
    await waitUntil(async () => !(await scene.findOutdated?.(tab))?.length, arrivalMs);
    for (const text of (await scene.findOutdated?.(tab)) ?? []) complain('out of date', text);
  };
  await troubles.heal();
  await waitUntil(isComplete, arrivalMs);
  const tabs = world.devices.flatMap((device) => device.pages());
  for (const tab of tabs) await lookAgain(tab);
  await Promise.all(tabs.map(closeTab));
  note('all tabs are closed, and the application is opened once more');
  const pages = await Promise.all(world.devices.map(enter));
  page = pages[0] as Page;
  await pause(echoMs);
  // At the first look, something that was written may be sent once more because its reply got lost.
  if ((await waitUntil(isComplete, arrivalMs)) && (await savesOnLooking()) && (await savesOnLooking()))
    complain('twice', 'who only looked at it has saved it again');
  for (const tab of pages)
    await troubles.logOut(tab).catch((failure) => complain('stuck', `on signing out: ${failure}`));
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
