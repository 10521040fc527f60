/* Records that several features read, as the REST API sends them. Every field may be absent unless said. */

export interface ProfileImage {
  image_url?: string | null;
  profile_color?: string;
  profile_letter?: string;
}

/** Another user, shown as creator, author, member or participant. */
export interface PublicUser {
  id?: number;
  name?: string;
  first_name?: string;
  last_name?: string;
  username?: string;
  public_profile_name?: string;
  public_profile_url?: string;
  profile_image?: ProfileImage;
}

export interface Birthday {
  day?: number | string;
  month?: number | string;
  year?: number | string;
}

export interface ExerciseType {
  code: string;
  name: string;
  icon_name: string;
  availability_label?: string;
}

type PracticeableKind = 'list' | 'user_quiz' | 'topic' | 'chapter' | 'full_exam' | 'exam_practice_set';

/** A list, quiz, topic, chapter or exam as a row of dashboards, folders, groups, profiles and search. */
export interface PracticeableItem {
  id?: number;
  type?: string;
  link?: { type: PracticeableKind; id: number };
  title?: string;
  status?: string;
  label?: string;
  is_own_list?: boolean;
  is_from_current_user?: boolean;
  is_from_publisher?: boolean;
  creator?: PublicUser;
  author?: string;
  book?: { id?: number; name?: string };
  paragraph_display?: string;
  source?: {
    id?: number;
    type?: 'user' | 'book' | 'subject_book';
    name?: string;
    public_profile_url?: string;
    subject_id?: number;
    subject_name?: string;
    book_id?: number;
    book_grade_display?: string;
    edition_number?: string | number;
  };
  subject?: { icon_url?: string };
  prioritized_language?: { locale?: string };
  prioritized_language_locale?: string;
  locales?: { locale?: string }[];
  exercise_types?: ExerciseType[];
  item_count_display?: string;
  word_count?: number;
  word_count_display?: string;
  last_updated_at_display?: string;
  last_practiced_display?: string;
  last_touched?: { display?: string };
  last_updated_at_timestamp?: number;
  last_practiced_timestamp?: number;
  added_on_category?: string;
  added_on_timestamp?: number;
  added_to_folder_at_timestamp?: number;
  added_to_folder_at_display?: string;
}

/** One link of the trail above a page. */
export interface Crumb {
  type: string;
  id?: number;
  name?: string;
  subject_name?: string;
  icon_url?: string;
  names?: string[];
  has_content?: boolean;
}

export interface SuggestedSubject {
  id: number;
  name: string;
  icon_url?: string;
  active?: boolean;
  /** The user follows books of more than one method. */
  multiple_methods?: boolean;
  selected_books?: { name: string }[];
}

export interface UserLocale {
  code: string;
  language: { code: string };
}

export type Theme = 'light' | 'dark';
/** What was chosen: a theme, or that of the system, as it was then. */
export type ThemeOption = Theme | `system_${Theme}`;

/** The weeks in a row in which the user has practised. */
export interface StreakInfo {
  streak_count?: number;
  /** It counts for this week already. */
  streak_is_active?: boolean;
  /** Each carries the streak over one week without practice. */
  freezes_count?: number;
  freeze_is_active?: boolean;
  /** The days of this week from Monday on; those practised are not 0. */
  weekdays_played?: number[];
  /** Monday is 0. */
  current_weekday?: number;
  hint?: string;
}

/** The signed-in user. Without an `id` it has not been loaded yet. */
export interface UserData {
  id?: number;
  username?: string;
  email?: string;
  first_name?: string;
  last_name?: string;
  full_name?: string;
  public_profile_name?: string;
  profile_image?: ProfileImage;
  locale?: UserLocale;
  country?: { code?: string; name?: string };
  is_teacher?: boolean;
  formatted_grade?: string;
  can_access_qna?: boolean;
  can_see_lessons?: boolean;
  can_use_chat?: boolean;
  show_lesson_holiday_banner?: boolean;
  streak?: { count?: number; is_active?: boolean };
  new_notifications_count?: number;
  needs_to_fill_personal_info_details?: boolean;
  needs_to_fill_education_details?: boolean;
  needs_to_choose_referrer?: boolean;
  needs_to_verify_email?: boolean;
  viewed_one_off_explanation_blocks?: string[];
  onboarding_user_modal?: string;
  groups?: unknown[];
  books?: unknown[];
  subjects?: unknown[];
  nps_feedback_id?: number;
  feedback_url?: string;
  birthday?: Birthday;
  tutor_chat_closed_message?: string;
  theme?: { selected_theme?: ThemeOption };
  /** Unread notifications as the bell shows them; kept by the client. */
  notificationsCount?: number;
}
