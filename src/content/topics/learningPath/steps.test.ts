/*
 * Checks the functions that work out a path after a step, using paths written as short strings.
 * `pathOf` builds a whole path from such a string, including topic states and remaining time. A
 * change is then tested by comparing its result with the path built from the expected string, so
 * fields that should stay untouched are compared as well.
 */
import { describe, expect, test } from 'vitest';
import type { LearningPath, LearningPathStep } from '../../records.ts';
import { changeLearningPathStep, getPathProgress, getWayToSkip, isPathFinished } from './steps.ts';

const kinds = ['summary', 'video_summary', 'exercise'] as const;
/**
 * The same for every step, so a path of four steps takes 40 minutes.
 */
const minutes = 10;

/** Two topics of two steps, written as "d" (done), "s" (skipped), "a" (active) and "." (locked). */
function pathOf(states: string): LearningPath {
  // Ids count from 1, so step 2 is the second letter.
  const steps = [...states].map(
    (state, index): LearningPathStep => ({
      id: index + 1,
      step_type: kinds[index % 2] ?? 'summary',
      estimated_time_in_minutes: minutes,
      finished: state === 'd',
      skipped: state === 's',
      active: state === 'a',
    }),
  );
  // The topic states follow from the steps: in "dda." the first topic is finished and the second
  // active.
  const topics = [steps.slice(0, 2), steps.slice(2)].map((own, index) => ({
    id: index,
    title: '',
    topic_id: index,
    estimated_time_in_minutes: 2 * minutes,
    finished: own.every(({ finished, skipped }) => finished || skipped),
    active: own.some(({ active }) => active),
    learning_path_topic_steps: own,
  }));
  // The active step counts as open too: "da.." has three open steps, which leaves 30 of 40
  // minutes.
  const open = steps.filter(({ finished, skipped }) => !finished && !skipped).length;
  return {
    id: 1,
    finished: false,
    time_estimate_in_minutes: 4 * minutes,
    remaining_time_estimate_in_minutes: open * minutes,
    learning_path_topics: topics,
  };
}

describe('a step that changes', () => {
  // Path before, step id, change, path after. In "dsda" the last open step is skipped: no step
  // follows to become active, and the remaining time drops from 10 to 0.
  test.each([
    ['a...', 1, 'finished', 'da..'],
    ['a...', 1, 'skipped', 'sa..'],
    ['da..', 2, 'finished', 'dda.'],
    ['dsda', 4, 'skipped', 'dsds'],
    // What the server counts as done already is passed over.
    ['ad..', 1, 'finished', 'dda.'],
  ] as const)('%s, step %i is %s: %s', (before, stepId, change, after) =>
    expect(changeLearningPathStep(pathOf(before), stepId, change)).toEqual(pathOf(after)),
  );

  test('a skipped step that is finished later leaves the active step and the remaining time alone', () => {
    // Step 1 ends up both skipped and finished, which no letter can express, so the fields are
    // checked one by one. Two steps were open before and still are, which leaves 20 of 40 minutes
    // and gives 50 percent.
    const path = changeLearningPathStep(pathOf('sda.'), 1, 'finished');
    expect(path.remaining_time_estimate_in_minutes).toBe(2 * minutes);
    const steps = path.learning_path_topics.flatMap((topic) => topic.learning_path_topic_steps);
    expect(steps.filter(({ active }) => active).map(({ id }) => id)).toEqual([3]);
    expect(steps[0]).toMatchObject({ finished: true, skipped: true });
    expect(getPathProgress(path)).toBe(50);
  });
});

// `pathOf` sets the path's own `finished` to false, so the first case passes only if the topics
// decide. Skipped steps count as done.
test.each([
  ['dsdd', true],
  ['dsd.', false],
])('a path of which the servers say that it is not finished: %s: %s', (states, isFinished) =>
  expect(isPathFinished(pathOf(states))).toBe(isFinished),
);

// The columns are title, step fields, whether it is the topic the path leads to, whether a video
// was started, and the expected way. The first row shows that a started video does not matter to a
// summary.
test.each([
  ['a summary', { step_type: 'summary' }, false, true, 'button'],
  ['a summary of the topic itself', { step_type: 'summary' }, true, false, undefined],
  ['a video that was not started', { step_type: 'video_summary' }, false, false, 'button'],
  ['a started video', { step_type: 'video_summary' }, false, true, 'menu'],
  ['a started video of the topic itself', { step_type: 'video_summary' }, true, true, 'menu'],
  ['a watched video', { step_type: 'video_summary', viewed: true }, false, true, undefined],
  ['a locked step', { step_type: 'summary', active: false }, false, false, undefined],
] as const)('%s is skipped by: %5$s', (_title, step, isOwnTopic, isVideoStarted, way) => {
  // The defaults describe an active, open step. The row's fields come last so that they can
  // override them, as the locked step does with `active`.
  const full = { id: 1, estimated_time_in_minutes: 1, finished: false, skipped: false, active: true, ...step };
  expect(getWayToSkip(full, isOwnTopic, isVideoStarted)).toBe(way);
});
