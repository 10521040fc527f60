import { getLocalStorageItem, removeLocalStorageItem, setLocalStorageItem } from './storage.ts';
import { isLoggedIn } from './tokens.ts';

/**
 * Whom the servers have named. Outlives the sign-out in another tab, until this tab has heard of it. A session can also end
 * without a word, with its cookie: whoever was signed in last is nobody by then.
 */
let userOfTab = getLocalStorageItem('userId');
if (userOfTab && !isLoggedIn()) userOfTab = null;

/** Whose data this tab shows. */
export const getUserOfTab = () => userOfTab;

/** Whether that user has signed out in another tab, of which this one is about to hear. */
export const hasUserLeft = () => userOfTab !== null && userOfTab !== getLocalStorageItem('userId');

/**
 * Whose page it is, for its entry in the browser's history: whoever comes upon it there may be somebody else. A page that
 * a link has only just opened is nobody's until the servers have named its user, or the user goes on from it.
 */
export interface Owned {
  owner?: string;
}
export const withOwner = (state?: object): (object & Owned) | undefined =>
  userOfTab ? { ...state, owner: userOfTab } : state;

/** Notes it for the page that is open. */
export function ownPage() {
  const { state } = globalThis.window?.history ?? {};
  if (!userOfTab || !state || state.usr?.owner) return;
  window.history.replaceState({ ...state, usr: withOwner(state.usr) }, '');
}

export function setKnownUserId(id: number | string) {
  userOfTab = String(id);
  setLocalStorageItem('userId', userOfTab);
  ownPage();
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
