import { getLocalStorageItem, removeLocalStorageItem, setLocalStorageItem } from './storage.ts';

/** Outlives the sign-out in another tab, until this tab has heard of it. */
let userOfTab: string | null = null;

/** Whom the servers have named as the user of this device. */
export const getKnownUserId = () => getLocalStorageItem('userId');
/** Whose data this tab shows. */
export const getUserOfTab = () => userOfTab;

/** A place as the sign-in page leads back to it: a page that somebody had open, only for the same user. */
export const withOwner = <Place extends { state: unknown }>(place: Place) =>
  userOfTab ? { ...place, state: { ...(place.state as object), owner: userOfTab } } : place;

export function setKnownUserId(id: number) {
  userOfTab = String(id);
  setLocalStorageItem('userId', userOfTab);
}

export function forgetKnownUser() {
  userOfTab = null;
  removeLocalStorageItem('userId');
}
