import type { FinishedExercise, Subject, TopicRow } from '../content/records.ts';
import type { Crumb, PublicUser } from '../core/records.ts';
import type { AvailableFilters } from '../ui/search/records.ts';

/* Quizzes of users, and the questions and answers of the community, as the REST API sends them. */

/** A quiz that a user has made. */
export interface UserQuiz {
  id: number;
  title: string;
  description?: string;
  creator?: PublicUser;
  own_quiz: boolean;
  /** Open to everybody. */
  shared: boolean;
  questions_count: number;
  subject?: Subject;
  topics: TopicRef[];
  breadcrumbs: Crumb[];
  /** The reader's unfinished run, and how far it is. */
  exercise_id?: number;
  quiz_progress_percentage?: number;
  exercises?: FinishedExercise[];
  related_topics?: TopicRow[];
  /** "linked" to the quiz, else popular ones of the subject. */
  related_topics_type?: string;
  no_index?: boolean;
}

export interface TopicRef {
  id: number;
  title: string;
}

/** The topics that a quiz or question can be about. */
export interface TopicGroup {
  name: string;
  subcategories: { name?: string; topics: TopicRef[] }[];
}

/** What the settings of a quiz are saved as. The switch on its page sends `shared` alone. */
export interface QuizSettings {
  title?: string;
  description?: string;
  subject_id?: number;
  shared?: boolean;
  topic_ids?: number[];
}

/** A page of a list; the next one is asked for with the number of results already held. */
export interface ResultsPage<Result> {
  results: Result[];
  total_count: number;
  no_index?: boolean;
}

/** How much of a list is there already; without it the list begins anew. */
export interface PageQuery {
  offset?: number;
}

/** Somebody who asks or answers. */
export interface QnaUser extends PublicUser {
  first_name?: string;
  last_name?: string;
  grade_display?: string;
  /** Works for the service. */
  employee?: boolean;
  tutor?: boolean;
  highlighted_achievement?: { id: number; title: string };
  qna_points?: number;
  qna_rank_and_points_display?: string;
}

/** A question of the community. */
export interface QnaQuestion {
  /** Absent when it was removed. */
  id?: number;
  title?: string;
  body?: string;
  /** As it was typed. */
  contents?: string;
  truncated_contents?: string;
  subject?: Subject;
  topic?: TopicRef & { topic_subcategory_name?: string };
  user?: QnaUser;
  created_at?: string;
  answers_count?: number;
  /** A tutor has marked one of its answers as right. */
  correct_answer?: boolean;
  /** "pinned" and others. */
  statuses?: string[];
  qna_attachments?: QnaAttachment[];
  tutor_qna_answers?: QnaAnswer[];
  other_qna_answers?: QnaAnswer[];
  can_edit?: boolean;
  can_flag?: boolean;
  can_answer?: boolean;
  closed?: boolean;
  /** It shows only after a moderator has seen it. */
  requires_forced_moderation?: boolean;
  breadcrumbs?: Crumb[];
  no_index?: boolean;
}

/** A page of all questions, with what they can be narrowed by. */
export interface QuestionsOverview extends ResultsPage<QnaQuestion> {
  available_filters?: AvailableFilters;
}

export interface QnaAnswer {
  id: number;
  /** Visitors get some answers without it. */
  body?: string;
  /** Marked as right by a tutor. */
  correct?: boolean;
  qna_attachments?: QnaAttachment[];
  qna_question?: { id: number; contents: string };
  qna_votes_count?: number;
  is_upvoted?: boolean;
  is_own_answer?: boolean;
  can_edit?: boolean;
  can_flag?: boolean;
  from_tutor?: boolean;
  user?: QnaUser;
  created_at?: string;
  /** In the reply to a new one: it shows only after a moderator has seen it. */
  requires_forced_moderation?: boolean;
}

export interface QnaAttachment {
  id: number;
  /** Its address. */
  image: string;
  file_name: string;
}

/** An attachment as it is saved: new without `id`, removed with `_destroy`. */
export interface QnaAttachmentChange {
  id?: number;
  image?: string;
  file_name?: string;
  _destroy?: boolean;
}

/** What a question is saved as. */
export interface QnaQuestionBody {
  contents: string;
  subject_id: number;
  topic_id?: number;
  needs_quick_answer?: boolean;
  qna_attachments_attributes?: QnaAttachmentChange[];
}

/** What an answer is saved as. */
export interface QnaAnswerBody {
  body: string;
  qna_attachments_attributes?: QnaAttachmentChange[];
}

/** A rank of those who ask and answer. */
export interface QnaRank {
  id: number;
  logo_url: string;
  title: string;
  /** The points from which it holds. */
  points_threshold: number;
  description: string;
}

/** Why something is reported. */
export interface FlaggingReason {
  id: number;
  reason: string;
}
