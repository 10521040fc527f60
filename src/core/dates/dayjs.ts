import dayjs, { type ConfigType } from 'dayjs';
import { findLanguage } from '../translation/knownLanguages.ts';
import { currentLanguage, onLanguageChange } from '../translation/translation.ts';
import 'dayjs/locale/de.js';
import 'dayjs/locale/en-gb.js';
import 'dayjs/locale/es.js';
import 'dayjs/locale/fr.js';
import 'dayjs/locale/nl.js';
import 'dayjs/locale/pl.js';
import 'dayjs/locale/pt-br.js';

/** Names months and days in the language of a locale, or in English. */
const setLocale = (locale = 'en') => void dayjs.locale(findLanguage(locale)?.dates ?? 'en');
setLocale(currentLanguage());
onLanguageChange(setLocale);

/** Dates in the language of the interface. Take it from here: the bare library speaks English. */
export { type ConfigType, dayjs };
