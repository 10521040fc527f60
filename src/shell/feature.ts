import type { Feature } from '../core/feature.ts';
import { toastWatchers } from './toasts/workers.ts';

export const shell = { slices: {}, watchers: [...toastWatchers] } satisfies Feature;
