import { hasSignedOut } from '../session/knownUser.ts';
import {
  getLocalStorageItem,
  isStoredOnDevice,
  listLocalStorageKeys,
  removeLocalStorageItem,
  setLocalStorageItem,
} from '../session/storage.ts';
import { parseJsonSafely } from '../text/json.ts';
import { listFolders, noteName, type Place, root } from './folders.ts';

/**
 * Something that somebody has written, and that the servers may lack. Each has a key of its own, so that several tabs can add
 * and remove parcels at once.
 */
export interface Parcel<C> {
  key: string;
  /** In ms; no two parcels of a subject have the same. */
  givenAt: number;
  content: C;
  /** When it was last sent, as long as nobody knows whether it has arrived. 0 once that request has ended. */
  sentAt?: number;
  /** The servers fail with it, and the next ones go first. */
  isSetAside?: boolean;
}

const read = <T>(key: string) => parseJsonSafely<T>(getLocalStorageItem(key)) ?? undefined;

function readParcel<C>(key: string): Parcel<C> | undefined {
  const parcel = read<Parcel<C>>(key);
  // The clock may have been ahead then, and nobody is to wait until it is there again.
  return parcel?.sentAt ? { ...parcel, sentAt: Math.min(parcel.sentAt, Date.now()) } : parcel;
}

/** Oldest first. */
const listKeys = (place: Place) =>
  listFolders(place)
    .flatMap(listLocalStorageKeys)
    .filter((key) => !key.endsWith(noteName))
    .sort((one, other) => readTime(one) - readTime(other));
const readTime = (key = '') => Number(key.split('/').at(-1));

export const hasParcels = (place: Place) => listKeys(place).length > 0;

/** Oldest first: all, or those that were given after this time. */
export const listParcels = <C>(place: Place, givenAfter = 0): Parcel<C>[] =>
  listKeys(place)
    .filter((key) => readTime(key) > givenAfter)
    .flatMap((key) => readParcel<C>(key) ?? []);

export function addParcel<C>(place: Place, content: C): Parcel<C> {
  const givenAt = Math.max(Date.now(), readTime(listKeys(place).at(-1)) + 1);
  const parcel = { key: `${listFolders(place)[0]}${givenAt}`, givenAt, content };
  putBack(parcel);
  return parcel;
}

export function putBack(parcel: Parcel<unknown>) {
  if (hasSignedOut()) return;
  setLocalStorageItem(parcel.key, JSON.stringify(parcel));
  if (!isStoredOnDevice(parcel.key)) globalThis.addEventListener?.('beforeunload', askBeforeLosing);
}

/** Lets the browser ask whether to leave. */
function askBeforeLosing(event: Event) {
  if (!listLocalStorageKeys(root).every(isStoredOnDevice)) event.preventDefault();
}

/** False once it has arrived, was refused or has been thrown away, perhaps in another tab. */
export const isKept = ({ key }: Parcel<unknown>) => getLocalStorageItem(key) !== null;

export function changeParcel<C>(parcel: Parcel<C>, changes: Partial<Parcel<C>>) {
  Object.assign(parcel, changes);
  if (isKept(parcel)) putBack(parcel);
}

export function removeParcel(place: Place, { key }: Parcel<unknown>) {
  removeLocalStorageItem(key);
  if (!hasParcels(place)) listNoteKeys(place).forEach(removeLocalStorageItem);
}

const listNoteKeys = (place: Place) => listFolders(place).map((folder) => folder.slice(0, -1) + noteName);

/** What the parcels of a subject share, such as the order of a run. It goes with the last of them. */
export const readNote = <N>(place: Place): N | undefined =>
  listNoteKeys(place)
    .map((key) => read<N>(key))
    .find((note) => note !== undefined);

/** Comes after the parcel: another tab may just have removed the note with its last one. */
export const writeNote = (place: Place, note: unknown) =>
  setLocalStorageItem(listNoteKeys(place)[0] ?? '', JSON.stringify(note));
