import { type APIRequestContext, chromium } from 'playwright';
import { preview } from 'vite';
import { getLaunchOptions } from '../browser.js';
import type { Player, Random, Sandbox } from './exercise.ts';
import { createFaults } from './faults.ts';
import { questions } from './questions.ts';
import { learning, picking, typing } from './wordLists.ts';

/*
 * Exercises under random faults: no answer may get lost or be recorded twice, and no exercise may get stuck.
 *
 *     SEED=7 RUNS=50 npm run trial     the same seed gives the same exercises and faults
 *     SEED=7 ONLY=12 npm run trial     repeats one of them
 */

/** Each kind of exercise in its turn. Another player of exercises is another line. */
const players: Record<string, Player> = { typing, picking, learning, questions };

const { SEED = 1, RUNS = 50, ONLY, PARALLEL = 4, PORT = 4199 } = process.env;
const seed = Number(SEED);
const maxAnswers = 60;
const stuckMs = 60_000;

const server = await preview({ logLevel: 'error', preview: { port: Number(PORT) } });
const port = new URL(server.resolvedUrls?.local[0] ?? '').port;
const browser = await chromium.launch(getLaunchOptions());
const total = { answers: 0, faults: 0, lost: 0, twice: 0, stuck: 0 };

const numbers = ONLY ? [Number(ONLY)] : Array.from({ length: Number(RUNS) }, (_, index) => index + 1);
const practiseInTurn = async () => {
  for (let number = numbers.shift(); number; number = numbers.shift()) await practise(number);
};
await Promise.all(Array.from({ length: Number(PARALLEL) }, practiseInTurn));
const { answers, faults, lost, twice, stuck } = total;
console.log(`${answers} answers, ${faults} faults: ${lost} lost, ${twice} recorded twice, ${stuck} exercises stuck`);
if (lost + twice + stuck) process.exitCode = 1;
await browser.close();
await server.close();

async function practise(number: number) {
  const random = createRandom(seed * 1000 + number);
  const host = `trial-${seed}-${number}-${Date.now().toString(36)}.localhost:${port}`;
  const context = await browser.newContext({ baseURL: `http://${host}` });
  context.setDefaultTimeout(stuckMs);
  await context.addInitScript(signIn);
  const sandbox = connect(context.request, host);
  const [name, player] = Object.entries(players)[number % Object.keys(players).length] as [string, Player];
  const exercise = await player(sandbox, random);

  // Only from the second visit on does the precache worker control the page, and its requests end otherwise then.
  let page = await context.newPage();
  await page.goto('/en/learn/recent');
  await page.evaluate(() => navigator.serviceWorker.ready.then(() => {}));
  await page.goto(exercise.page);

  const trouble = createFaults({ context, sandbox, exercise, random });
  const given: string[] = [];
  const log: string[] = [];
  let isStuck = false;
  try {
    for (let answer = await exercise.answerNext(page); answer; answer = await exercise.answerNext(page)) {
      given.push(answer);
      log.push(answer);
      if (given.length > maxAnswers) throw new Error('The exercise does not end');
      const fault = trouble.draw();
      if (!fault) continue;
      total.faults++;
      log.push(`    ${fault.name}`);
      page = await fault.cause(page);
    }
  } catch (failure) {
    isStuck = true;
    log.push(String(failure));
    await page.screenshot({ path: `test-results/trial-${seed}-${number}.png` }).catch(() => {});
  }
  await trouble.heal();
  const { answers, resultCount } = await exercise.readRecords();
  const lost = subtract(given, answers);
  const twice = [...subtract(answers, given), ...Array(Math.max(0, resultCount - 1)).fill('the result')];
  total.answers += given.length;
  total.lost += lost.length;
  total.twice += twice.length;
  total.stuck += Number(isStuck);
  const isGood = !isStuck && !lost.length && !twice.length;
  console.log(`${isGood ? 'ok ' : 'BAD'} ${number} ${name}, ${given.length} answers`);
  if (!isGood) console.log([...log, `lost: ${lost.join()}`, `twice: ${twice.join()}`].join('\n'));
  await context.close();
}

/** Those of the first list that the second lacks, each as often as it is missing. */
function subtract(all: string[], present: string[]) {
  const rest = [...present];
  return all.filter((entry) => {
    const place = rest.indexOf(entry);
    if (place >= 0) rest.splice(place, 1);
    return place < 0;
  });
}

function createRandom(start: number): Random {
  let state = start;
  return () => {
    state = (state * 48_271) % 2_147_483_647;
    return state / 2_147_483_647;
  };
}

/** Only browsers know every name under "localhost". */
function connect(request: APIRequestContext, host: string): Sandbox {
  const call = async (method: string, path: string, data?: object) => {
    const headers = { host, 'X-Auth-Token': 'emma-token' };
    const reply = await request.fetch(`http://127.0.0.1:${port}${path}`, { method, headers, data });
    return reply.status() === 204 ? undefined : reply.json();
  };
  return {
    get: (path) => call('GET', path),
    post: (path, data = {}) => call('POST', path, data),
    remove: (path) => call('DELETE', path),
  };
}

/** Runs in the page, before anything else. */
function signIn() {
  // biome-ignore lint/suspicious/noDocumentCookie: the cookie store of browsers cannot be written at once
  document.cookie = '__Host-token-master=emma-token; path=/; Secure; SameSite=Strict';
  localStorage.selectedLanguage = 'en';
  localStorage.selectedLocale = 'en-GB';
}
