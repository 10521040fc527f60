import type { Feature } from '../core/feature.ts';
import { notificationsReducer } from './notifications/reducer.ts';
import { notificationWatchers } from './notifications/workers.ts';
import { toastWatchers } from './toasts/workers.ts';

export const shell = {
  slices: { notificationsReducer },
  watchers: [...toastWatchers, ...notificationWatchers],
} satisfies Feature;
