/*
 * Bundles the shell's reducer and workers for registration; the notification workers load through
 * a dynamic import, the toast watchers together with this module.
 */
import type { Feature } from '../core/feature.ts';
import * as notifications from './notifications/actions.ts';
import { notificationsReducer } from './notifications/reducer.ts';
import { toastWatchers } from './toasts/workers.ts';

export const shell = {
  slices: { notificationsReducer },
  workers: [{ actions: notifications, load: () => import('./notifications/workers.ts') }],
  firstWorkers: [...toastWatchers],
} satisfies Feature;
