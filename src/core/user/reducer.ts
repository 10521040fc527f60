/*
 * Holds the user's record, the progress of signing out and the user's own lists for the practice
 * menu. Requests raise a loading flag, and their success or error action lowers it again. The
 * handlers assign to an Immer draft, so the former state object is left unchanged.
 */
import { createReducer } from '@reduxjs/toolkit';
import type { PracticeableItem, UserData } from '../records.ts';
import {
  endLogoutQuestion,
  getMadeList,
  getMadeListError,
  getMadeListSuccess,
  getUserData,
  getUserDataError,
  getUserDataSuccess,
  logout,
  questionLogout,
  setNotificationCount,
  updateUserDataLocale,
  updateUserTheme,
} from './actions.ts';

export interface WithUser {
  sidebarReducer: {
    loading: boolean;
    isSigningOut: boolean;
    /** Signing out would throw away what the servers lack. */
    questionedLogout?: { route?: string };
    userData: UserData;
    loadingMadeList: boolean;
    madeList: PracticeableItem[];
  };
}
const initialState: WithUser['sidebarReducer'] = {
  loading: false,
  isSigningOut: false,
  userData: { books: [], groups: [], subjects: [], notificationsCount: 0 },
  loadingMadeList: false,
  madeList: [],
};

export const sidebarReducer = createReducer(initialState, (on) => {
  on.addCase(getUserData, (state) => {
    state.loading = true;
  });
  on.addCase(getUserDataSuccess, (state, { payload: { userData } }) => {
    state.loading = false;
    // Replaces the whole record. The count gets a name of its own, which `setNotificationCount`
    // updates later; a missing count becomes 0.
    state.userData = { ...userData, notificationsCount: userData.new_notifications_count ?? 0 };
  });
  // The record stays as it was. The logout worker also puts this action when it fails, so it has
  // to end `isSigningOut` too.
  on.addCase(getUserDataError, (state) => {
    state.loading = false;
    state.isSigningOut = false;
  });
  on.addCase(logout, (state) => {
    state.isSigningOut = true;
  });
  // Signing out pauses here. The route is kept with the question, so that it is still known when
  // the user answers.
  on.addCase(questionLogout, (state, { payload }) => {
    state.isSigningOut = false;
    state.questionedLogout = payload;
  });
  on.addCase(endLogoutQuestion, (state) => {
    state.questionedLogout = undefined;
  });
  on.addCase(setNotificationCount, (state, { payload }) => {
    state.userData.notificationsCount = payload.count ?? 0;
  });
  on.addCase(updateUserDataLocale, (state, { payload }) => {
    state.userData.locale = payload.locale;
  });
  on.addCase(updateUserTheme, (state, { payload }) => {
    // The other fields of the theme are kept. Spreading a theme that is still undefined adds
    // nothing.
    state.userData.theme = { ...state.userData.theme, selected_theme: payload.theme };
  });
  on.addCase(getMadeList, (state) => {
    state.loadingMadeList = true;
  });
  on.addCase(getMadeListSuccess, (state, { payload }) => {
    state.loadingMadeList = false;
    state.madeList = payload.data;
  });
  on.addCase(getMadeListError, (state) => {
    state.loadingMadeList = false;
  });
});
