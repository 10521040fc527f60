import type { Feature } from '../core/feature.ts';

export const ui = { slices: {}, watchers: [] } satisfies Feature;
