import { useSelector } from 'react-redux';
import { getLocalStorageItem } from '../../core/session/storage.ts';
import type { WithLanguages } from '../../ui/page/languages/reducer.ts';
import { selectLanguageSelector } from '../../ui/page/languages/reducer.ts';

/** The server's locale code for the language of the interface; undefined until the list of languages has loaded. */
export function useChosenLocale() {
  const languages = useSelector((state: WithLanguages) => selectLanguageSelector(state).languages);
  const chosen = getLocalStorageItem('selectedLanguage');
  return languages?.find(({ language_code }) => language_code === chosen)?.locale;
}
