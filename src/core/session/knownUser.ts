import type { Path } from 'history';
import { getLocalStorageItem, removeLocalStorageItem, setLocalStorageItem } from './storage.ts';
import { isLoggedIn } from './tokens.ts';

/** Whom the servers have named. Outlives the sign-out in another tab, until this tab has heard of it. */
let userOfTab = getLocalStorageItem('userId');

/** Whose data this tab shows. */
export const getUserOfTab = () => userOfTab;

/** Whether that user has signed out in another tab, of which this one is about to hear. */
export const hasUserLeft = () => userOfTab !== null && userOfTab !== getLocalStorageItem('userId');

/** What the pages for signing in and up know of the page that has led there. */
export interface CameFrom {
  from?: Pick<Path, 'pathname' | 'search'> & { state?: { owner?: string } | null };
}
/**
 * The present place as the sign-in page leads back to it: a page that somebody had open, only for the same user. Pages may
 * have noted something in the browser's history since they opened.
 */
export const withOwner = <Place extends { state: unknown }>(place: Place) =>
  userOfTab
    ? { ...place, state: { ...(place.state as object), ...window.history.state?.usr, owner: userOfTab } }
    : place;

export function setKnownUserId(id: number | string) {
  userOfTab = String(id);
  setLocalStorageItem('userId', userOfTab);
}

const signedOutKey = 'signedOut';
/** Somebody has signed out on this device, in whatever tab, and nobody has signed in since. */
export const hasSignedOut = () => getLocalStorageItem(signedOutKey) !== null && !isLoggedIn();
export const noteSignOut = () => setLocalStorageItem(signedOutKey, true);
export const noteSignIn = () => removeLocalStorageItem(signedOutKey);

export function forgetKnownUser() {
  userOfTab = null;
  removeLocalStorageItem('userId');
}
