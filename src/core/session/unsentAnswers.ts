import { getLocalStorageItem, listLocalStorageKeys, removeLocalStorageItem, setLocalStorageItem } from './storage.ts';

/** Whom the servers have named as the user of this device. Signing out forgets it. */
export const getKnownUserId = () => getLocalStorageItem('userId');
export const setKnownUserId = (id: number) => setLocalStorageItem('userId', id);

/**
 * Where answers lie on the device that the servers may lack: a folder for each user, and one for what is answered before
 * the servers have named the user.
 */
const unnamedFolder = 'unsentAnswers//';
export const listOwnFolders = () => {
  const id = getKnownUserId();
  return id ? [`unsentAnswers/${id}/`, unnamedFolder] : [unnamedFolder];
};

export const hasUnsentAnswers = () => listOwnFolders().some((folder) => listLocalStorageKeys(folder).length);

/** When the servers have ended the session, a user finds the answers again after signing in. */
export const removeUnsentAnswers = (isSessionLost: boolean) =>
  (isSessionLost ? [unnamedFolder] : listOwnFolders()).flatMap(listLocalStorageKeys).forEach(removeLocalStorageItem);
