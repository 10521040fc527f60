/*
 * Describes the groups part of the app as data: its slices of state and its workers. Reducers are
 * imported directly, while workers come through `import()` and are fetched only when `load` is
 * called.
 */
import type { Feature } from '../core/feature.ts';
import * as createGroup from './createGroup/actions.ts';
import * as details from './details/actions.ts';
import { groupDetailsReducer } from './details/reducer.ts';
import * as managers from './managers/actions.ts';
import { managerDialogs } from './managers/reducer.ts';
import * as overview from './overview/actions.ts';
import { groupOverviewReducer } from './overview/reducer.ts';
import * as results from './results/actions.ts';
import { resultsModalReducer } from './results/reducer.ts';

/**
 * Each entry pairs a module of actions with the workers that handle them. `satisfies` checks the
 * shape but keeps the exact types of the slices.
 */
export const groups = {
  slices: { groupDetailsReducer, groupOverviewReducer, resultsModalReducer, ...managerDialogs },
  workers: [
    { actions: details, load: () => import('./details/workers.ts') },
    { actions: results, load: () => import('./results/workers.ts') },
    { actions: overview, load: () => import('./overview/workers.ts') },
    { actions: createGroup, load: () => import('./createGroup/workers.ts') },
    { actions: managers, load: () => import('./managers/workers.ts') },
  ],
} satisfies Feature;
