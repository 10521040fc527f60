import type { Feature } from '../core/feature.ts';

export const practice = { slices: {}, watchers: [] } satisfies Feature;
