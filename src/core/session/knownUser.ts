import { history } from '../addresses/history.ts';
import { getLocalStorageItem, removeLocalStorageItem, setLocalStorageItem } from './storage.ts';
import { isLoggedIn } from './tokens.ts';

/** Whom the servers have named. Outlives the sign-out in another tab, until this tab has heard of it. */
let userOfTab = getLocalStorageItem('userId');
/** Whether they have named the user to this tab, too. Whoever has just opened a link may be somebody else. */
let isNamed = false;
export const isUserNamed = () => isNamed;
// A session can also end without a word, with its cookie.
if (userOfTab && !isLoggedIn()) forgetKnownUser();

/** Whose data this tab shows. */
export const getUserOfTab = () => userOfTab;

/** Whether that user has signed out in another tab, of which this one is about to hear. */
export const hasUserLeft = () => userOfTab !== null && userOfTab !== getLocalStorageItem('userId');

export function setKnownUserId(id: number | string) {
  userOfTab = String(id);
  isNamed = true;
  setLocalStorageItem('userId', userOfTab);
  ownPage();
}

/** Each entry of the browser's history knows whose page it is. What somebody else had open stays closed, also after Back. */
function ownPage() {
  const { state } = globalThis.window?.history ?? {};
  if (!isNamed || !state) return;
  const owner = state.usr?.owner;
  if (!owner) window.history.replaceState({ ...state, usr: { ...state.usr, owner: userOfTab } }, '');
  else if (owner !== userOfTab) history.replace('/');
}
history.listen(ownPage);

const signedOutKey = 'signedOut';
/** Somebody has signed out on this device, in whatever tab, and nobody has signed in since. */
export const hasSignedOut = () => getLocalStorageItem(signedOutKey) !== null && !isLoggedIn();
export const noteSignOut = () => setLocalStorageItem(signedOutKey, true);
export const noteSignIn = () => removeLocalStorageItem(signedOutKey);

export function forgetKnownUser() {
  userOfTab = null;
  isNamed = false;
  removeLocalStorageItem('userId');
}
