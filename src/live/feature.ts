import type { Feature } from '../core/feature.ts';

export const live = { slices: {}, watchers: [] } satisfies Feature;
