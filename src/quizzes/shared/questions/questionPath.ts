import { getSlug } from '../../../core/text/titles.ts';

/** The page of a question, with its title in the address. */
export const getQuestionPath = (id: number | string, title?: string) =>
  `/question/${id}/${encodeURIComponent(getSlug(title))}`;

/** The page of all questions, narrowed to one subject. */
export const getSubjectQuestionsPath = (subjectId: number) => `/questions/overview?subject_id=${subjectId}`;
