import { createAction } from '@reduxjs/toolkit';
import type { FailureDisplay } from '../../core/failures/errors.ts';
import type { NotificationPreference, UserDetails } from './records.ts';

export const PERSONAL_INFORMATION_FORM = 'personalInfoForm';
export const CHANGE_PASSWORD_FORM = 'changePasswordForm';

/** Where the page does without them, a failure is to be ignored. */
export const getUserDetails = createAction('GET_USER_DETAILS', (display: FailureDisplay = 'page-blocking') => ({
  payload: { display },
}));
/** The overview of groups reacts to the same action type, and empties its own record of a user. */
export const getUserDetailsSuccess = createAction('GET_USER_DETAILS_SUCCESS', (userDetails?: UserDetails) => ({
  payload: { userDetails },
}));
export const getUserDetailsError = createAction('GET_USER_DETAILS_ERROR');

/** Asks whether somebody else has this name. */
export const checkPublicName = createAction('CHECK_PUBLIC_NAME', (username: string) => ({ payload: { username } }));
/** A name that has to be checked is being typed. */
export const checkPublicNameRec = createAction('CHECK_PUBLIC_NAME_REC');
export const checkPublicNameRes = createAction('CHECK_PUBLIC_NAME_RES');

export const changePersonalDataRequest = createAction(
  'SET_PERSONAL_DATA_REQUEST',
  (first_name: string, last_name: string, username: string) => ({ payload: { first_name, last_name, username } }),
);
export const changePersonalDataSuccess = createAction('SET_PERSONAL_DATA_SUCCESS');
export const changePersonalDataError = createAction('SET_PERSONAL_DATA_ERROR');

export const toggleChangePasswordModal = createAction('TOGGLE_CHANGE_PASSWORD_MODAL', (status: boolean) => ({
  payload: { status },
}));
export const changePasswordRequest = createAction('SET_NEW_PASSWORD', (newPassword: string, oldPassword: string) => ({
  payload: { newPassword, oldPassword },
}));
export const changePasswordSuccess = createAction('SET_NEW_PASSWORD_SUCCESS');
export const changePasswordError = createAction('SET_NEW_PASSWORD_ERROR');

export const deleteAccount = createAction('DELETE_ACCOUNT_REQUEST', (password: string) => ({ payload: { password } }));
export const deleteAccountSuccess = createAction('DELETE_ACCOUNT_SUCCESS');
export const deleteAccountError = createAction('DELETE_ACCOUNT_ERROR');

/** Shows the application in the language once the server has it. */
export const updateUserLocale = createAction<{ language: string; locale: string; errorCallback: () => void }>(
  'UPDATE_USER_LOCALE_REQUEST',
);

export const getNotificationPreferences = createAction('GET_NOTIFICATION_PREFERENCES_REQUEST', (userId: number) => ({
  payload: { userId },
}));
export const getNotificationPreferencesSuccess = createAction(
  'GET_NOTIFICATION_PREFERENCES_SUCCESS',
  (preferences: NotificationPreference[]) => ({ payload: { preferences } }),
);
export const getNotificationPreferencesError = createAction('GET_NOTIFICATION_PREFERENCES_ERROR');

export interface PreferenceChange {
  status: boolean;
  term: string;
  /** The channel. */
  section: NotificationPreference['channel'];
}
export const updateNotificationPreferences = createAction(
  'UPDATE_NOTIFICATION_PREFERENCES_REQUEST',
  (status: boolean, term: string, section: PreferenceChange['section']) => ({ payload: { status, term, section } }),
);
export const updateNotificationPreferencesSuccess = createAction<PreferenceChange>(
  'UPDATE_NOTIFICATION_PREFERENCES_SUCCESS',
);
/** The change could not be saved. */
export const updateNotificationPreferencesError = createAction<PreferenceChange>(
  'UPDATE_NOTIFICATION_PREFERENCES_ERROR',
);
