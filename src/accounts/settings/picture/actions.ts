/*
 * Defines the actions of the picture dialog. A save or a load starts with a request action, which
 * the workers follow up with its success or error action; the reducers turn these into loading
 * flags and results.
 */
import { createAction } from '@reduxjs/toolkit';
import type { WithProfileImageChoice } from './reducer.ts';

/**
 * The data is merged into the dialog's state, so { open: true } changes that field alone.
 */
export const toggleChooseProfileImageModal = createAction(
  'TOGGLE_CHOOSE_PROFILE_IMAGE_MODAL',
  (data: Partial<WithProfileImageChoice['chooseProfileImageModalReducer']>) => ({ payload: { data } }),
);

/** Saves a colour in place of any picture. */
export const setAvatarColor = createAction('SET_AVATAR_COLOR', (selectedColor: string) => ({
  payload: { selectedColor },
}));
export const setAvatarColorSuccess = createAction('SET_AVATAR_COLOR_SUCCESS');
/**
 * Makes the reducer drop the colour that was shown ahead of the user's record.
 */
export const setAvatarColorError = createAction('SET_AVATAR_COLOR_ERROR');

/** The colours that the service offers. */
export const getPreferredColors = createAction('GET_PREFERRED_COLORS');
export const getPreferredColorsSuccess = createAction('GET_PREFERRED_COLORS_SUCCESS', (preferredColors: string[]) => ({
  payload: { preferredColors },
}));
export const getPreferredColorsError = createAction('GET_PREFERRED_COLORS_ERROR');

/** Saves the picture at this address. */
export const setAvatarImage = createAction('SET_AVATAR_IMAGE', (publicLink: string) => ({ payload: { publicLink } }));
export const setAvatarImageSuccess = createAction('SET_AVATAR_IMAGE_SUCCESS');
export const setAvatarImageError = createAction('SET_AVATAR_IMAGE_ERROR');
