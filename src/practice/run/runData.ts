import { createPracticeEngine, getCurrent } from '../engine/practiceEngine.ts';
import type { RunData } from './practiceRun.ts';
import type { ExerciseState } from './reducer.ts';

/** What the page practises with; undefined until a run has loaded. */
export function getRunData(exercise: ExerciseState): RunData | undefined {
  const { words, exercise_type_code } = exercise;
  if (!words.length || !exercise_type_code) return;
  return exercise_type_code === 'learn' ? { ...exercise, exercise_type_code } : { ...exercise, exercise_type_code };
}

/** The run was opened with nothing left to ask. */
export function isOver(exercise: ExerciseState): boolean {
  const data = getRunData(exercise);
  return data !== undefined && !getCurrent(createPracticeEngine(data, Math.random));
}
