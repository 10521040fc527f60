/** What stays on the device, by key. */
export const getLocalStorageItem = (key: string) => localStorage.getItem(key);
export const setLocalStorageItem = (key: string, value: unknown) => localStorage.setItem(key, String(value));
export const removeLocalStorageItem = (key: string) => localStorage.removeItem(key);

/** What lives as long as the tab. */
export const getSessionStorageItem = (key: string) => sessionStorage.getItem(key);
export const setSessionStorageItem = (key: string, value: unknown) => sessionStorage.setItem(key, String(value));
export const removeSessionStorageItem = (key: string) => sessionStorage.removeItem(key);
