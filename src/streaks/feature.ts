import type { Feature } from '../core/feature.ts';
import { streaksBarReducer } from './bar/reducer.ts';
import { streaksBarWatchers } from './bar/workers.ts';

export const streaks = { slices: { streaksBarReducer }, watchers: [...streaksBarWatchers] } satisfies Feature;
