/*
 * Checks which card `arrangeTasks` puts next and what progress it reports, with and without a
 * closing card.
 */
import { expect, test } from 'vitest';
import { arrangeTasks } from './tasks.ts';

const task = (task_type: string, completed = false) => ({ task_type, completed });
test.each([
  ['the first open step', [task('a', true), task('b'), task('c'), task('finished')], 'b', 33],
  ['the closing card after the last step', [task('a', true), task('finished')], 'finished', 100],
  ['nothing when there is no closing card', [task('a', true)], undefined, 100],
])('next comes %s', (_name, tasks, next, progress) => {
  // One of three steps done is 33.33 percent, hence 33; the closing card does not count as a step.
  const arranged = arrangeTasks(tasks);
  expect([arranged.next?.task_type, Math.round(arranged.progress)]).toEqual([next, progress]);
});
