import { slugify } from '../core/text/titles.ts';

/** The title as it stands in the address, decoded. A title of signs alone leaves nothing of itself. */
// Half a character, which a cut title may end with, has no place in an address.
export const getListSlug = (title?: string) => slugify(title).replace(/\p{Surrogate}/gu, '') || '-';

/** The page of a list, or one of its tabs and print views. */
export const getListPath = (id: number | string, title?: string, page = '') =>
  encodeURI(`/lists/${id}/${getListSlug(title)}${page && `/${page}`}`);
