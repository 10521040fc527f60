import type { Feature } from '../core/feature.ts';
import { confirmationReducer } from './dialogs/confirmation/reducer.ts';
import { imagePreviewReducer } from './dialogs/imagePreview/reducer.ts';
import { languageSelectorReducer } from './page/languages/reducer.ts';
import { languageWatchers } from './page/languages/workers.ts';
import { playButtonReducer } from './speech/reducer.ts';
import { speechWatchers } from './speech/workers.ts';

export const ui = {
  slices: { playButtonReducer, confirmationReducer, imagePreviewReducer, languageSelectorReducer },
  watchers: [...speechWatchers, ...languageWatchers],
} satisfies Feature;
