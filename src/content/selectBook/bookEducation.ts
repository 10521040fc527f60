import type { ChosenEducation, EducationLevel, EducationType } from '../../accounts/records.ts';

/* For whom a missing book is. Each choice resets those that depend on it. */

export const chooseType = (educationType: EducationType): ChosenEducation => ({
  educationType,
  level: null,
  grade: null,
});

export const chooseLevel = ({ educationType }: ChosenEducation, level: EducationLevel): ChosenEducation => ({
  educationType,
  level,
  grade: null,
});

/** What can be chosen after it. */
export const listChoices = ({ educationType, level }: ChosenEducation) => ({
  levels: educationType?.options ?? [],
  grades: level?.options ?? [],
});
