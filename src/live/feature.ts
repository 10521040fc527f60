/*
 * Registers the live battle's reducer, and its actions with workers loaded by dynamic import.
 */
import type { Feature } from '../core/feature.ts';
import * as actions from './actions.ts';
import { liveBattleReducer } from './room/reducer.ts';

export const live = {
  slices: { liveBattleReducer },
  workers: [{ actions, load: () => import('./workers.ts') }],
} satisfies Feature;
