import type { Feature } from '../core/feature.ts';
import * as details from './details/actions.ts';
import { groupDetailsReducer } from './details/reducer.ts';
import * as managers from './managers/actions.ts';
import { managerDialogs } from './managers/reducer.ts';
import * as overview from './overview/actions.ts';
import { groupOverviewReducer } from './overview/reducer.ts';
import * as settings from './settings/actions.ts';

export const groups = {
  slices: { groupDetailsReducer, groupOverviewReducer, ...managerDialogs },
  workers: [
    { actions: details, load: () => import('./details/workers.ts') },
    { actions: overview, load: () => import('./overview/workers.ts') },
    { actions: settings, load: () => import('./settings/workers.ts') },
    { actions: managers, load: () => import('./managers/workers.ts') },
  ],
} satisfies Feature;
