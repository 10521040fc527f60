import type { ExerciseTypeCode } from '../../core/constants.ts';
import { createPracticeEngine, getCurrent, type PracticeEngine, type PracticeRun } from '../engine/practiceEngine.ts';
import type { WordListExercise } from '../records.ts';
import { buildPracticeOrder } from './practiceOrder.ts';
import type { RunData } from './practiceRun.ts';
import type { ExerciseState } from './reducer.ts';

/** What the page practises with; undefined until a run has loaded. */
export function getRunData(exercise: ExerciseState): RunData | undefined {
  const { words, exercise_type_code } = exercise;
  return words.length && exercise_type_code ? nameMode({ ...exercise, exercise_type_code }) : undefined;
}

/** The order of a run as the servers have it. */
export const createEngine = (run: WordListExercise): PracticeEngine =>
  createPracticeEngine(nameMode({ ...run, word_queue: buildPracticeOrder(run) }), Math.random);

type AnyRun = Omit<PracticeRun, 'exercise_type_code'> & Pick<WordListExercise, 'logic_parameters'>;
/** The compiler tells the learn mode from the others only when each is named. */
const nameMode = <R extends AnyRun & { exercise_type_code: ExerciseTypeCode }>(run: R) => {
  const { exercise_type_code } = run;
  return exercise_type_code === 'learn' ? { ...run, exercise_type_code } : { ...run, exercise_type_code };
};

/** The run was opened with nothing left to ask. */
export function isOver(exercise: ExerciseState): boolean {
  const data = getRunData(exercise);
  return data !== undefined && !getCurrent(createPracticeEngine(data, Math.random));
}
