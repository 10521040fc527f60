import type { Feature } from '../core/feature.ts';

export const groups = { slices: {}, watchers: [] } satisfies Feature;
