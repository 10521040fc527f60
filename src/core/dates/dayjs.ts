import dayjs, { type ConfigType } from 'dayjs';
import { currentLanguage, onLanguageChange } from '../translation/translation.ts';
import 'dayjs/locale/de.js';
import 'dayjs/locale/en-gb.js';
import 'dayjs/locale/es.js';
import 'dayjs/locale/fr.js';
import 'dayjs/locale/nl.js';
import 'dayjs/locale/pl.js';
import 'dayjs/locale/pt-br.js';

const names: Readonly<Record<string, string>> = { en: 'en-gb', pt: 'pt-br' };

/** Names months and days in the language of a locale ("pt-BR") or a code ("pt"); in English where there is none. */
function setLocale(code = 'en') {
  const language = code.split('-')[0]?.toLowerCase() ?? '';
  dayjs.locale('en');
  dayjs.locale(names[language] ?? language);
}
setLocale(currentLanguage());
onLanguageChange(setLocale);

/** Dates in the language of the interface. Take it from here: the bare library speaks English. */
export { type ConfigType, dayjs };
