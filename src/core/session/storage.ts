/** Some browsers refuse storage to a page. Then the data are kept in memory, for as long as the page is open. */
function openStorage(
  kind: 'localStorage' | 'sessionStorage',
): Pick<Storage, 'getItem' | 'setItem' | 'removeItem' | 'clear'> {
  try {
    if (globalThis[kind]) return globalThis[kind];
  } catch {}
  const kept = new Map<string, string>();
  return {
    getItem: (key) => kept.get(key) ?? null,
    setItem: (key, value) => void kept.set(key, value),
    removeItem: (key) => void kept.delete(key),
    clear: () => kept.clear(),
  };
}
const device = openStorage('localStorage');
const tab = openStorage('sessionStorage');

/** What stays on the device, by key. */
export const getLocalStorageItem = (key: string) => device.getItem(key);
export const setLocalStorageItem = (key: string, value: unknown) => write(device, key, value);
export const removeLocalStorageItem = (key: string) => device.removeItem(key);

/** What lives as long as the tab. */
export const getSessionStorageItem = (key: string) => tab.getItem(key);
export const setSessionStorageItem = (key: string, value: unknown) => write(tab, key, value);
export const removeSessionStorageItem = (key: string) => tab.removeItem(key);

/** Empties what lives as long as the tab, but for these keys. */
export function clearSessionStorage(keptKeys: readonly string[]) {
  const kept = keptKeys.map((key) => [key, getSessionStorageItem(key)] as const);
  tab.clear();
  for (const [key, value] of kept) if (value !== null) setSessionStorageItem(key, value);
}

function write(storage: Pick<Storage, 'setItem'>, key: string, value: unknown) {
  try {
    storage.setItem(key, String(value));
  } catch {
    // The device is full. Preferences get lost then; the user's work is also in the store and on the server.
  }
}
