import dayjs from 'dayjs';
import 'dayjs/locale/de.js';
import 'dayjs/locale/en-gb.js';
import 'dayjs/locale/es.js';
import 'dayjs/locale/fr.js';
import 'dayjs/locale/nl.js';
import 'dayjs/locale/pl.js';
import 'dayjs/locale/pt-br.js';

const names: Readonly<Record<string, string>> = { en: 'en-gb', pt: 'pt-br' };

/** Sets the language of dates by a locale ("pt-BR") or a language code ("pt"); English where there is none. */
export function setDateLocale(code: string) {
  const language = code.split('-')[0]?.toLowerCase() ?? '';
  dayjs.locale('en');
  dayjs.locale(names[language] ?? language);
}
