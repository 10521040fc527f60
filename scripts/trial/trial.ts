import { mkdirSync, writeFileSync } from 'node:fs';
import { chromium } from 'playwright';
import { preview } from 'vite';
import { getLaunchOptions } from '../browser.js';
import type { Problem } from './comparison.ts';
import { logFolder, play } from './play.ts';
import type { SceneMaker } from './scene.ts';
import { lists } from './scenes/lists.ts';
import { questions } from './scenes/questions.ts';
import { quizzes } from './scenes/quizzes.ts';
import { learning, typing } from './scenes/words.ts';
import { createWorld } from './world.ts';

/*
 * People practise and write while everything goes wrong around them. Nothing may get lost, arrive twice or get stuck.
 *
 *     npm run trial                          five seeds
 *     SEEDS=7,8 npm run trial                others; a seed always brings the same work and the same troubles
 *     SEEDS=7 SCENES=lists npm run trial     one scene of one seed
 *
 * What happened, step by step, is in `test-results/trial/`.
 */

/** Each kind of work. Another one is another line. */
const scenes: Record<string, SceneMaker> = { questions, lists, quizzes, typing, learning };

const { SEEDS = '1,2,3,4,5', SCENES = Object.keys(scenes).join(), PARALLEL = 8, PORT = 4199 } = process.env;
const maxShown = 6;

const server = await preview({ logLevel: 'error', preview: { port: Number(PORT) } });
const { port } = new URL(server.resolvedUrls?.local[0] ?? '');
const browser = await chromium.launch(getLaunchOptions());
mkdirSync(logFolder, { recursive: true });

const total = { answers: 0, words: 0, troubles: 0 };
const problemCounts = new Map<Problem['kind'], number>();
const jobs = SCENES.split(',').flatMap((scene) => SEEDS.split(',').map((seed) => ({ seed, scene })));
const playInTurn = async () => {
  for (let job = jobs.shift(); job; job = jobs.shift()) await playScene(job.seed, job.scene);
};
await Promise.all(Array.from({ length: Number(PARALLEL) }, playInTurn));

const summary = [...problemCounts].map(([kind, count]) => `${count} ${kind}`).join(', ') || 'all is well';
console.log(`${total.answers} answers and ${total.words} words under ${total.troubles} troubles: ${summary}`);
if (problemCounts.size) process.exitCode = 1;
await browser.close();
await server.close();

async function playScene(seed: string, scene: string) {
  const startedAt = Date.now();
  const name = `${seed}-${scene}`;
  const world = await createWorld(browser, port, name);
  const { written, troubleCount, problems, log } = await play(scenes[scene] as SceneMaker, world, name);
  for (const device of world.devices) await device.close();
  writeFileSync(`${logFolder}/${name}.txt`, `${log.join('\n')}\n`);
  const count = written.reduce((sum, { textCount = 1 }) => sum + textCount, 0);
  total[scene === 'lists' || scene === 'quizzes' ? 'words' : 'answers'] += count;
  total.troubles += troubleCount;
  for (const { kind } of problems) problemCounts.set(kind, (problemCounts.get(kind) ?? 0) + 1);

  const seconds = Math.round((Date.now() - startedAt) / 1000);
  console.log(`${problems.length ? 'BAD' : 'ok '} seed ${seed}, ${scene}: ${count} in ${seconds} s`);
  for (const { kind, step, text } of problems.slice(0, maxShown)) console.log(`      ${kind}, step ${step}: ${text}`);
  if (problems.length > maxShown) console.log(`      and ${problems.length - maxShown} more`);
}
