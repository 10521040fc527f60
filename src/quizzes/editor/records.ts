import type { QuestionType } from '../../content/questions/records.ts';
import type { Subject } from '../../content/records.ts';
import type { TopicRef } from '../records.ts';

/* A quiz and its questions as the editor reads and writes them. The question player reads another form. */

export interface EditedQuiz {
  id: number;
  title?: string;
  name?: string;
  description?: string;
  shared: boolean;
  subject?: Subject;
  topics?: TopicRef[];
  topic_ids?: number[];
  /** What can be added. */
  all_question_types: { name: string; value: QuestionType; icon_name: string }[];
  /** The levels at which parts of the quiz are asked. */
  streams?: { id: number; name: string }[] | null;
  last_modified_at: string | number;
  questions: QuestionSummary[];
}

export interface QuestionSummary {
  id: number;
  /** HTML. */
  title?: string | null;
  /** The beginning of the question as plain text. */
  question?: string | null;
  icon_name: string;
  /** "active": published as it stands. */
  status: 'draft' | 'active' | 'marked_for_deletion';
  /** Complete enough to be asked. */
  valid: boolean;
  edited_after_quiz_publish?: boolean;
  position: number;
  stream_ids?: number[];
  /** Is not shown. */
  hide?: boolean;
}

export interface QuizQuestion extends QuestionSummary {
  type: QuestionType;
  /** Where the text has blanks: its parts, each with the answer that follows it. */
  question_display?: string | QuestionPart[] | null;
  answers?: QuizAnswer[];
  speech_locale?: string | null;
}

interface AnswerRules {
  case_sensitive?: boolean;
  punctuation_sensitive?: boolean;
  hint?: string | null;
}
export interface QuestionPart extends AnswerRules {
  question_part: string;
  id?: number;
  answer?: string | null;
  answer_variations?: AnswerVariation[];
}
export interface QuizAnswer extends AnswerRules {
  id?: number;
  answer: string | null;
  is_correct?: boolean;
  answer_variations?: AnswerVariation[];
}
interface AnswerVariation {
  id?: number;
  answer_text: string;
}

/** An answer as it is saved. Without identity: the answers of a save replace all that there were. */
export interface AnswerAttributes extends AnswerRules {
  answer?: string | null;
  is_correct?: boolean;
  answer_variations_attributes?: { answer_text: string }[];
}

/** What is saved of a question: the fields that were changed. */
export interface QuestionFormData {
  title?: string;
  /** Blanks are written "[ANSWER]". */
  question?: string;
  answers_attributes?: AnswerAttributes[];
}

/** What the servers did not take. */
export interface QuestionRefusal {
  changes: QuestionFormData;
  failure: unknown;
}
