/*
 * Times 20,000 dispatches of one action, once completeStore has finished, and reports the middle
 * one, which a few slow outliers hardly move.
 */
import { completeStore, store } from '../../src/store.ts';
import { reportTime } from '../reportTime.ts';

await completeStore();
const times = Array.from({ length: 20_000 }, () => {
  const started = performance.now();
  store.dispatch({ type: 'NOBODY_ANSWERS' });
  return performance.now() - started;
}).sort((a, b) => a - b);
reportTime('one dispatch through every slice and past every worker', times[times.length / 2] ?? 0, 0.5);
