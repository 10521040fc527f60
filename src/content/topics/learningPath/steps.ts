import type { LearningPath, LearningPathStep, LearningPathTopic } from '../../records.ts';

const isDone = ({ finished, skipped }: LearningPathStep) => finished || skipped;

/** The path after a step: the next open step becomes the active one, and what is done needs no more time. */
export function changeLearningPathStep(
  path: LearningPath,
  stepId: number,
  change: 'finished' | 'skipped',
): LearningPath {
  const steps = path.learning_path_topics.flatMap((topic) => topic.learning_path_topic_steps);
  const position = steps.findIndex(({ id }) => id === stepId);
  const changed = steps[position];
  if (!changed) return path;
  // A step that was skipped can be finished later. Then another one is active, and its time has been taken off.
  const nextId = changed.active ? steps.find((step, index) => index > position && !isDone(step))?.id : undefined;
  const minutes = isDone(changed) ? 0 : changed.estimated_time_in_minutes;

  const learning_path_topics = path.learning_path_topics.map((topic) =>
    summarise(topic, (step) => {
      if (step.id === stepId) return { ...step, [change]: true, active: false };
      return step.id === nextId ? { ...step, active: true } : step;
    }),
  );
  return {
    ...path,
    learning_path_topics,
    remaining_time_estimate_in_minutes: Math.max(0, path.remaining_time_estimate_in_minutes - minutes),
  };
}

function summarise(topic: LearningPathTopic, change: (step: LearningPathStep) => LearningPathStep): LearningPathTopic {
  const steps = topic.learning_path_topic_steps.map(change);
  if (steps.every((step, index) => step === topic.learning_path_topic_steps[index])) return topic;
  return {
    ...topic,
    learning_path_topic_steps: steps,
    finished: steps.every(isDone),
    active: steps.some(({ active }) => active),
  };
}

/** Its topics tell. What the servers say of the path itself can lag behind them. */
export const isPathFinished = (path: LearningPath) => path.learning_path_topics.every(({ finished }) => finished);

/** The path once the video of a step was watched to its end. */
export const markVideoViewed = (path: LearningPath, stepId: number): LearningPath => ({
  ...path,
  learning_path_topics: path.learning_path_topics.map((topic) => ({
    ...topic,
    learning_path_topic_steps: topic.learning_path_topic_steps.map((step) =>
      step.id === stepId ? { ...step, viewed: true } : step,
    ),
  })),
});

/** How much of the time is done, in percent. */
export const getPathProgress = (path: LearningPath) => {
  const { time_estimate_in_minutes: total, remaining_time_estimate_in_minutes: remaining } = path;
  return total ? ((total - remaining) / total) * 100 : 0;
};

/**
 * How the active step can be skipped. A video that was begun asks whether it was watched. The topic to which the path
 * leads is not skipped, and neither is a video that was watched to its end.
 */
export function getWayToSkip(step: LearningPathStep, isOwnTopic: boolean, isVideoStarted: boolean) {
  if (!step.active || isDone(step)) return;
  const isOpenVideo = step.step_type === 'video_summary' && !step.viewed;
  if (isOpenVideo && isVideoStarted) return 'menu';
  return isOwnTopic || step.viewed ? undefined : 'button';
}
