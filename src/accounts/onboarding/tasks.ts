import type { OnboardingTask } from './records.ts';

/** The steps, how many percent of them are done, and what comes next: a step, or after the last one the closing card. */
export function arrangeTasks(tasks: readonly OnboardingTask[]) {
  const steps = tasks.filter(({ task_type }) => task_type !== 'finished');
  const done = steps.filter(({ completed }) => completed).length;
  const progress = steps.length ? (done / steps.length) * 100 : 100;
  const isAllDone = done === steps.length;
  const next = isAllDone
    ? tasks.find(({ task_type }) => task_type === 'finished')
    : steps.find(({ completed }) => !completed);
  return { steps, progress, isAllDone, next };
}
