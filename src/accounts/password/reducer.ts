/*
 * Keeps one loading flag for each of the two password forms, raised by the form's request action
 * and lowered by its success or error action. Both outcomes leave the same state, so a failure
 * can't be told from here. The selectors expect the store to mount each reducer under its own
 * name.
 */
import { createReducer } from '@reduxjs/toolkit';
import {
  forgotPasswordError,
  forgotPasswordRequest,
  forgotPasswordSuccess,
  resetPasswordError,
  resetPasswordRequest,
  resetPasswordSuccess,
} from './actions.ts';

export interface WithPasswords {
  forgotPasswordReducer: { loading: boolean };
  resetPasswordReducer: { loading: boolean };
}

export const forgotPasswordReducer = createReducer({ loading: false }, (on) => {
  on.addCase(forgotPasswordRequest, () => ({ loading: true }));
  on.addCase(forgotPasswordSuccess, () => ({ loading: false }));
  on.addCase(forgotPasswordError, () => ({ loading: false }));
});

export const resetPasswordReducer = createReducer({ loading: false }, (on) => {
  on.addCase(resetPasswordRequest, () => ({ loading: true }));
  on.addCase(resetPasswordSuccess, () => ({ loading: false }));
  on.addCase(resetPasswordError, () => ({ loading: false }));
});

export const selectResetPassword = (state: WithPasswords) => state.resetPasswordReducer;
export const selectForgotPassword = (state: WithPasswords) => state.forgotPasswordReducer;
