import type { Feature } from '../core/feature.ts';

export const shell = { slices: {}, watchers: [] } satisfies Feature;
