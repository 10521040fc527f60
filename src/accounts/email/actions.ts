import { createAction } from '@reduxjs/toolkit';

export const CHANGE_EMAIL_FORM = 'changeEmailForm';

/** Asks for another e-mail with a link that confirms the address. */
export const resendEmailVerification = createAction(
  'RESEND_EMAIL_VERIFICATION_REQUEST',
  (userId: number, email: string) => ({ payload: { userId, email } }),
);
export const resendEmailVerificationSuccess = createAction('RESEND_EMAIL_VERIFICATION_SUCCESS');
export const resendEmailVerificationError = createAction('RESEND_EMAIL_VERIFICATION_ERROR');

/** Confirms the address with the id and token from that link. */
export const confirmEmailRequest = createAction(
  'CONFIRM_EMAIL_REQUEST',
  (accountId: string, confirmationToken: string) => ({ payload: { accountId, confirmationToken } }),
);

export const toggleChangeEmailModal = createAction('TOGGLE_CHANGE_EMAIL_MODAL', (status: boolean) => ({
  payload: { status },
}));
export const checkEmailRequest = createAction('CHECK_EMAIL', (email: string) => ({ payload: { email } }));
export const changeEmailRequest = createAction('SET_NEW_EMAIL', (email: string, password: string) => ({
  payload: { email, password },
}));
export const changeEmailSuccess = createAction('SET_NEW_EMAIL_SUCCESS');
export const changeEmailError = createAction('SET_NEW_EMAIL_ERROR');

/** Turns a teacher whose address is not confirmed into a student. */
export const downgradeTeacher = createAction('DOWNGRADE_TEACHER');
/** Ends the wait for it: it failed, or the user has left the page. */
export const downgradeTeacherError = createAction('DOWNGRADE_TEACHER_ERROR');
