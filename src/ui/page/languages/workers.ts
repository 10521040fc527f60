/*
 * Answers each request action by fetching the list; the result goes back to the reducer as the
 * success or the error action.
 */
import { fetches, shows } from '../../../core/workers.ts';
import {
  getAvailableLanguagesError,
  getAvailableLanguagesRequest,
  getAvailableLanguagesSuccess,
  type ListedLocale,
} from './actions.ts';

export const languageWatchers = [
  fetches(
    getAvailableLanguagesRequest,
    () => ['public/locales'],
    ({ locales }: { locales: ListedLocale[] }) => getAvailableLanguagesSuccess(locales),
    // Signing in works without the list of languages.
    shows('ignore', getAvailableLanguagesError),
  ),
];
