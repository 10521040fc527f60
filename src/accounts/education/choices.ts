import type { Country, EducationDetails, EducationLevel, EducationType } from '../records.ts';
import type { UserDetails } from '../settings/records.ts';
import { noEducation } from '../signUp/reducer.ts';

/*
 * Each choice resets those that depend on it. Where a type has only one level, or a level only one class, it is chosen
 * automatically.
 */

export const chooseCountry = (country: Country): EducationDetails => ({ ...noEducation, country });

export const chooseType = (details: EducationDetails, education_type: EducationType): EducationDetails =>
  chooseLevel({ ...details, education_type }, findOnly(education_type.options));

export const chooseLevel = (details: EducationDetails, level: EducationLevel | null): EducationDetails => ({
  ...details,
  level,
  class: findOnly(level?.options),
  school: null,
});

/** The choice, and the options that follow from it. */
export const listChoices = (educationDetails: EducationDetails) => ({
  educationDetails,
  levels: educationDetails.education_type?.options ?? [],
  classes: educationDetails.level?.options ?? [],
});

/** The choice that the server has stored. Teachers have no level; in a new school year the class is asked for again. */
export function findStoredChoice(
  { education_type_id, school_track_id, grade_id, school_id, school_name, is_teacher }: UserDetails,
  country: Country | null,
  types: EducationType[],
  isClassAskedAgain: boolean,
): EducationDetails {
  const education_type = types.find(({ id }) => id === education_type_id) ?? null;
  const school = school_id && school_name ? { id: school_id, name: school_name } : null;
  const details = { country, education_type, level: null, class: null, school };
  if (is_teacher || !education_type) return details;
  const levels = education_type.options;
  const level = levels?.find((option) => option.school_track_id === school_track_id) ?? findOnly(levels);
  const stored = !isClassAskedAgain && level?.options?.find((option) => option.grade_id === grade_id);
  return { ...details, level, class: stored || findOnly(level?.options) };
}

const findOnly = <T>(options: T[] = []) => (options.length === 1 ? (options[0] ?? null) : null);
