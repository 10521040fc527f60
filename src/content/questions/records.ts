import type { QUESTION_TYPES } from '../../core/constants.ts';
import type { PageSource } from '../../core/events/events.ts';
import type { LiveBattleAnswerSummary } from '../../live/records.ts';
import type { ExerciseStreak } from '../../practice/records.ts';

/** A topic exercise, a chapter test, a quiz, an exam or a practice set: questions that are asked one by one. */
export interface ContentExercise {
  id: number;
  /** In the order in which they are asked, answered ones included. */
  questions: ContentQuestion[];
  /** Of all visits so far. */
  elapsed_time_in_seconds: number;
  /** Of the whole exercise. */
  time_estimate_in_seconds: number;
  topic_title?: string;
  chapter_title?: string;
  user_quiz_title?: string;
  exam_title?: string;
  topic_id?: number;
  stream_id?: number | null;
  book_id?: number;
  subject?: object;
  /** The language in which texts are dictated. */
  speech_locale?: string;
  allow_typochecker?: boolean;
  /** The topic has theory. */
  has_summary?: boolean;
  can_see_ai_tutor_exercise_pages?: boolean;
  first_diagnostic_is_finished?: boolean;
}

export type QuestionType = (typeof QUESTION_TYPES)[keyof typeof QUESTION_TYPES];

/** One question of an exercise, a quiz or a live battle. */
export interface ContentQuestion {
  id: number;
  type: QuestionType;
  /** HTML, with formulas. */
  title?: string | null;
  topic_id?: number;
  topic_title?: string | null;
  question_display: QuestionDisplay;
  /** The text that a personalised question has replaced; only known here. */
  question_display_initial?: QuestionDisplay;
  answers: QuestionAnswer[];
  /** The definitions of a matching question. */
  answer_variations?: Definition[];
  /** Absent, null or empty until it is answered or skipped. */
  exercise_answers?: PastAnswer[];
  time_estimate_in_seconds?: number;
  explanation_available?: boolean;
  /** A wrong answer is explained by the AI tutor. */
  has_personalized_feedback?: boolean;
  /** The question can be rewritten to what interests the learner. */
  allow_personalized_question?: boolean;
  /** The server judges first. */
  check_backend_for_answer?: boolean;
}

/** HTML or, with blanks, its parts in reading order. A tag may open in one part and close in another. */
export type QuestionDisplay = string | (string | BlankTuple)[];

/** A blank is known by its place in `question_display`, texts included. */
export type BlankTuple = [
  placeholder: string | null,
  expected: string,
  rules: { case_sensitive?: boolean; punctuation_sensitive?: boolean },
  link: { answer_id: number },
];

/** An answer or an option. */
export interface QuestionAnswer {
  id: number;
  /** HTML. */
  answer_display: string;
  /** Further texts that count as this answer. */
  answer_variations?: { answer_text: string }[];
  is_correct?: boolean;
}

export interface Definition {
  id: number;
  /** The term that it belongs to. */
  answer_id: number;
  answer_text: string;
}

export interface PastAnswer {
  is_correct?: boolean;
  is_skipped?: boolean;
  answer_text?: string | null;
  answer_id?: number | null;
}

export interface MatchedPair {
  answer_id: number;
  answer_variation_id: number;
}

/** An answered or skipped question as the servers hear of it. */
export interface ExerciseAnswerBody {
  exercise_id: number;
  question_id: number;
  is_skipped: boolean;
  time_estimate_in_seconds?: number;
  /** The question's id; null where the learner types one answer or judges. */
  answer_id?: number | null;
  answer_text?: string;
  answer_texts?: string[];
  /** As typed, before the typo checker was asked. */
  original_answer_text?: string;
  original_answer_texts?: string[];
  /** The learner was asked about a typo. */
  typochecker_shown?: boolean;
  /** False without a typo check. After one, the learner's decision for each blank; null where none was asked. */
  typochecker_accepted?: false | (boolean | null)[];
  matched_answers?: MatchedPair[];
  /** In a live battle: the time was up. */
  no_answer_given?: boolean;
}

export interface ExerciseAnswerReply {
  exercise_answer: {
    id?: number;
    streak?: ExerciseStreak | null;
    live_battle_answer_summary?: LiveBattleAnswerSummary;
  };
}

/** What an exercise is made from. */
export interface NewExercise {
  exercise: {
    /** Absent when a chapter test starts again. */
    stage?: 'topic' | 'user_quiz' | 'full_exam' | 'exam_practice_set' | 'diagnostic';
    topic_id?: number;
    stream_id?: number | null;
    user_quiz_id?: number;
    full_exam_id?: number;
    exam_practice_set_id?: number;
    paragraph_ids?: (number | string)[];
    is_short?: boolean;
    target_grade?: number;
  };
  source?: PageSource;
}

/** What the server makes of an answer that it checks itself. */
export interface AnswerCheck {
  correct?: boolean;
  /** A tip. The learner may try again. */
  hint?: string;
  explanation?: string;
}

export interface QuestionExplanation {
  /** HTML. */
  answer_explanation?: string;
  answer_explanation_video?: string | number;
  ai_explanation?: string;
}

export interface TopicSummary {
  /** HTML. */
  content?: string;
  video_identifier?: string | number;
  book_id?: number;
}
