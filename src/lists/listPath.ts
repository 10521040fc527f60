import { slugify } from '../core/text/titles.ts';

/**
 * The title as it stands in the address, decoded; "-" when nothing of it can stand there. Half a character, as a title
 * that was cut may end with, cannot be encoded.
 */
export const getListSlug = (title?: string) => slugify(title).replace(/\p{Surrogate}/gu, '') || '-';

/** The address of a list's page, or of one of its tabs and print views. */
export const getListPath = (id: number | string, title?: string, page = '') =>
  encodeURI(`/lists/${id}/${getListSlug(title)}${page && `/${page}`}`);
