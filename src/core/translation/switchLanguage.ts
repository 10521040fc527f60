import { history } from '../addresses/history.ts';
import { setLocalStorageItem } from '../session/storage.ts';
import { forgetSuggestedSubjects } from '../shared/actions.ts';
import { dispatch } from '../storeAccess.ts';
import { changeLanguage } from './translation.ts';

/** Shows the present page in another language, once its texts are there and unless another one was chosen meanwhile. */
export async function switchLanguage(language: string, locale: string) {
  if (!(await changeLanguage(locale))) return;
  setLocalStorageItem('selectedLanguage', language);
  setLocalStorageItem('selectedLocale', locale);
  dispatch(forgetSuggestedSubjects());
  const { pathname, search, state } = history.location;
  // The state holds the page that a visitor wanted to see before signing in.
  history.replace(`/${language}/${pathname.split('/').slice(2).join('/')}${search}`, state);
}
