import type { EducationLevel, EducationType } from '../../accounts/records.ts';
import type { UserDetails } from '../../accounts/settings/records.ts';
import type { BookEducation } from './actions.ts';

/* For whom a missing book is. Each choice resets those that depend on it. */

/** What the user has told about their own education. */
export function findOwnEducation(
  types: readonly EducationType[],
  { education_type_id, school_track_id, grade_id }: UserDetails,
): BookEducation {
  const educationType = types.find(({ id }) => id === education_type_id) ?? null;
  const level = educationType?.options?.find((option) => option.school_track_id === school_track_id) ?? null;
  const grade = level?.options?.find((option) => option.grade_id === grade_id) ?? null;
  return { educationType, level, grade };
}

export const chooseType = (educationType: EducationType): BookEducation => ({
  educationType,
  level: null,
  grade: null,
});

export const chooseLevel = ({ educationType }: BookEducation, level: EducationLevel): BookEducation => ({
  educationType,
  level,
  grade: null,
});

/** What can be chosen after it. */
export const listChoices = ({ educationType, level }: BookEducation) => ({
  levels: educationType?.options ?? [],
  grades: level?.options ?? [],
});
