import { getLocalStorageItem } from '../session/storage.ts';
import { FRONTEND_URL, getSupportSetting, type SupportKey } from '../settings.ts';
import { DEFAULT_LANGUAGE, localizePath } from '../translation/languages.ts';

/** The full address of a page, for links that leave the application. */
export const getAbsoluteUrl = (path: string) => FRONTEND_URL + localizePath(path);

/** An article of the help centre, in the user's language or the international one. */
export const getSupportLink = (key: SupportKey) =>
  getSupportSetting(key, getLocalStorageItem('selectedLanguage') === DEFAULT_LANGUAGE);

/** An address outside of the application; its own pages are named by their path. */
export const isWebAddress = (address?: string | null) => /^https?:\/\//i.test(address ?? '');
