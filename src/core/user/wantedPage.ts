import type { Path } from 'history';
import { splitAddress } from '../addresses/address.ts';
import { getUserOfTab } from '../session/knownUser.ts';
import {
  getLocalStorageItem,
  getSessionStorageItem,
  removeLocalStorageItem,
  removeSessionStorageItem,
  setLocalStorageItem,
  setSessionStorageItem,
} from '../session/storage.ts';
import { parseJsonSafely } from '../text/json.ts';

interface WantedPage {
  /** Without the language. */
  path: string;
  owner: string | null;
}
const wantedPageKey = 'wantedPage';

/** Home, the questions to new users, and what their answers open: nobody comes for these. */
const passages =
  /^\/(recent|sign-up|update-personal-info|update-education-details|referrer-details|verify-email|success-email-verification)?(\/|$)/;

/**
 * Keeps the page that the user came for until nothing is owed any more. The last answer may be given in another tab, as
 * by the link of an e-mail; each tab goes on to its own page first.
 */
export function keepWantedPage({ pathname, search }: Pick<Path, 'pathname' | 'search'>) {
  const path = splitAddress(pathname)?.path;
  if (!path || passages.test(path)) return;
  const wanted = JSON.stringify({ path: path + search, owner: getUserOfTab() } satisfies WantedPage);
  setSessionStorageItem(wantedPageKey, wanted);
  setLocalStorageItem(wantedPageKey, wanted);
}

/** The page that this user came for, once. */
export function takeWantedPage(): string | undefined {
  const stored = getSessionStorageItem(wantedPageKey) ?? getLocalStorageItem(wantedPageKey);
  removeSessionStorageItem(wantedPageKey);
  removeLocalStorageItem(wantedPageKey);
  const wanted = parseJsonSafely<WantedPage>(stored);
  return wanted?.owner === getUserOfTab() ? wanted?.path : undefined;
}
