import { history } from '../addresses/history.ts';
import { getLocalStorageItem, setLocalStorageItem } from '../session/storage.ts';
import { isLoggedIn } from '../session/tokens.ts';
import { AVAILABLE_LANGUAGES } from '../settings.ts';

export const DEFAULT_LANGUAGE = 'nl';

/** The locale of each language that has a text table; "nl-NL" reads the table of "nl". */
export const LOCALE_OF_LANGUAGE: Readonly<Record<string, string>> = {
  en: 'en-GB',
  de: 'de-DE',
  es: 'es-ES',
  fr: 'fr-FR',
  pl: 'pl-PL',
  pt: 'pt-BR',
  nl: 'nl-NL',
};

const iso6391 = new Set(
  (
    'aa ab ae af ak am an ar as av ay az ba be bg bh bi bm bn bo br bs ca ce ch co cr cs cu cv cy da de dv dz ee el ' +
    'en eo es et eu fa ff fi fj fo fr fy ga gd gl gn gu gv ha he hi ho hr ht hu hy hz ia id ie ig ii ik io is it iu ' +
    'ja jv ka kg ki kj kk kl km kn ko kr ks ku kv kw ky la lb lg li ln lo lt lu lv mg mh mi mk ml mn mr ms mt my na ' +
    'nb nd ne ng nl nn no nr nv ny oc oj om or os pa pi pl ps pt qu rm rn ro ru rw sa sc sd se sg si sk sl sm sn so ' +
    'sq sr ss st su sv sw ta te tg th ti tk tl tn to tr ts tt tw ty ug uk ur uz ve vi vo wa wo xh yi yo za zh zu'
  ).split(' '),
);
export const isLanguageCode = (code: string) => iso6391.has(code);

/** The language of the addresses: stored, taken from a visitor's address, or the browser's own. */
export function getSelectedLanguage(): string {
  const fromAddress = history.location.pathname.split('/')[1] ?? '';
  const stored = getLocalStorageItem('selectedLanguage');
  // This runs for every link of a page, so `isLoggedIn`, which reads the cookies, comes last.
  if (fromAddress !== stored && AVAILABLE_LANGUAGES.includes(fromAddress) && !isLoggedIn()) return choose(fromAddress);
  // With an invalid stored value the address would be repaired again and again.
  if (stored && isLanguageCode(stored)) return stored;
  const fromBrowser = (navigator.languages?.[0] ?? navigator.language ?? '').split(/[-_]/)[0] ?? '';
  return choose(AVAILABLE_LANGUAGES.includes(fromBrowser) ? fromBrowser : (AVAILABLE_LANGUAGES[0] ?? DEFAULT_LANGUAGE));
}

function choose(language: string) {
  setLocalStorageItem('selectedLanguage', language);
  return language;
}

/** The address of a page: screens name pages by their bare path. */
export const localizePath = (path: string) => `/${getSelectedLanguage()}/learn${path}`;
