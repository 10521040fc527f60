/**
 * Some browsers refuse storage to a page, and a device may be full. What cannot be stored is kept in memory, for as long
 * as the page is open.
 */
function openStorage(kind: 'localStorage' | 'sessionStorage') {
  const kept = new Map<string, string>();
  let storage: Storage | undefined;
  try {
    storage = globalThis[kind];
  } catch {}
  return {
    getItem: (key: string) => kept.get(key) ?? storage?.getItem(key) ?? null,
    setItem: (key: string, value: unknown) => {
      kept.set(key, String(value));
      try {
        if (!storage) return;
        storage.setItem(key, String(value));
        kept.delete(key);
      } catch {}
    },
    removeItem: (key: string) => {
      kept.delete(key);
      storage?.removeItem(key);
    },
    isStored: (key: string) => !kept.has(key),
    listKeys: () => [...new Set([...kept.keys(), ...Object.keys(storage ?? {})])],
  };
}
const device = openStorage('localStorage');
const tab = openStorage('sessionStorage');

/** What stays on the device, by key. */
export const getLocalStorageItem = device.getItem;
export const setLocalStorageItem = device.setItem;
export const removeLocalStorageItem = device.removeItem;
/** False when the device is full, so that the value ends with the page. */
export const isStoredOnDevice = device.isStored;
export const listLocalStorageKeys = (beginning: string) => device.listKeys().filter((key) => key.startsWith(beginning));

/** What lives as long as the tab. */
export const getSessionStorageItem = tab.getItem;
export const setSessionStorageItem = tab.setItem;
export const removeSessionStorageItem = tab.removeItem;

/** Empties what lives as long as the tab, but for these keys. */
export function clearSessionStorage(keptKeys: readonly string[]) {
  for (const key of tab.listKeys()) if (!keptKeys.includes(key)) tab.removeItem(key);
}
