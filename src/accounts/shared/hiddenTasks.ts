import { getSessionStorageItem, setSessionStorageItem } from '../../core/session/storage.ts';

const key = 'doNotDisplayOnboardingTasks';

/** The first steps of a new user stay away until the browser is closed. */
export const hideTasksForSession = () => setSessionStorageItem(key, true);
export const areTasksHidden = () => getSessionStorageItem(key) === 'true';
