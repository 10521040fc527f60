import { EXERCISE_TYPE_CODES } from '../../core/constants.ts';

export interface ExerciseTypeFlags {
  isDictateType?: boolean;
  /** The whole word is typed. */
  isToetsType?: boolean;
  isHintsType?: boolean;
  isInYourMindType?: boolean;
  isMultipleChoiceType?: boolean;
  isSpellingType?: boolean;
  /** A flash card: nothing is asked. The other cards of the learn mode have the flags of their own type. */
  isLearningType?: boolean;
  isMatchingType?: boolean;
}

export function getExerciseTypeFlags(displayType: string): ExerciseTypeFlags {
  return {
    isDictateType: displayType === EXERCISE_TYPE_CODES.DICTATE,
    isToetsType: displayType === EXERCISE_TYPE_CODES.FULL_WORD,
    isHintsType: displayType === EXERCISE_TYPE_CODES.HINTS,
    isInYourMindType: displayType === EXERCISE_TYPE_CODES.IN_YOUR_MIND,
    isMultipleChoiceType: displayType === EXERCISE_TYPE_CODES.MULTIPLE_CHOICE,
    isSpellingType: displayType === EXERCISE_TYPE_CODES.SPELLING,
    isLearningType: displayType === EXERCISE_TYPE_CODES.LEARNING,
  };
}
