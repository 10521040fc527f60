import type { EducationType } from '../accounts/records.ts';
import type { ContentQuestion } from '../content/questions/records.ts';
import type { Subject } from '../content/records.ts';
import type { Crumb, ExerciseType, PracticeableItem, ProfileImage, PublicUser } from '../core/records.ts';

/* Groups of pupils, as the REST API sends them. */

/** A group as a page. It comes also to those who may not see its members and exercises. */
export interface Group {
  id: number;
  name: string;
  creator?: PublicUser;
  /** The viewer manages the group. */
  is_owner: boolean;
  /** Only this owner can hand the group over. */
  is_primary_owner: boolean;
  is_manager: boolean;
  /** How the viewer stands to it. */
  status?: MemberStatus | null;
  /** Members may add exercises. */
  shared: boolean;
  /** Whoever has the group's link is a member at once. */
  auto_join: boolean;
  /** The key in that link. */
  auto_join_secret?: string;
  /** Only for a group of a school. */
  institute?: Institute;
  requested_to_join_count: number;
  total_members: number;
  image_url?: string | null;
  normal_image?: string | null;
  school?: { name: string };
  grade?: { id: number; short_name: string; full_name: string };
  school_track?: { id: number; name: string };
  education_type?: { id: number; name: string };
  subject_data?: Subject;
  /** Sent beside the group, kept with it. */
  breadcrumbs?: Crumb[];
}

export interface Institute {
  id: number;
  name: string;
}

/** A group in a list. */
export interface GroupCard {
  id: number;
  name: string;
  image?: { url?: string | null };
  school_name?: string;
  school_track?: { name: string };
  grade_short_name?: string;
  members_count: number;
  subject?: Pick<Subject, 'icon_url'>;
  is_owner: boolean;
}

/** The groups in which the user is, was invited to, or wants to be. */
export interface GroupsOverview {
  groups: GroupCard[];
  /** Groups of schools; only beside the user's own. */
  license_groups?: GroupCard[];
  invited_groups_count: number;
  requested_groups_count: number;
}

export type MemberStatus =
  | 'is_group_owner'
  | 'is_group_manager'
  | 'is_group_member_but_not_owner'
  | 'requested_to_join'
  | 'invited_by_group_owner';

/** The owner is not among those that the server lists. */
export interface GroupMember {
  id: number;
  first_name?: string;
  last_name?: string;
  email?: string;
  profile_image?: ProfileImage;
  public_profile_url?: string;
  status: MemberStatus;
  /** Within the period that was asked for. */
  results_count?: number;
  results?: GroupResult[];
  /** For ordering only: the lowest comes first. */
  last_added?: string | number;
  last_practised?: string | number;
}

/** Somebody who works at the institute of a group. */
export type Teacher = Pick<GroupMember, 'id' | 'first_name' | 'last_name' | 'email' | 'profile_image'>;

/** A list, quiz, topic or chapter that the group practises. */
export interface GroupItem extends PracticeableItem {
  title_display?: string;
  practiced_users_count?: number;
  results_count?: number;
}

/** An item as requests name it. */
export interface GroupItemRef {
  type: string;
  id: number;
  /** When it was chosen from a book. */
  book_id?: number;
}

/** What is saved of a group: an ordinary one, that of a school, or `auto_join` alone. */
export interface GroupSettings {
  name?: string | null;
  shared?: boolean;
  auto_join?: boolean;
  remote_image_url?: string | null;
  subject_id?: number;
  institute_id?: number;
  education_type?: EducationType | null;
  school_track_id?: number | null;
  grade_id?: number | null;
  school_id?: number | null;
}

export interface InvitationBody {
  emails: string[];
  user_names: string[];
}

export interface JoinReply {
  success: boolean;
  /** Admitted at once. */
  status?: MemberStatus;
  /** Why it did not work. */
  error?: string;
}

/** What members did with one item. */
export interface ItemSummary {
  total_users: number;
  total_results: number;
  average_grade?: number;
  localized_average_grade?: string;
  /** Seconds. */
  average_duration?: number;
}

/** What one member did. */
export interface MemberSummary {
  total_items: number;
  total_results: number;
  average_grade?: number;
  localized_average_grade?: string;
  /** Seconds. */
  total_duration?: number;
}

/** A result of a member, on a word list or on questions. */
export interface GroupResult {
  id: number;
  started_at?: string;
  created_at?: string;
  finished_at?: string;
  exercise_type_code?: string;
  words_practiced?: number;
  practiced_words_percentage?: number;
  first_attempts_correctness?: { correct: number; incorrect: number };
  questions_total_count?: number;
  correct_answers_count?: number;
  incorrect_answers_count?: number;
  correct_answers_percentage?: number;
  grade?: string | number;
  target_grade_reached?: boolean;
}

export interface MemberResults {
  results: GroupResult[];
  exercise_types: ExerciseType[];
}

export interface DifficultWord {
  words: [string, string];
  correct_answers: number;
  incorrect_answers: number;
}

export interface DifficultWords {
  difficult_words: DifficultWord[];
  /** The languages of the two words. */
  subject: { locale: string; name: string }[];
}

/** A question of a quiz, topic or chapter, with how it went. */
export interface GroupQuestion {
  id: number;
  icon_name: string;
  /** HTML. */
  title?: string;
  correctness_percentage: number | null;
}

export interface GroupQuestionAnswers extends ContentQuestion {
  /** One for each member who had the question. */
  exercises: {
    id: number;
    answered_at?: string;
    creator: { name?: string; nickname?: string; profile_image?: ProfileImage };
    skipped?: boolean;
    given_answers?: { answer_text?: string; is_correct?: boolean }[] | null;
    answered_correctly?: boolean;
  }[];
}
