/*
 * Registers the reducers and workers of the shared interface. Speech and sharing name their
 * actions directly but import their workers on demand, while the language watchers are imported at
 * once. A slice's name has to match the key that its selector reads, as in
 * `state.imagePreviewReducer`.
 */
import type { Feature } from '../core/feature.ts';
import { confirmationReducer } from './dialogs/confirmation/reducer.ts';
import { imagePreviewReducer } from './dialogs/imagePreview/reducer.ts';
import * as share from './dialogs/share/actions.ts';
import { shareModalReducer } from './dialogs/share/reducer.ts';
import * as speech from './media/speech/actions.ts';
import { playButtonReducer } from './media/speech/reducer.ts';
import { languageSelectorReducer } from './page/languages/reducer.ts';
import { languageWatchers } from './page/languages/workers.ts';

export const ui = {
  slices: { playButtonReducer, confirmationReducer, imagePreviewReducer, shareModalReducer, languageSelectorReducer },
  workers: [
    { actions: speech, load: () => import('./media/speech/workers.ts') },
    { actions: share, load: () => import('./dialogs/share/workers.ts') },
  ],
  firstWorkers: [...languageWatchers],
} satisfies Feature;
