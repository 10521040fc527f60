import type { Feature } from '../core/feature.ts';
import { confirmationReducer } from './dialogs/confirmation/reducer.ts';
import { imagePreviewReducer } from './dialogs/imagePreview/reducer.ts';
import { playButtonReducer } from './speech/reducer.ts';
import { speechWatchers } from './speech/workers.ts';

export const ui = {
  slices: { playButtonReducer, confirmationReducer, imagePreviewReducer },
  watchers: [...speechWatchers],
} satisfies Feature;
