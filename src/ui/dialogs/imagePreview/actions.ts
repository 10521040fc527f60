import { createAction } from '@reduxjs/toolkit';
import type { WithImagePreview } from './reducer.ts';

/** Shows one picture over the whole window: `{ open: true, imageSrc }`. It closes by itself. */
export const setImagePreviewModal = createAction(
  'SET_IMAGE_PREVIEW',
  (data: Partial<WithImagePreview['imagePreviewReducer']>) => ({ payload: { data } }),
);
