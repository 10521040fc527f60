import type { QuestionFormData } from './records.ts';

/** So long after the last change a question is saved. */
export const DEBOUNCE_DELAY = 1000;

/** What a question is called among all that is to be saved. */
export const nameQuestion = (id: number | string) => `question ${id}`;

/** What is known of a question after each save. */
export interface SavedQuestion {
  /** What the server has. */
  formData?: QuestionFormData;
  /** Whatever was written in an editor that had opened before this moment was undone, in ms since the page began. */
  undoneAt?: number;
  isDeleted?: boolean;
}
