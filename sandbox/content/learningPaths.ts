/*
 * Offers, stores and describes paths that lead through earlier topics to a chosen one. The options
 * carry their choice in their number, and the request that makes a path decodes it again. Stored
 * are only the topics and the marks set on steps; pathOf works out the steps themselves at each
 * reading, together with the viewer's progress in exercises. Because step numbers are computed as
 * well, reading and marking must agree on the same arithmetic.
 */
import type { LearningPath, LearningPathOption, LearningPathStep } from '../../src/content/records.ts';
import { refuse, type SandboxApp, userOf, type Viewer, viewerOf, wordFor } from '../server/request.ts';
import { stateOf } from '../server/world.ts';
import { type StoredTopic, topics } from './curriculum.ts';
import { isFinished, progressOn } from './progress.ts';
import { find, topicSummary } from './records.ts';

interface StoredPath {
  id: number;
  userId: number;
  /** The topic to which it leads is the last. */
  topics: StoredTopic[];
  /**
   * A closed path is no longer shown, but it stays in the list, and canCreatePath still counts it.
   */
  isClosed: boolean;
  /** What has been done, by the number of the step. */
  steps: Map<number, { finished?: boolean; skipped?: boolean; viewed?: boolean }>;
}

/**
 * The order in which the steps of a topic are taken, and from which their numbers follow.
 */
const stepKinds = ['summary', 'video_summary', 'exercise'] as const;
const minutes = { summary: 3, video_summary: 4, exercise: 8 };
const [emma] = [1];

/**
 * The first user starts with a path through the second to fourth topics of this part. Step 100 is
 * path 1, topic place 0, step 0, so its very first step is finished.
 */
const pathsOf = stateOf((): StoredPath[] => {
  const leading = topics.filter(({ part }) => part === 'Tenses').slice(1, 4);
  return [{ id: 1, userId: emma, topics: leading, isClosed: false, steps: new Map([[100, { finished: true }]]) }];
});

/**
 * The result runs from the first topic of the part to the one just before, as the table is in that
 * order. Taking from its end therefore gives the nearest topics.
 */
const topicsBefore = (topic: StoredTopic) =>
  topics.filter(
    ({ subject, part, position }) => subject === topic.subject && part === topic.part && position < topic.position,
  );

/** The way to a topic by the topics on which it builds. */
export function mountLearningPaths(app: SandboxApp) {
  app.get('/api/v3/learning_paths/new', (c) => {
    userOf(c);
    const topic = find(topics, c.req.query('topic_id'));
    const viewer = viewerOf(c);
    // With 3 topics before topic 11, the options are 111 and 113, at 30 and 60 minutes, and the
    // second is recommended. The count has to stay below 10 to fit in one figure.
    const all = topicsBefore(topic).length;
    // The last figure tells how many topics come before.
    const option = (count: number, title: string, description: string): LearningPathOption => ({
      id: topic.id * 10 + count,
      title,
      description,
      time_estimate_in_minutes: (count + 1) * 15,
      recommended: count === all,
    });
    const short = option(
      1,
      wordFor(viewer, 'The short way', 'De korte weg'),
      wordFor(viewer, 'Only the topic just before this one.', 'Alleen het onderwerp vlak hiervoor.'),
    );
    const long = option(
      all,
      wordFor(viewer, 'From the beginning', 'Vanaf het begin'),
      wordFor(viewer, 'All topics on which this one builds.', 'Alle onderwerpen waar dit op voortbouwt.'),
    );
    // With one topic before, both ways would be the same, so only one is offered.
    return c.json(all > 1 ? [short, long] : [long]);
  });
  app.post('/api/v3/learning_paths', async (c) => {
    const { learning_path_recommendation_id: chosen } = await c.req.json<{ learning_path_recommendation_id: number }>();
    const topic = find(topics, Math.floor(chosen / 10));
    const paths = pathsOf(c.get('world'));
    // Option 111 takes the last topic before number 11, and 113 the last three. A final 0 needs
    // the fallback, since slice(-0) would return the whole list instead of nothing.
    const before = topicsBefore(topic).slice(-(chosen % 10) || topics.length);
    paths.push({
      id: paths.length + 1,
      userId: userOf(c).id,
      topics: [...before, topic],
      isClosed: false,
      steps: new Map(),
    });
    return c.json({ learning_path: pathOf(topic, viewerOf(c)) });
  });
  app.put('/api/v3/learning_paths/:id', (c) => {
    ownPath(c.get('world'), userOf(c).id, Number(c.req.param('id'))).isClosed = true;
    return c.json({});
  });
  app.put('/api/v3/learning_path_topic_steps/:id', async (c) => {
    const id = Number(c.req.param('id'));
    // Undoes the numbering of pathOf: step 412 belongs to path 4. It works because a path has at
    // most ten topics, as its option counts with a single figure.
    const { steps } = ownPath(c.get('world'), userOf(c).id, Math.floor(id / 100));
    // New marks are laid over the old, so a step marked viewed stays so when it is finished later.
    steps.set(id, { ...steps.get(id), ...(await c.req.json()) });
    return c.json({});
  });
}

/**
 * Somebody else's path gives the same 404 as one that doesn't exist. The stored path itself is
 * returned, for callers to change.
 */
const ownPath = (world: Viewer['world'], userId: number, id: number) =>
  pathsOf(world).find((path) => path.id === id && path.userId === userId) ??
  refuse(404, { error: 'There is no such learning path' });

const leadsTo = (topic: StoredTopic, { userId, world }: Viewer) =>
  pathsOf(world).filter((path) => path.userId === userId && path.topics.at(-1) === topic);

/** The viewer's open paths, with the topics to which they lead. */
export const openPathsOf = (viewer: Viewer) =>
  topics.flatMap((target) => {
    // A topic yields one path at most, as pathOf stops at the first open one.
    const path = pathOf(target, viewer);
    return path && !path.finished ? [{ target, path }] : [];
  });

/** Once for each topic that builds on others. */
export const canCreatePath = (topic: StoredTopic, viewer: Viewer) =>
  viewer.userId !== undefined && topic.position > 0 && leadsTo(topic, viewer).length === 0;

/** The open path to a topic. The next step is the first that is neither finished nor skipped. */
export function pathOf(target: StoredTopic, viewer: Viewer): LearningPath | undefined {
  const path = leadsTo(target, viewer).find(({ isClosed }) => !isClosed);
  if (!path) return;
  // Shared by all topics of the path, and so declared outside both maps. They run in order, which
  // makes the first open step the only active one.
  let isNextFound = false;
  const learning_path_topics = path.topics.map((topic, place) => {
    const { content, video_identifier } = topicSummary(topic);
    const isThere = { summary: content, video_summary: video_identifier, exercise: true };
    // Steps are numbered after this filter: in a topic without a video the exercise has index 1,
    // not 2.
    const kinds = stepKinds.filter((kind) => isThere[kind]);
    const steps = kinds.map((step_type, index): LearningPathStep => {
      const id = path.id * 100 + place * 10 + index;
      const { latest, percentage } = progressOn('topic_id', topic.id, viewer);
      const isExercise = step_type === 'exercise';
      const { skipped = false, viewed, finished } = path.steps.get(id) ?? {};
      // A stored mark goes first, even if it is false. Without one, an exercise is done when the
      // viewer's latest about the topic is finished; that need not have been started from the
      // path.
      const isDone = finished ?? (isExercise && latest !== undefined && isFinished(latest));
      const active = !isNextFound && !isDone && !skipped;
      isNextFound ||= active;
      return {
        id,
        step_type,
        estimated_time_in_minutes: minutes[step_type],
        finished: isDone,
        skipped,
        active,
        viewed,
        ...(step_type === 'summary' && { content }),
        ...(step_type === 'video_summary' && { video_identifier }),
        ...(isExercise && { exercise_id: latest?.id, exercise_progress_percentage: percentage }),
      };
    });
    // Skipped steps count as finished for the topic, so a topic can be finished without any
    // exercise.
    return {
      id: path.id * 10 + place,
      title: topic.title,
      topic_id: topic.id,
      estimated_time_in_minutes: steps.reduce((sum, step) => sum + step.estimated_time_in_minutes, 0),
      finished: steps.every((step) => step.finished || step.skipped),
      active: steps.some((step) => step.active),
      learning_path_topic_steps: steps,
    };
  });
  const steps = learning_path_topics.flatMap((topic) => topic.learning_path_topic_steps);
  const sum = (some: LearningPathStep[]) => some.reduce((total, step) => total + step.estimated_time_in_minutes, 0);
  // The path is finished when no step was left to be active. For one topic with steps of 3, 4 and
  // 8 minutes the estimate is 15; once the summary is finished or skipped, 12 remain.
  return {
    id: path.id,
    finished: !isNextFound,
    time_estimate_in_minutes: sum(steps),
    remaining_time_estimate_in_minutes: sum(steps.filter((step) => !step.finished && !step.skipped)),
    learning_path_topics,
  };
}
