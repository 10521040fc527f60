/*
 * Holds whether the preview is open and which picture it shows; an action's partial data is merged
 * over the state, so `{ open: false }` alone keeps the last `imageSrc`.
 */
import { createReducer } from '@reduxjs/toolkit';
import { setImagePreviewModal } from './actions.ts';

export interface WithImagePreview {
  imagePreviewReducer: { open: boolean; imageSrc: string | null };
}
const initialState: WithImagePreview['imagePreviewReducer'] = { open: false, imageSrc: null };

export const imagePreviewReducer = createReducer(initialState, (on) => {
  on.addCase(setImagePreviewModal, (state, { payload: { data } }) => ({ ...state, ...data }));
});

export const selectImagePreview = (state: WithImagePreview) => state.imagePreviewReducer;
