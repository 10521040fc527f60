/*
 * Maps a language code to a dynamic import of its date-fns locale, so only the language asked for
 * is fetched; a code without an entry, such as "it", gets the `en` one.
 */
import type { Locale } from 'date-fns';

const languages: Record<string, () => Promise<Locale>> = {
  nl: () => import('date-fns/locale/nl').then(({ nl }) => nl),
  de: () => import('date-fns/locale/de').then(({ de }) => de),
  // British English, so weeks start on Monday.
  en: () => import('date-fns/locale/en-GB').then(({ enGB }) => enGB),
  es: () => import('date-fns/locale/es').then(({ es }) => es),
  fr: () => import('date-fns/locale/fr').then(({ fr }) => fr),
  pl: () => import('date-fns/locale/pl').then(({ pl }) => pl),
  pt: () => import('date-fns/locale/pt').then(({ pt }) => pt),
};

/** The names of months and weekdays; English for a language that has none. */
export const loadCalendarLanguage = (language: string) => (languages[language] ?? languages.en)?.();
