import { createAction } from '@reduxjs/toolkit';
import type { Subject } from '../content/records.ts';
import type { QnaQuestion, TopicRef, UserQuiz } from './records.ts';

/** What the dialog shows of an existing quiz. */
export interface QuizToEdit {
  title?: string;
  name?: string;
  description?: string;
  subject?: Pick<Subject, 'id' | 'name'>;
  shared?: boolean;
  topic_ids?: TopicRef[];
  /** Chosen once the topics of the subject are known. */
  selected_topic_ids?: number[];
}
export interface QuizDialog {
  open: boolean;
  /** The quiz whose settings are edited; without it a new one is made. */
  editId?: number | null;
  editData?: QuizToEdit | null;
  /** Receives the saved quiz. Without it the quiz opens in its editor. */
  callback?: ((quiz: UserQuiz) => void) | null;
  preselectedSubject?: { id: number; name?: string; icon_url?: string } | null;
}
export const toggleManageQuizModal = createAction('TOGGLE_MANAGE_QUIZ_MODAL', (data: QuizDialog) => ({
  payload: { data },
}));

export interface QuestionDialog {
  open: boolean;
  preselectedSubject?: { id: number; name?: string } | null;
  preselectedTopic?: { id: number; title?: string } | null;
  /** The question that is changed; without it a new one is asked. */
  question?: QnaQuestion | null;
}
/** Opens the dialog in which a question is asked. */
export const setQuestionModal = createAction('SET_QUESTION_MODAL', (data: QuestionDialog) => ({ payload: { data } }));
