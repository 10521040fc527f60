import type { Feature } from '../core/feature.ts';
import * as songs from './songs/actions.ts';
import { studySongModalReducer, studySongReducer } from './songs/reducer.ts';

export const tutoring = {
  slices: { studySongReducer, studySongModalReducer },
  workers: [{ actions: songs, load: () => import('./songs/workers.ts') }],
} satisfies Feature;
