import type { Feature } from '../core/feature.ts';

export const streaks = { slices: {}, watchers: [] } satisfies Feature;
