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
    // Nobody is kept from signing in because the other languages are unknown.
    shows('ignore', getAvailableLanguagesError),
  ),
];
