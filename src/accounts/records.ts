/** A country, whose schools teach by a tree of their own: each type of education has levels, each level has classes. */
export interface Country {
  id: number;
  name: string;
  /** Of its flag. */
  code: string;
  /** Stands in for users who have not told their country. */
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
export interface EducationDetails {
  country: Country | null;
  education_type: EducationType | null;
  level: EducationLevel | null;
  class: SchoolClass | null;
  school: School | null;
}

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
