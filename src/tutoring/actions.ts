import { createAction } from '@reduxjs/toolkit';
import type { QuestionAnswer, QuestionDisplay } from '../content/questions/records.ts';
import { createDataAction } from '../core/createDataAction.ts';
import type { PageSource } from '../core/events/events.ts';
import type { AiChat } from './chat/records.ts';
import type { LessonChapter, LessonPage } from './lessons/records.ts';

export interface LessonRequestDialog {
  open: boolean;
  /** The page of the lesson for which another time is asked. */
  lessonData?: LessonPage;
  /** The chapter for which a lesson is asked. */
  additionalData?: { book?: { id: number }; chapter?: LessonChapter };
  /** Called once the server has the request. */
  callback?: () => void;
}
/** Opens or closes the dialog in which a lesson is asked. */
export const toggleLessonRequestModal = createAction('TOGGLE_LESSON_REQUEST_MODAL', (data: LessonRequestDialog) => ({
  payload: { data },
}));

/** What the AI tutor's chat knows of the page. */
export interface TutorContext {
  /** What the page shows. */
  name?: PageSource;
  topicId?: number;
  topicName?: string;
  streamId?: number | null;
  bookId?: number;
  subject?: { name?: string };
  chapterId?: number;
  chapterName?: string;
  exerciseId?: number;
  question?: {
    id: number;
    text: QuestionDisplay;
    answer: { correct_answer: QuestionAnswer[]; answer_given?: unknown[] };
  };
  /** The chat has set up its session for the exercise. Absent once the chat has begun to. */
  callback?: () => void;
}
/** Opens or closes the AI tutor's chat, and tells it about the page. */
export const setAiChatModal = createDataAction<Partial<AiChat>>('SET_AI_CHAT_DATA');

/** Tells the AI tutor what the user does outside its chat. */
export const aiTutorAnalytics = createDataAction<{ topic_id?: number; exercise_id?: number; action: string }>(
  'AI_TUTOR_ANALYTICS',
);
