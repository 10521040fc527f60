import { createAction } from '@reduxjs/toolkit';

interface QuizDialog {
  open: boolean;
  /** The quiz whose settings are edited; without it a new one is made. */
  editId?: number;
  editData?: object;
  callback?: () => void;
  preselectedSubject?: { id: number; name?: string };
}
export const toggleManageQuizModal = createAction('TOGGLE_MANAGE_QUIZ_MODAL', (data: QuizDialog) => ({
  payload: { data },
}));

interface QuestionDialog {
  open: boolean;
  preselectedSubject?: { id: number; name?: string };
  preselectedTopic?: { id: number; name?: string };
}
/** Opens the dialog in which a question is asked. */
export const setQuestionModal = createAction('SET_QUESTION_MODAL', (data: QuestionDialog) => ({ payload: { data } }));
