/** Each country has its own types of education, each type its levels, and each level its classes. */
export interface Country {
  id: number;
  name: string;
  /** The code of its flag. */
  code: string;
  /** Used for users who have not chosen a country. */
  default?: boolean;
}
export interface EducationType {
  id: number;
  title: string;
  can_have_school?: boolean;
  options?: EducationLevel[];
}
export interface EducationLevel {
  school_track_id: number;
  title: string;
  options?: SchoolClass[];
}
export interface SchoolClass {
  grade_id: number;
  title: string;
}
export interface School {
  id: number;
  name: string;
  city?: string;
}

/** Where somebody learns or teaches. */
export type EducationDetails = {
  country: Country | null;
  education_type: EducationType | null;
  level: EducationLevel | null;
  class: SchoolClass | null;
  school: School | null;
};

/** For whom something is: a group, or a book that is missed. */
export type ChosenEducation = {
  educationType: EducationType | null;
  level: EducationLevel | null;
  grade: SchoolClass | null;
};

/** The account that signing up has made. */
export interface UserAccount {
  user_id: number;
  is_teacher?: boolean;
  needs_to_fill_education_details?: boolean;
}

/** A way in which somebody has heard of the service. */
export interface Motivation {
  id: number;
  title: string;
  /** The name of a picture. */
  image: string;
}
