import type { Feature } from '../core/feature.ts';

export const groups = { slices: {} } satisfies Feature;
