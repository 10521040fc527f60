import type { Path } from 'history';
import type { SecretsOfLink } from '../addresses/history.ts';
import { parseJsonSafely } from '../text/json.ts';
import { getLocalStorageItem, removeLocalStorageItem, setLocalStorageItem } from './storage.ts';

/*
 * Where signing in leads, and who hands it to whom:
 *
 *   a page that asks to sign in, or whose session has ended
 *     │ noteOrigin
 *     ▼
 *   `from`, in the history of the tab: all pages for visitors hand it on
 *     │         │ keepOrigin, when the password is forgotten
 *     │         └──► `origin`, on the device ── findKeptOrigin ──► `from`, in the tab that the link of the e-mail opens
 *     │ findOrigin
 *     ▼
 *   signed in: the page opens, and `origin` now tells the tabs that wait for the same one (isOriginKept)
 *     │ keepWantedPage, when the user has questions to answer first
 *     ▼
 *   `wantedPage`, in the tab and on the device ── takeWantedPage, after the last answer ──► the page opens
 */

/** The page that has led somebody to signing in or up. */
export interface Origin extends Pick<Path, 'pathname' | 'search'> {
  state?: ({ owner?: string } & SecretsOfLink) | null;
  /** When somebody had last signed in on this device. */
  lastSignIn?: string | null;
}
/** What the pages for signing in and up, and for a forgotten password, hand on to each other in the browser's history. */
interface CameFrom {
  from?: Origin;
}

/** The present page as signing in leads back to it. Pages may have noted something since they opened. */
export const noteOrigin = (
  { pathname, search }: Pick<Path, 'pathname' | 'search'>,
  state: Origin['state'] = window.history.state?.usr,
): Origin => ({ pathname, search, state, lastSignIn: getLocalStorageItem('signedInAt') });

/**
 * The page that waits for whoever signs in next. Afterwards it waits for nobody: whoever goes back to the sign-in page may
 * be somebody else, or would follow a link once more.
 */
export function findOrigin(state: unknown, lastSignIn = getLocalStorageItem('signedInAt')): Origin | undefined {
  const { from } = (state ?? {}) as CameFrom;
  const isOver = from?.lastSignIn !== undefined && from.lastSignIn !== lastSignIn;
  return isOver ? undefined : from;
}

/*
 * For the other tabs: the page of whoever has asked for a new password, since the link in the e-mail opens a tab of its own;
 * later the page to which signing in has led, since a link that waits in two tabs is followed in one.
 */
const originKey = 'origin';
export function keepOrigin(from?: Origin) {
  // What another link proves its reader with stays in its tab.
  if (!from || from.state?.secretsOfLink) removeLocalStorageItem(originKey);
  else setLocalStorageItem(originKey, JSON.stringify({ from } satisfies CameFrom));
}
export const findKeptOrigin = () => findOrigin(parseJsonSafely(getLocalStorageItem(originKey)));
export const isOriginKept = (from: Origin) => getLocalStorageItem(originKey) === JSON.stringify({ from });
