import { getChapterName, getSlug } from '../../core/text/titles.ts';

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

/** The topics of a subject. */
export const getSubjectTopicsPath = (id: Id, name?: string) => encodeURI(`/subjects/${id}/${getSlug(name)}/topics`);

/** The exams of a subject. */
export const getSubjectExamsPath = (id: Id, name?: string) => encodeURI(`/subjects/${id}/${getSlug(name)}/exams`);

/** Of an exam ("full") or a practice set ("set"), or of one of its tabs. */
export const getExamPath = (kind: string, id: Id, name?: string, tab = '') =>
  encodeURI(`/exams/${kind}/${id}/${getSlug(name)}${tab && `/${tab}`}`);
