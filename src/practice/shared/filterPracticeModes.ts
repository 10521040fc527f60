import { EXERCISE_TYPE_CODES, MULTIPLE_CHOICE_OPTION_COUNT } from '../../core/constants.ts';
import type { ExerciseType } from '../../core/records.ts';

/** The modes that a selection can be practised in; with no word selected, the whole list is. */
export function filterPracticeModes(selectedCount: number, types: ExerciseType[], words: unknown[]) {
  return (selectedCount || words.length) >= MULTIPLE_CHOICE_OPTION_COUNT
    ? types
    : types.filter((type) => type.code !== EXERCISE_TYPE_CODES.MULTIPLE_CHOICE);
}
