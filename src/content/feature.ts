import type { Feature } from '../core/feature.ts';

export const content = { slices: {}, watchers: [] } satisfies Feature;
