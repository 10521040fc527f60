import { history } from '../addresses/history.ts';
import { getLocalStorageItem, setLocalStorageItem } from '../session/storage.ts';
import { isLoggedIn } from '../session/tokens.ts';
import { AVAILABLE_LANGUAGES } from '../settings.ts';
import { isLanguageCode } from './languageCodes.ts';

export const DEFAULT_LANGUAGE = 'nl';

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
