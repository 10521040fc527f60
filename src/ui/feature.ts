import type { Feature } from '../core/feature.ts';
import { playButtonReducer } from './speech/reducer.ts';
import { speechWatchers } from './speech/workers.ts';

export const ui = {
  slices: { playButtonReducer },
  watchers: [...speechWatchers],
} satisfies Feature;
