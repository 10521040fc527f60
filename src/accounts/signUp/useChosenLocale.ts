import { useSelector } from 'react-redux';
import { getLocalStorageItem } from '../../core/session/storage.ts';
import type { WithLanguages } from '../../ui/page/languages/reducer.ts';

/** The locale of the interface as the server names it; none while the languages are unknown. */
export function useChosenLocale() {
  const languages = useSelector((state: WithLanguages) => state.languageSelectorReducer.languages);
  const chosen = getLocalStorageItem('selectedLanguage');
  return languages?.find(({ language_code }) => language_code === chosen)?.locale;
}
