import { createAction } from '@reduxjs/toolkit';
import type { PracticeableItem, ThemeOption, UserData, UserLocale } from '../records.ts';

/** Loads the signed-in user, who is then sent to the step that is still owed. */
export const getUserData = createAction('GET_USER_DATA_REQUEST', (navigateFromSignUpPage = false) => ({
  payload: { navigateFromSignUpPage },
}));
export const getUserDataSuccess = createAction('GET_USER_DATA_SUCCESS', (userData: UserData) => ({
  payload: { userData },
}));
export const getUserDataError = createAction('GET_USER_DATA_ERROR', () => ({ payload: undefined, error: true }));

/** For pages that show nothing of the user, and keep what is written on them. */
export const nameUser = createAction('NAME_USER');

/**
 * Signs out; `route` is a full address to open in place of the sign-in page. What cannot be sent is asked about first,
 * unless that has been done.
 */
export const logout = createAction('LOGOUT', (route?: string, isAsked = false) => ({ payload: { route, isAsked } }));
/** Something would be lost. */
export const questionLogout = createAction<{ route?: string }>('QUESTION_LOGOUT');
/** The question has been answered. */
export const endLogoutQuestion = createAction('END_LOGOUT_QUESTION');

export const setNotificationCount = createAction('SET_NOTIFICATION_COUNT', (count?: number) => ({
  payload: { count },
}));
export const updateUserDataLocale = createAction('UPDATE_USER_LOCALE', (locale: UserLocale) => ({
  payload: { locale },
}));
export const updateUserTheme = createAction('UPDATE_USER_THEME', (theme: ThemeOption) => ({ payload: { theme } }));

/** The user's own items, for the practice menu. */
export const getMadeList = createAction('GET_MENU_MADE_LISTS_REQUEST');
export const getMadeListSuccess = createAction('GET_MENU_MADE_LISTS_SUCCESS', (data: PracticeableItem[]) => ({
  payload: { data },
}));
export const getMadeListError = createAction('GET_MENU_MADE_LISTS_ERROR');

/** A session begins with this access token. */
export const loginSuccess = createAction('LOGIN_SUCCESS', (token: string) => ({ payload: { token } }));

export interface SignInReply {
  auth_token: string;
  /** Spares the two-step code on this device next time. */
  trusted_device?: { token?: string; expires_at?: string };
}
/** After any sign-in: `path` is where the user wanted to go. */
export const handleStepsAfterLogin = createAction(
  'HANDLE_STEPS_AFTER_LOGIN',
  (payload: { data: SignInReply; path?: string }) => ({ payload }),
);
