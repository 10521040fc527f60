interface KnownLanguage {
  locale: string;
  /** Its table of texts is called `<texts>Locale.json`. */
  texts: string;
  /** What the library for dates calls it. */
  dates: string;
}

/** Every language that the application speaks, by its code. `npm run texts` names what a new one still lacks. */
export const KNOWN_LANGUAGES: Readonly<Record<string, KnownLanguage>> = {
  en: { locale: 'en-GB', texts: 'en', dates: 'en-gb' },
  de: { locale: 'de-DE', texts: 'de', dates: 'de' },
  es: { locale: 'es-ES', texts: 'es', dates: 'es' },
  fr: { locale: 'fr-FR', texts: 'fr', dates: 'fr' },
  pl: { locale: 'pl-PL', texts: 'pl', dates: 'pl' },
  pt: { locale: 'pt-BR', texts: 'pt-br', dates: 'pt-br' },
  nl: { locale: 'nl-NL', texts: 'nl', dates: 'nl' },
};

/** The language of a locale ("pt-BR") or a code ("pt"). */
export const findLanguage = (locale: string) => KNOWN_LANGUAGES[locale.split('-')[0]?.toLowerCase() ?? ''];
