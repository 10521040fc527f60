import {
  getLocalStorageItem,
  getSessionStorageItem,
  setLocalStorageItem,
  setSessionStorageItem,
} from '../../core/session/storage.ts';

/** The tab and the device each have an identifier, which every request carries. */
export function createIdentifiers() {
  const identifier = crypto.randomUUID();
  if (!getSessionStorageItem('sessionId')) setSessionStorageItem('sessionId', identifier);
  if (!getLocalStorageItem('deviceId')) setLocalStorageItem('deviceId', identifier);
}
