import type { TopicRow } from '../../content/records.ts';
import type { Crumb } from '../../core/records.ts';
import type { AppliedFilters, AvailableFilters } from '../../ui/search/records.ts';

/* Lessons and their classes, as the tutoring calls send them. */

/** What a card shows of a lesson. Of a class that the user has registered for, the lesson is told in `event_data`. */
export interface LessonSummary {
  id?: number;
  title?: string;
  subject?: { name: string; icon_url?: string };
  book?: { id: number; image_url?: string | null };
  book_image_url?: string | null;
  image_url?: string | null;
  upcoming_scheduled_lesson_start_time?: string | number | null;
  upcoming_scheduled_lessons_count?: number;
  scheduled_lesson_id?: number;
  event_data?: Pick<ClassEventData, 'lesson_id' | 'lesson_title'>;
}

/** What the tutors teach about a chapter, in any number of classes. */
export interface TutoringLesson extends LessonSummary {
  id: number;
  title: string;
  /** As its page has it. */
  lesson_title?: string;
  /** HTML. */
  description?: string;
  chapter?: { id: number; title?: string };
  /** Those whose topics the lesson treats. */
  chapter_ids?: number[];
  breadcrumbs?: Crumb[];
}

/** Lessons that match what is asked for, a page at a time. */
export interface LessonResults {
  results: TutoringLesson[];
  total_count: number;
  applied_filters?: AppliedFilters;
  available_filters?: AvailableFilters;
  search_type?: string;
  no_index?: boolean;
}
export interface LessonQuery {
  [filter: string]: string | number | boolean | undefined;
  offset?: number;
  /** Lets the server choose the filters that suit the user. */
  apply_default_filters?: boolean;
  pelmora_user_id?: number;
}

/** A lesson's page. The topics follow the lesson. */
export interface LessonPage {
  data?: TutoringLesson;
  topics?: TopicRow[];
  no_index?: boolean;
}

/** When a class is, and of which lesson. Further fields are only passed on. */
export interface ClassEventData {
  scheduled_lesson_id: number;
  lesson_id: number;
  lesson_title: string;
  /** "DD-MM-YYYY", in UTC like the time. */
  lesson_date: string;
  /** "HH:mm" */
  lesson_start_time: string;
  /** Seconds since 1970. */
  lesson_start_ts: number;
}

/** A class of a lesson, as a time to register for. */
export interface LessonSlot {
  scheduled_lesson_id: number;
  /** The user's registration, when there is one. */
  scheduled_lesson_user_id?: number;
  is_full?: boolean;
  /** As the server has counted them. */
  user_schedule?: { minutes_until_start?: number };
  event_data?: ClassEventData;
}

export interface LessonSignUp {
  scheduled_lesson_user: {
    chapter_id?: number;
    scheduled_lesson_id: number;
    /** As text. */
    pelmora_user_id: string;
  };
}

/** A book for which lessons can be asked. */
export interface LessonBook {
  id: number;
  name: string;
  type?: string;
  book_grade_display?: string;
  edition_display?: string;
  cover_picture_url?: string | null;
  chapters?: LessonChapter[];
  subject?: { id: number };
}
export interface LessonChapter {
  id: number;
  title?: string | null;
}

/** A time at which a lesson could be. */
export interface LessonTimeSlot {
  starts_at?: string | number;
  ends_at?: string | number;
}

export interface LessonRequest {
  chapter_id: number | null;
  tutoring_lesson_id: number | null;
  subject_id?: number;
  /** The day in local time, written as the beginning of that day in UTC. */
  test_date: string | null;
  requested_available_lesson_slots: LessonTimeSlot[];
  description?: string;
}
