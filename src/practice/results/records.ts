import type { QUESTION_TYPES } from '../../core/constants.ts';
import type { Crumb, ExerciseType } from '../../core/records.ts';
import type { ListLocale, Word, WordPerformance, WordRow } from '../../lists/records.ts';

/** A finished run on word lists, as the server tells it. Every field may be absent. */
export interface ExerciseResult {
  exercise_type?: Pick<ExerciseType, 'name' | 'code'>;
  started_at?: string;
  finished_at?: string;
  /** Shown as it comes. */
  grade?: string | number;
  first_attempts_correctness?: { correct?: number; incorrect?: number };
  words_practiced?: number;
  practiced_words_percentage?: number;
  lists?: { id: number }[];
  /** The languages of the two columns of words. */
  locales?: ListLocale[];
  /** The order of the sections that `performance_category` names. */
  ordered_sections?: string[];
  /** Whose result it is. */
  student?: ResultStudent;
  can_generate_song?: boolean;
  breadcrumbs?: Crumb[];
  prioritized_language?: { locale?: string } | null;
  words_with_performance?: ResultWord[];
}

export interface ResultStudent {
  first_name?: string;
  is_own_profile?: boolean;
}

/** A word of the practised lists, with what became of it in this run and in those before. */
export interface ResultWord extends Word {
  first_attempt_answer?: string | null;
  count_per_word_in_result?: WordPerformance;
}

/** The same as a row that can be marked. */
export type ResultRow = ResultWord & WordRow;

/** What a finished exercise with questions came to: a quiz, topic, chapter test or exam. Fields may be absent. */
export interface ExerciseSummary {
  user_quiz_id?: number;
  user_quiz_title?: string;
  topic_id?: number;
  topic_title?: string;
  chapter_id?: number;
  chapter_title?: string;
  student?: ResultStudent;
  created_at?: string;
  finished_at?: string;
  subject?: { icon_url?: string };
  book?: { cover_picture_url?: string };
  breadcrumbs?: Crumb[];
  correct_answers_percentage?: number;
  /** Of a chapter's test or an exam. */
  localized_grade?: string;
  questions_total_count?: number;
  correct_answers_count?: number;
  incorrect_answers_count?: number;
  elapsed_time_in_seconds?: number;
}

export type QuestionType = (typeof QUESTION_TYPES)[keyof typeof QUESTION_TYPES];

/** A question of a finished exercise with what the learner answered. Texts are HTML and may hold formulas. */
export interface AnsweredQuestion {
  id: number;
  type: QuestionType;
  title?: string;
  topic_title?: string;
  /** A text with blanks has "[ANSWER]" in the place of each. */
  question?: string;
  speech_locale?: string;
  skipped?: boolean;
  contains_explanation?: boolean;
  answers?: {
    id: number;
    answer_display?: string;
    is_correct?: boolean;
    answer_variations?: { answer_text: string }[];
  }[];
  /** In the order of `answers`; absent when there are none. */
  given_answers?: GivenAnswer[];
}

export interface GivenAnswer {
  answer_text?: string;
  is_correct?: boolean;
}
