import type { Feature } from '../core/feature.ts';
import { exerciseReducer } from './run/reducer.ts';

export const practice = { slices: { exerciseReducer }, watchers: [] } satisfies Feature;
