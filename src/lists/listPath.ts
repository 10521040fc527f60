import { getSlug } from '../core/text/titles.ts';

/** The address of a list's page, or of one of its tabs and print views. */
export const getListPath = (id: number | string, title?: string, page = '') =>
  encodeURI(`/lists/${id}/${getSlug(title)}${page && `/${page}`}`);
