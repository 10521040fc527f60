import { getUserOfTab } from '../session/knownUser.ts';
import { listLocalStorageKeys, removeLocalStorageItem } from '../session/storage.ts';

/*
 * Where parcels lie on the device: `outbox/<user>/<type of the action that sends them again>/<subject>/<ms>`. What is
 * written before the servers have named the user lies in a folder without a name.
 */

/** An exercise or a document. */
export interface Place {
  /** The type of the action that sends its parcels again. */
  type: string;
  subject: string | number;
}
export const nameOf = ({ type, subject }: Place) => `${type}/${subject}`;

export const root = 'outbox/';
/** In place of an action: what is kept and never sent. */
export const draftType = 'DRAFT';
/** Beside the parcels of a subject: what they share. */
export const noteName = '/note';
const monthMs = 2_592_000_000;

const listOwnFolders = () => {
  const id = getUserOfTab();
  return id ? [`${root}${id}/`, `${root}/`] : [`${root}/`];
};

/** The folders in which parcels of a subject may lie. New ones go into the first. */
export const listFolders = (place: Place) => listOwnFolders().map((folder) => `${folder}${nameOf(place)}/`);

const listOwnKeys = () => listOwnFolders().flatMap(listLocalStorageKeys);

/** What the user of this tab has written, and the servers may lack. */
export function listSubjects() {
  const names = listOwnKeys().map((key) => key.split('/').slice(2, 4).join('/'));
  return [...new Set(names)]
    .map((name) => {
      const [type = '', subject = ''] = name.split('/');
      return { type, subject };
    })
    .filter(({ type }) => type !== draftType);
}

/** Something would be lost with this user's data. */
export const hasKeptWork = () => listOwnKeys().length > 0;

/** When the servers have ended the session, a user finds the parcels again after signing in. */
export const removeParcels = (isSessionLost: boolean) =>
  (isSessionLost ? listLocalStorageKeys(`${root}/`) : listOwnKeys()).forEach(removeLocalStorageItem);

/** Whoever has not come back for a month leaves nothing on the device. Who has, as after holidays, sends it now. */
export function removeOldParcels(now = Date.now()) {
  const toSend = new Set(listOwnKeys().filter((key) => !key.includes(`/${draftType}/`)));
  // The time of a note is not a number, and compares with nothing.
  const isOld = (key: string) => now - Number(key.split('/').at(-1)) > monthMs;
  listLocalStorageKeys(root)
    .filter((key) => isOld(key) && !toSend.has(key))
    .forEach(removeLocalStorageItem);
  const rest = listLocalStorageKeys(root);
  for (const note of rest.filter((key) => key.endsWith(noteName))) {
    const folder = note.slice(0, -noteName.length);
    if (!rest.some((key) => key !== note && key.startsWith(folder))) removeLocalStorageItem(note);
  }
}
