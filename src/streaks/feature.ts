import type { Feature } from '../core/feature.ts';
import * as actions from './actions.ts';
import { streaksBarReducer } from './bar/reducer.ts';

export const streaks = {
  slices: { streaksBarReducer },
  workers: [{ actions, load: () => import('./bar/workers.ts') }],
} satisfies Feature;
