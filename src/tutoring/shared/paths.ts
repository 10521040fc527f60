import { getSlug } from '../../core/text/titles.ts';

/** The address of a lesson's page. */
export const getLessonPath = (id: number | string, title?: string) => encodeURI(`/lessons/${id}/${getSlug(title)}`);
