import { history } from '../addresses/history.ts';
import { setLocalStorageItem } from '../session/storage.ts';
import { changeLanguage } from './translation.ts';

/** Shows the present page in another language. Its address changes once the texts are there. */
export async function switchLanguage(language: string, locale: string) {
  setLocalStorageItem('selectedLanguage', language);
  setLocalStorageItem('selectedLocale', locale);
  await changeLanguage(locale);
  const { pathname, search, state } = history.location;
  // The state holds the page that a visitor wanted to see before signing in.
  history.replace(`/${language}/${pathname.split('/').slice(2).join('/')}${search}`, state);
}
