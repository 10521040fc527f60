import type { Path } from 'history';
import { splitAddress } from '../addresses/address.ts';
import type { SecretsOfLink } from '../addresses/history.ts';
import { parseJsonSafely } from '../text/json.ts';
import type { Owned } from './knownUser.ts';
import { getLocalStorageItem, removeLocalStorageItem, setLocalStorageItem } from './storage.ts';

/** The page that has led somebody to signing in or up. */
export interface Origin extends Pick<Path, 'pathname' | 'search'> {
  state?: (Owned & SecretsOfLink) | null;
  /** When somebody had last signed in on this device. */
  lastSignIn?: string | null;
}
/** What the pages for signing in and up, and for a forgotten password, hand on to each other in the browser's history. */
export interface CameFrom {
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

/** Whatever language the address has. */
export const nameOrigin = (from?: Origin) => (from ? (splitAddress(from.pathname)?.path ?? '') + from.search : '');

const forgottenKey = 'originOfForgetful';
/** For the link in the e-mail to whoever has forgotten the password: it opens a page of its own. */
export function keepOriginOfForgetful(from?: Origin) {
  // What another link proves its reader with stays in its tab.
  if (!from || from.state?.secretsOfLink) removeLocalStorageItem(forgottenKey);
  else setLocalStorageItem(forgottenKey, JSON.stringify(from));
}
export const findOriginOfForgetful = () =>
  findOrigin({ from: parseJsonSafely<Origin>(getLocalStorageItem(forgottenKey)) ?? undefined });
