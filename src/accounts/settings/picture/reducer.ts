/*
 * Holds the state of the picture dialog: whether it is open, the colours on offer, and the
 * progress of saving a colour. The chosen colour is kept from the moment it is sent, so that the
 * avatar can change without waiting for the server.
 */
import { createReducer } from '@reduxjs/toolkit';
import {
  getPreferredColors,
  getPreferredColorsError,
  getPreferredColorsSuccess,
  setAvatarColor,
  setAvatarColorError,
  setAvatarColorSuccess,
  toggleChooseProfileImageModal,
} from './actions.ts';

export interface WithProfileImageChoice {
  chooseProfileImageModalReducer: {
    open: boolean;
    loadingAvatarColor: boolean;
    loadingPreferredColors: boolean;
    /** The colour last sent, which shows before the user's record has it. */
    selectedColor: string | null;
    preferredColors: string[];
  };
}
const initialState: WithProfileImageChoice['chooseProfileImageModalReducer'] = {
  open: false,
  loadingAvatarColor: false,
  loadingPreferredColors: false,
  selectedColor: null,
  preferredColors: [],
};

export const chooseProfileImageModalReducer = createReducer(initialState, (on) => {
  on.addCase(toggleChooseProfileImageModal, (state, { payload }) => ({ ...state, ...payload.data }));
  on.addCase(setAvatarColor, (state, { payload }) => {
    state.loadingAvatarColor = true;
    state.selectedColor = payload.selectedColor;
  });
  // selectedColor stays, because the user's record may still be loading again at this point.
  on.addCase(setAvatarColorSuccess, (state) => {
    state.loadingAvatarColor = false;
  });
  on.addCase(setAvatarColorError, (state) => {
    state.loadingAvatarColor = false;
    // The avatar falls back to the colour in the user's record.
    state.selectedColor = null;
  });
  on.addCase(getPreferredColors, (state) => {
    state.loadingPreferredColors = true;
    // The dialog asks for the colours when it opens, so from then on the avatar follows the user's
    // record again.
    state.selectedColor = null;
  });
  on.addCase(getPreferredColorsSuccess, (state, { payload }) => {
    state.loadingPreferredColors = false;
    state.preferredColors = payload.preferredColors;
  });
  // Colours from an earlier load stay on offer.
  on.addCase(getPreferredColorsError, (state) => {
    state.loadingPreferredColors = false;
  });
});

export const selectProfileImageChoice = (state: WithProfileImageChoice) => state.chooseProfileImageModalReducer;
