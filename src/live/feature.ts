import type { Feature } from '../core/feature.ts';

export const live = { slices: {} } satisfies Feature;
