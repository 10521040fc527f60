import { createAction } from '@reduxjs/toolkit';

interface LessonRequestDialog {
  open: boolean;
  lessonData?: object;
  /** What the lesson is asked for. */
  additionalData?: { book?: object; chapter?: object };
  callback?: () => void;
}
export const toggleLessonRequestModal = createAction('TOGGLE_LESSON_REQUEST_MODAL', (data: LessonRequestDialog) => ({
  payload: { data },
}));

/** Changes what the AI tutor's chat knows of the page; `open` shows or closes it. */
export const setAiChatModal = createAction('SET_AI_CHAT_DATA', (data: { open?: boolean; noMenu?: boolean }) => ({
  payload: { data },
}));
