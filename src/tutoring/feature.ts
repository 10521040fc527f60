import type { Feature } from '../core/feature.ts';

export const tutoring = { slices: {} } satisfies Feature;
