/*
 * Works out how far a viewer is on an item, and turns counts into percentages and grades.
 * progressOn picks the viewer's exercises from the world, and topicRow combines its result with
 * facts about the topic. Nothing is stored here: each call counts again from the answers.
 */
import type { FinishedExercise, TopicRow } from '../../src/content/records.ts';
import type { Viewer } from '../server/request.ts';
import type { StoredTopic } from './curriculum.ts';
import { exercisesOf, type StoredExercise } from './exercises.ts';
import { questionsOfTopic } from './questions.ts';
import { timeFor, topicSummary } from './records.ts';

/**
 * Tests on paragraphs have none of these keys, so progressOn does not find them.
 */
type ItemKey = 'topic_id' | 'user_quiz_id' | 'full_exam_id' | 'exam_practice_set_id';

/**
 * Wrong answers count too, and an exercise without questions is finished.
 */
export const isFinished = ({ questions, answers }: StoredExercise) => answers.length >= questions.length;
/**
 * An empty whole is divided by 1, so 0 of 0 gives 0 and not NaN.
 */
export const shareOf = (part: number, whole: number) => Math.round((part / (whole || 1)) * 100);
export const countCorrect = ({ answers }: StoredExercise) => answers.filter(({ isCorrect }) => isCorrect).length;
/**
 * Measured against all questions: 4 right out of 5 answered in an exercise of 10 is 40.
 */
export const correctnessOf = (exercise: StoredExercise) => shareOf(countCorrect(exercise), exercise.questions.length);
/** From here on a goal is reached. */
export const passPercentage = 55;

export function countOnTopic({ questions, answers }: StoredExercise, topicId: number) {
  const asked = questions.filter((question) => question.topic_id === topicId);
  const right = answers.filter(({ isCorrect, question_id }) => isCorrect && asked.some(({ id }) => id === question_id));
  return { asked: asked.length, correct: right.length, percentage: shareOf(right.length, asked.length) };
}

export const dateOf = (time: number) => new Date(time).toISOString();

/** The viewer's exercises on an item: the latest, how far it is, and those that are finished, newest first. */
export function progressOn(key: ItemKey, itemId: number, { world, userId }: Viewer) {
  const own = exercisesOf(world).filter((exercise) => exercise.userId === userId && exercise.made[key] === itemId);
  // Relies on exercises being stored from old to new; lastAt is not compared.
  const finished = own.filter(isFinished).toReversed();
  const latest = own.at(-1);
  const exercises: FinishedExercise[] = finished.map(({ id, lastAt }) => ({ id, finished_at: dateOf(lastAt) }));
  // Without any exercise the percentage is undefined, not 0.
  return { latest, percentage: latest && shareOf(latest.answers.length, latest.questions.length), finished, exercises };
}

/** A topic in a list, with how far the viewer is. */
export function topicRow(topic: StoredTopic, viewer: Viewer): TopicRow {
  const { latest, percentage, finished } = progressOn('topic_id', topic.id, viewer);
  // Progress comes from the latest exercise, correctness from the newest finished one, so the two
  // may describe different exercises.
  return {
    id: topic.id,
    title: topic.title,
    video_thumbnail_url: topicSummary(topic).video_thumbnail_url,
    exercise_progress_percentage: percentage,
    last_practiced_at: latest && dateOf(latest.lastAt),
    difficult: topic.position > 2,
    time_estimate_in_seconds: timeFor(questionsOfTopic(topic)),
    correctness_percentage: finished[0] && correctnessOf(finished[0]),
  };
}

/** Of 10, with the decimal sign of the viewer's language. */
export const gradeOf = (percentage: number) => Math.max(1, Math.round(percentage) / 10);
/**
 * 55 becomes 5.5, shown as "5,5" in Dutch; 3 is raised to 1.0.
 */
export const gradeText = (percentage: number, viewer: Viewer) => formatGrade(gradeOf(percentage), viewer);
export const formatGrade = (grade: number, { locale }: Viewer) =>
  new Intl.NumberFormat(locale, { minimumFractionDigits: 1, maximumFractionDigits: 1 }).format(grade);
