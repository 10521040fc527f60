import type { FinishedExercise } from '../../src/content/records.ts';
import type { Viewer } from '../server/request.ts';
import { exercisesOf, type StoredExercise } from './exercises.ts';

type ItemKey = 'topic_id' | 'user_quiz_id' | 'full_exam_id' | 'exam_practice_set_id';

export const isFinished = ({ questions, answers }: StoredExercise) => answers.length >= questions.length;
export const shareOf = (part: number, whole: number) => Math.round((part / (whole || 1)) * 100);
export const countCorrect = ({ answers }: StoredExercise) => answers.filter(({ isCorrect }) => isCorrect).length;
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
  const finished = own.filter(isFinished).toReversed();
  const latest = own.at(-1);
  const exercises: FinishedExercise[] = finished.map(({ id, lastAt }) => ({ id, finished_at: dateOf(lastAt) }));
  return { latest, percentage: latest && shareOf(latest.answers.length, latest.questions.length), finished, exercises };
}

/** Of 10, with the decimal sign of the viewer's language. */
export const gradeOf = (percentage: number) => Math.max(1, Math.round(percentage * 0.9 + 10) / 10);
export const gradeText = (percentage: number, { locale }: Viewer) =>
  new Intl.NumberFormat(locale, { minimumFractionDigits: 1 }).format(gradeOf(percentage));
