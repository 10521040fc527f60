// How long one dispatch takes through every slice and past every worker: node scripts/measureDispatch.mjs
import { runnerImport } from 'vite';

const LIMIT_MS = 0.5;
const RUNS = 20_000;
const { module } = await runnerImport('./src/store.ts', { configFile: false });

const times = Array.from({ length: RUNS }, () => {
  const started = performance.now();
  module.store.dispatch({ type: 'NOBODY_ANSWERS' });
  return performance.now() - started;
}).sort((a, b) => a - b);
const median = times[RUNS / 2];

console.log(`${Object.keys(module.store.getState()).length} slices: ${median.toFixed(4)} ms (at most ${LIMIT_MS} ms)`);
process.exitCode = median > LIMIT_MS ? 1 : 0;
