import type { Feature } from '../core/feature.ts';

export const quizzes = { slices: {}, watchers: [] } satisfies Feature;
