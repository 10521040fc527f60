import { createAction } from '@reduxjs/toolkit';

export const FORGOT_PASSWORD_FORM = 'ForgotPasswordForm';
export const RESET_PASSWORD_FORM = 'ResetPasswordForm';

/** Asks for an e-mail with a link to a new password. */
export const forgotPasswordRequest = createAction('FORGOT_PASSWORD_REQUEST', (email: string) => ({
  payload: { email },
}));
export const forgotPasswordSuccess = createAction('FORGOT_PASSWORD_SUCCESS');
export const forgotPasswordError = createAction('FORGOT_PASSWORD_ERROR');

/** Sets the new password; the token comes from the link. */
export const resetPasswordRequest = createAction(
  'RESET_PASSWORD_REQUEST',
  (resetToken: string | undefined, password: string) => ({ payload: { resetToken, password } }),
);
export const resetPasswordSuccess = createAction('RESET_PASSWORD_SUCCESS');
export const resetPasswordError = createAction('RESET_PASSWORD_ERROR');
