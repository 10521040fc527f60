import type { QUESTION_TYPES } from '../../core/constants.ts';
import type { Crumb } from '../../core/records.ts';
import type { ResultStudent } from '../../practice/results/records.ts';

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
  given_answers?: GivenAnswer[] | null;
}

export interface GivenAnswer {
  answer_text?: string;
  is_correct?: boolean;
}
