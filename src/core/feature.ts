import type { Reducer } from '@reduxjs/toolkit';
import { routerReducer } from './addresses/history.ts';
import { errorBoundaryReducer, errorHandlerReducer } from './failures/errors.ts';
import { notificationReducer } from './failures/toasts.ts';
import { formReducer } from './forms.ts';
import { appPushNotifications } from './push/reducer.ts';
import { pushWatchers } from './push/workers.ts';
import { savingReducer } from './saving/reducer.ts';
import { sharedReducer } from './shared/reducer.ts';
import { sharedWatchers } from './shared/workers.ts';
import { sidebarReducer } from './user/reducer.ts';
import { userWatchers } from './user/workers.ts';
import type { Watcher } from './workers.ts';

/** The slices and workers that a folder of `src/` adds to the store. */
export interface Feature {
  slices: Record<string, Reducer>;
  watchers: Watcher[];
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
    savingReducer,
  },
  watchers: [...userWatchers, ...sharedWatchers, ...pushWatchers],
} satisfies Feature;
