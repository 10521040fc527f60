import { getKnownUserId } from './knownUser.ts';
import { listLocalStorageKeys, removeLocalStorageItem } from './storage.ts';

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
