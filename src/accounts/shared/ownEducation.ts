import type { ChosenEducation, EducationType } from '../records.ts';
import type { UserDetails } from '../settings/records.ts';

/** Used for users who have not said where they live. */
export const DEFAULT_COUNTRY_ID = 1;

/** What the user has told about their own education, as far as it is among what can be chosen. */
export function findOwnEducation(
  { education_type_id, school_track_id, grade_id }: UserDetails,
  types: readonly EducationType[],
): ChosenEducation {
  const educationType = types.find(({ id }) => id === education_type_id) ?? null;
  const level = educationType?.options?.find((option) => option.school_track_id === school_track_id) ?? null;
  const grade = level?.options?.find((option) => option.grade_id === grade_id) ?? null;
  return { educationType, level, grade };
}
