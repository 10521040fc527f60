/*
 * Gives the app the practice reducers and pairs two groups of actions with functions that import
 * their workers on demand.
 */
import type { Feature } from '../core/feature.ts';
import * as actions from './actions.ts';
import * as results from './results/actions.ts';
import { resultDetailsReducer } from './results/reducer.ts';
import { exerciseReducer } from './run/reducer.ts';

export const practice = {
  slices: { exerciseReducer, resultDetailsReducer },
  workers: [
    { actions, load: () => import('./workers.ts') },
    { actions: results, load: () => import('./results/workers.ts') },
  ],
} satisfies Feature;
