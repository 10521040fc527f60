import type { Feature } from '../core/feature.ts';

export const tutoring = { slices: {}, watchers: [] } satisfies Feature;
