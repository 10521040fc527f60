// How long 10,000 answer checks take: node scripts/measureAnswerChecking.mjs
import { runnerImport } from 'vite';

/**
 * For all checks together, which leaves 0.025 ms for each.
 */
const LIMIT_MS = 250;
const { module } = await runnerImport('./src/practice/shared/checking/checkWordAnswer.ts', { configFile: false });

const cases = [
  ['de auto', 'de (het) auto'],
  ['it’s raining', "It's raining!"],
  ['hallo', 'hello / bye / ciao'],
  ['aeble', 'Æble'],
  ['a long wrong answer, typed in full', 'the right answer / another one (that is long) / the last of them'],
];
/**
 * The clock starts after the module has loaded, so loading and transforming it do not count.
 */
const started = performance.now();
for (let check = 0; check < 10_000; check++) {
  // The five pairs take turns, so each is checked 2,000 times and both short and long answers
  // weigh in the total.
  const [answer, expected] = cases[check % cases.length];
  module.checkWordAnswer(answer, expected, { capitals: false, punctuation: false, diacritics: false });
}
const tookMs = Math.round(performance.now() - started);

console.log(`10,000 answer checks: ${tookMs} ms (at most ${LIMIT_MS} ms)`);
process.exitCode = tookMs > LIMIT_MS ? 1 : 0;
