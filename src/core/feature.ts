import type { Reducer } from '@reduxjs/toolkit';
import { routerReducer } from './addresses/history.ts';
import { errorBoundaryReducer, errorHandlerReducer } from './failures/errors.ts';
import { notificationReducer } from './failures/toasts.ts';
import { formReducer } from './forms.ts';
import { outboxReducer } from './outbox/reducer.ts';
import { outboxWatchers } from './outbox/startWorkers.ts';
import { appPushNotifications } from './push/reducer.ts';
import { pushWatchers } from './push/workers.ts';
import { sharedReducer } from './shared/reducer.ts';
import { sharedWatchers } from './shared/workers.ts';
import { sidebarReducer } from './user/reducer.ts';
import { userWatchers } from './user/workers.ts';
import type { LateWorkers } from './workerMiddleware.ts';
import type { Watcher } from './workers.ts';

/** What a folder of `src/` adds to the store. Each concern of a feature adds a slice and a line for its workers. */
export interface Feature {
  /** In the store before any page shows that may read them; those of `firstFeatures` from the start. */
  slices: Record<string, Reducer>;
  /**
   * Fetched with the first of their actions: `{ actions, load: () => import('./details/workers.ts') }`, after
   * `import * as actions from './details/actions.ts'`.
   */
  workers?: LateWorkers[];
  /** Only workers that the sign-in page or the home page needs: everybody loads them before the first screen. */
  firstWorkers?: Watcher[];
}

export const core = {
  slices: {
    router: routerReducer,
    form: formReducer,
    sidebarReducer,
    sharedReducer,
    appPushNotifications,
    notificationReducer,
    errorHandlerReducer,
    errorBoundaryReducer,
    outboxReducer,
  },
  firstWorkers: [...userWatchers, ...sharedWatchers, ...pushWatchers, ...outboxWatchers],
} satisfies Feature;
