import type { Feature } from '../core/feature.ts';
import { confirmationReducer } from './dialogs/confirmation/reducer.ts';
import { imagePreviewReducer } from './dialogs/imagePreview/reducer.ts';
import { shareModalReducer } from './dialogs/share/reducer.ts';
import { shareWatchers } from './dialogs/share/workers.ts';
import { playButtonReducer } from './media/speech/reducer.ts';
import { speechWatchers } from './media/speech/workers.ts';
import { languageSelectorReducer } from './page/languages/reducer.ts';
import { languageWatchers } from './page/languages/workers.ts';

export const ui = {
  slices: { playButtonReducer, confirmationReducer, imagePreviewReducer, shareModalReducer, languageSelectorReducer },
  watchers: [...speechWatchers, ...languageWatchers, ...shareWatchers],
} satisfies Feature;
