import type { Translate } from '../../core/translation/keys.ts';

const sections = [
  'wrong',
  'usually_wrong',
  'often_wrong',
  'sometimes_wrong',
  'usually_good',
  'good',
  'not_practiced',
  'difficult',
  'known',
] as const;

/** From the weakest words to the best, then the special sections. The server calls its sections the same. */
export const getListSectionTitles = (t: Translate) =>
  sections.map((section) => t(`list_details.section_titles.${section}`));
