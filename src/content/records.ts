import type { Crumb, PracticeableItem } from '../core/records.ts';
import type { AppliedFilters, AvailableFilters } from '../ui/search/records.ts';

/* Subjects, their books, topics and exams, as the REST API sends them. What is not optional is always there. */

/** A school subject. Every reply has its number and name, the rest only where a page needs it. */
export interface Subject {
  id: number;
  name: string;
  icon_url?: string;
  /** For empty states and above a choice. */
  illustration_url?: string;
  /** Of a language: "en", "fr" … */
  locale?: string | null;
  speech_locale?: string | null;
  has_topics?: boolean;
  /** Publishers' books exist for it. */
  books_available?: boolean;
  exams_allowed?: boolean;
  /** Takes what fits no other subject; its name is not shown. */
  fallback?: boolean;
  /** Tutors answer its questions soon. */
  quick_answer?: boolean;
  /** Its questions can hold formulas. */
  stem_subject?: boolean;
}

/** Results that can be narrowed, with what can be chosen and what has been. */
export interface FilteredResults<Result> {
  results: Result[];
  total_count?: number;
  applied_filters?: AppliedFilters;
  available_filters?: AvailableFilters;
  search_type?: string;
}

/** A publisher's series of books for a subject. */
export interface PublisherMethod {
  id: number;
  name: string;
  cover_picture_url?: string | null;
  publisher: { name: string };
  books_count: number;
  breadcrumbs: Crumb[];
  books: FilteredResults<Book>;
}

/** "next" has topics and explanations, "core" only word lists by chapter. */
export type BookType = 'core' | 'next' | 'lists';

/** A publisher's book as a card. */
export interface Book {
  id: number;
  name: string;
  /** In place of an empty name. */
  publisher_method_name?: string;
  cover_picture_url?: string | null;
  /** The level, with the class. */
  book_grade_display?: string;
  grade_display?: string;
  edition_display?: string;
  edition_number?: number;
  type?: BookType;
  /** In the user's collection. */
  book_added?: boolean;
  subject?: Subject;
}

/** A book of the user, with the way to its chapters. */
export interface SubjectBook extends Book {
  chapters?: (Pick<BookChapter, 'id' | 'title' | 'title_number'> & { title_display?: string })[];
}

/** A publisher's book as a page. */
export interface BookDetails extends Book {
  type: BookType;
  publisher_method_id: number;
  is_added_by_user: boolean;
  subject: Subject;
  breadcrumbs: Crumb[];
  chapters: (BookChapter | CoreChapter)[];
  /** The other books of the method: each level with its editions. */
  publisher_method_books_per_combined_grade: { book_grade_display: string; books: Book[] }[];
  /** The user's books of the subject. */
  subject_books: Book[];
  no_index?: boolean;
}

/** A chapter in a book of the type "core". */
export interface CoreChapter {
  name: string;
  list_count_display: string;
  lists: PracticeableItem[];
}

/** A chapter in any other book. */
export interface BookChapter {
  id: number;
  title?: string | null;
  /** "3", "3a" … */
  title_number?: string | null;
  /** It is not finished yet. */
  display_draft_label?: boolean;
  accessible_by_current_user?: boolean;
}

/** A chapter as a page. */
export interface Chapter {
  id: number;
  title?: string | null;
  title_number?: string | null;
  title_display: string;
  book_id: number;
  book_name: string;
  book_type: BookType;
  book_cover_picture_url?: string | null;
  book_grade_display?: string;
  book_edition_number?: number | string;
  subject: Subject;
  subject_name: string;
  breadcrumbs: Crumb[];
  /** It exists in one method only; summary and test are there only when the next two say so. */
  is_method_specific?: boolean;
  has_summary?: boolean;
  has_tests?: boolean;
  /** Of a book with topics. */
  lists?: { highlighted: PracticeableItem[]; other: PracticeableItem[] };
  /** Of any other book. */
  core_lists?: PracticeableItem[];
  /** Nothing else is open to this user yet. */
  user_can_only_see_lists?: boolean;
  /** The user's last finished test of the chapter. */
  finished_diagnostic_exercise_id?: number;
  user_requested_lesson?: boolean;
  tutoring_banner?: LessonBanner;
  no_index?: boolean;
}

/** A live lesson about a chapter. */
export interface LessonBanner {
  lesson_id?: number;
  /** The user has signed up for it. */
  scheduled_lesson_id?: number;
  starts_soon?: boolean;
  title?: string;
  description?: string;
  button_text?: string;
  start_time?: string;
}

export interface Paragraph {
  id: number;
  title: string;
  title_number?: string | null;
  topics: TopicRow[];
  topics_count: number;
  topics_practiced_count: number;
  /** Only false takes it out of a chapter's test. */
  has_tests?: boolean;
  /** After a test: it needs more work. */
  recommended?: boolean;
  /** Of the chapter's test on this paragraph. */
  time_estimates_in_seconds: { short: number; full: number };
}

/** What a chapter's last test left to practise. */
export interface ToDoTopics {
  paragraphs: Paragraph[];
  topics: TopicRow[];
  topics_count: number;
  topics_practiced_count: number;
}

export interface PausedTest {
  exercise_id: number;
  questions_done_count: number;
  questions_count: number;
}

/** A topic in a list, with how far the user is. */
export interface TopicRow {
  id: number;
  title: string;
  video_thumbnail_url?: string | null;
  /** 0 to 100. Absent or 0 when it was never practised. */
  exercise_progress_percentage?: number;
  last_practiced_at?: string;
  /** For this user. */
  difficult?: boolean;
  time_estimate_in_seconds?: number;
  /** Of the finished exercise. */
  correctness_percentage?: number;
}

/** A topic as a page. */
export interface Topic extends TopicRow {
  subject: Subject;
  book?: Pick<Book, 'id' | 'cover_picture_url'>;
  /** Those that treat it. */
  books?: Book[];
  /** It exists in this method only. */
  method?: { id: number };
  breadcrumbs: Crumb[];
  /** The levels at which it exists. */
  streams?: TopicStream[] | null;
  selected_stream_id?: number;
  summary?: Summary | null;
  /** The user's exercise, finished or not. */
  exercise_id?: number;
  exercises?: FinishedExercise[];
  can_create_learning_path?: boolean;
  learning_path?: LearningPath | null;
  /** What it builds on. */
  parent_topics?: TopicRow[];
  no_index?: boolean;
}

export interface TopicStream {
  id: number;
  name: string;
}

/** The theory of a topic or chapter. */
export interface Summary {
  /** The number under which its video is shared. */
  id: number;
  /** HTML, with formulas. */
  content?: string;
  video_identifier?: string;
  video_thumbnail_url?: string | null;
}

/** The topics of a subject in their order. */
export interface TopicCategory {
  name: string;
  subcategories: {
    name: string;
    topics: {
      id: number;
      title: string;
      questions_count: number;
      subject: Pick<Subject, 'speech_locale' | 'icon_url'>;
    }[];
  }[];
}

/** An exercise of the user whose result can be shown. */
export interface FinishedExercise {
  id: number;
  finished_at?: string;
}

/** A way to a topic by topics that come before it. */
export interface LearningPath {
  id: number;
  finished: boolean;
  time_estimate_in_minutes: number;
  remaining_time_estimate_in_minutes: number;
  learning_path_topics: LearningPathTopic[];
}

export interface LearningPathTopic {
  id: number;
  title: string;
  topic_id: number;
  stream_id?: number;
  estimated_time_in_minutes: number;
  finished: boolean;
  /** One of its steps is the next one to do. */
  active: boolean;
  learning_path_topic_steps: LearningPathStep[];
}

export interface LearningPathStep {
  id: number;
  step_type: 'summary' | 'video_summary' | 'exercise';
  estimated_time_in_minutes: number;
  finished: boolean;
  skipped: boolean;
  active: boolean;
  /** The video was watched to its end. */
  viewed?: boolean;
  /** Of a summary. */
  content?: string;
  /** Of a video. */
  video_identifier?: string;
  /** Of an exercise that has been started. */
  exercise_id?: number;
  exercise_progress_percentage?: number;
}

/** A path that the user can choose. */
export interface LearningPathOption {
  id: number;
  title: string;
  description: string;
  icon_url?: string | null;
  time_estimate_in_minutes: number;
  recommended: boolean;
}

/** A final exam of a former year, or a set of questions about one part of it. */
export interface Exam {
  id: number;
  name: string;
  /** Only false marks it as unpublished. */
  published?: boolean;
  questions_count: number;
  subject: Subject;
  breadcrumbs: Crumb[];
  time_estimate_in_seconds?: number;
  /** 0 counts as begun. */
  exercise_progress_percentage?: number;
  exercise_id?: number;
  finished_at?: string;
  exercises?: FinishedExercise[];
  grade?: string | number;
  target_grade_reached?: boolean;
  correct_answers_percentage?: number;
  target_percentage_reached?: boolean;
  worksheet_url?: string;
  related_exams?: Exam[];
  school_track_name?: string;
  /** The part of the exam that a set practises. */
  exam_practice_set_group_title?: string;
  no_index?: boolean;
}

/** The exams of a subject, for one level. */
export interface SubjectExams {
  full_exams: Exam[];
  exam_practice_set_groups: ExamSetGroup[];
  school_tracks: ExamSchoolTrack[];
}

export interface ExamSetGroup {
  id: number;
  name: string;
  practiced_exam_sets_count: number;
  exam_practice_sets?: Exam[];
}

export interface ExamSchoolTrack {
  id: number;
  name: string;
  /** The user's own. */
  selected?: boolean;
  /** Where a level has several exams of the subject. */
  subject_variants?: { id: number; name: string; selected?: boolean; subject: Pick<Subject, 'icon_url'> }[];
}

/** What a finished exercise with questions came to, for the page that follows it. */
export interface TestResult {
  correct_answers_count: number;
  incorrect_answers_count: number;
  /** At least 1. */
  questions_total_count: number;
  correct_answers_percentage: number;
  localized_grade: string;
  /** Of 10. */
  target_grade: number;
  target_grade_reached: boolean;
  elapsed_time_in_seconds: number;
  subject?: Subject;
  chapter_id?: number;
  chapter_title?: string;
  topic_id?: number;
  topic_title?: string;
  stream_id?: number;
  book_id?: number;
  user_quiz_id?: number;
  user_quiz_title?: string;
  full_exam_id?: number;
  full_exam_title?: string;
  exam_practice_set_id?: number;
  exam_practice_set_title?: string;
  /** A topic that a chapter's test had left to practise. */
  to_do_topic_exercise?: boolean;
  /** Where the learning path leads to which it belongs. */
  target_topic_id?: number;
  target_topic_title?: string;
}

/** How a chapter's test went, by paragraph and topic. */
export interface ParagraphResult {
  id: number;
  title: string;
  title_number?: string | null;
  topics: {
    id: number;
    title: string;
    questions_count: number;
    correct_answers_count: number;
    correct_answers_percentage: number;
  }[];
}
