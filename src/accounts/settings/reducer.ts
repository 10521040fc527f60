import { createReducer } from '@reduxjs/toolkit';
import { changeEmailError, changeEmailRequest, changeEmailSuccess, toggleChangeEmailModal } from '../email/actions.ts';
import { getUserDetailsSuccess } from './actions.ts';
import type { UserDetails } from './records.ts';

export interface WithProfileSettings {
  profileSettingsReducer: {
    /** A new e-mail address is being saved. */
    loading: boolean;
    isChangeEmailModal: boolean;
    userDetails?: UserDetails;
  };
}
const initialState: WithProfileSettings['profileSettingsReducer'] = { loading: false, isChangeEmailModal: false };

export const profileSettingsReducer = createReducer(initialState, (on) => {
  on.addCase(getUserDetailsSuccess, (state, { payload }) => {
    state.userDetails = payload.userDetails;
  });
  on.addCase(toggleChangeEmailModal, (state, { payload }) => {
    state.isChangeEmailModal = payload.status;
  });
  on.addCase(changeEmailRequest, (state) => {
    state.loading = true;
  });
  on.addCase(changeEmailSuccess, (state) => {
    state.loading = false;
    state.isChangeEmailModal = false;
  });
  on.addCase(changeEmailError, (state) => {
    state.loading = false;
  });
});

export const selectProfileSettings = (state: WithProfileSettings) => state.profileSettingsReducer;
