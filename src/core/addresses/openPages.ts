import type { ExerciseType } from '../records.ts';
import { getSlug, slugify } from '../text/titles.ts';
import { navigate, navigateReplace } from './navigation.ts';

export interface PracticeSelection {
  list_ids: number[];
  /** Pairs of words; none stands for the whole list. */
  selected_words: string[][];
  exercise_type_name: string;
  exercise_type_code: string;
  exercise_type_icon_name?: string;
}

/** Hands the selection to the practice set-up and opens it. */
export function goToStartExercise(
  exerciseType: ExerciseType,
  selectedWords: string[][],
  setUp: (selection: PracticeSelection) => void,
  listIds: number | number[],
) {
  setUp({
    list_ids: [listIds].flat(),
    selected_words: selectedWords,
    exercise_type_name: exerciseType.name,
    exercise_type_code: exerciseType.code,
    exercise_type_icon_name: exerciseType.icon_name,
  });
  navigate('/start-exercise');
}

/** A book as addresses name it. */
export const getBookSlug = (...[name, grade, edition]: (string | undefined)[]) =>
  getSlug([name, grade, edition].map(slugify).join('-'));

/** Opens another edition of a book in place of the present one. */
export function navigateToBook(id: number, name?: string, grade?: string, edition?: string) {
  navigateReplace(`/books/${id}/${getBookSlug(name, grade, edition)}`);
}
