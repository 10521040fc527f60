import { getBookSlug } from '../../core/addresses/openPages.ts';
import { getChapterName, getSlug } from '../../core/text/titles.ts';
import type { Book } from '../records.ts';

type Id = number | string;

/** The address of a topic's page, or of one of its tabs. */
export const getTopicPath = (id: Id, title?: string, tab = '') =>
  encodeURI(`/topics/${id}/${getSlug(title)}${tab && `/${tab}`}`);

/** Of a chapter, which may have a number alone. */
export const getChapterPath = (
  id: Id,
  { title, title_number }: { title?: string | null; title_number?: string | number | null },
  tab = '',
) => encodeURI(`/chapters/${id}/${getSlug(getChapterName(title, title_number))}${tab && `/${tab}`}`);

/** The address of a subject's page, or of one of its tabs. */
export const getSubjectPath = (id: Id, name?: string, tab = '') =>
  encodeURI(`/subjects/${id}/${getSlug(name)}${tab && `/${tab}`}`);
export const getSubjectTopicsPath = (id: Id, name?: string) => getSubjectPath(id, name, 'topics');
export const getSubjectExamsPath = (id: Id, name?: string) => getSubjectPath(id, name, 'exams');

/** A publisher's method. */
export const getMethodPath = (id: Id, name?: string) => encodeURI(`/methods/${id}/${getSlug(name)}`);

/** Of an exam ("full") or a practice set ("set"), or of one of its tabs. */
export const getExamPath = (kind: string, id: Id, name?: string, tab = '') =>
  encodeURI(`/exams/${kind}/${id}/${getSlug(name)}${tab && `/${tab}`}`);

/** Of a book, with its level and edition. */
export const getBookPath = ({ id, name, book_grade_display, edition_display }: Omit<Book, 'subject'>) =>
  encodeURI(`/books/${id}/${getBookSlug(name, book_grade_display, edition_display)}`);

/** Where the user chooses the books of a subject. */
export const getSelectBookPath = (subjectId: Id, subjectName?: string) =>
  encodeURI(`/subject/${subjectId}/${getSlug(subjectName)}/select-book`);
