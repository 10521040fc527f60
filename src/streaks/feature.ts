/*
 * Declares the slices and workers of the streaks. Reducers are imported directly, while each group
 * of workers is a separate import that is loaded on demand.
 */
import type { Feature } from '../core/feature.ts';
import * as achievements from './achievements/actions.ts';
import { achievementsModalReducer } from './achievements/reducer.ts';
import * as actions from './actions.ts';
import { streaksBarReducer } from './bar/reducer.ts';
import { streaksModalReducer } from './explanation/reducer.ts';
import * as survey from './survey/actions.ts';
import { npsModalReducer } from './survey/reducer.ts';

/**
 * A worker must stand beside the actions that contain its types, because those fetch it.
 */
export const streaks = {
  slices: { streaksBarReducer, streaksModalReducer, achievementsModalReducer, npsModalReducer },
  workers: [
    { actions, load: () => import('./bar/workers.ts') },
    { actions: achievements, load: () => import('./achievements/workers.ts') },
    { actions: survey, load: () => import('./survey/workers.ts') },
  ],
} satisfies Feature;
