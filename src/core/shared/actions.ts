import { createAction } from '@reduxjs/toolkit';
import type { PageSource } from '../events/events.ts';
import type { SuggestedSubject, Theme, ThemeOption } from '../records.ts';
import type { ApiError } from '../requests/api.ts';
import { setLocalStorageItem } from '../session/storage.ts';
import type { SignInReply } from '../user/actions.ts';

/** A book, group or folder of the user. */
export interface UserCollection {
  id: number;
  name: string;
  small_image?: string;
  subject?: { icon_url?: string };
  /** Of a book. */
  book_grade_display?: string;
  edition_display?: string;
  /** Of a group. */
  grade_display?: string;
  school_name?: string;
  can_current_user_add_lists?: boolean;
}
export type UserCollections = Partial<Record<'books' | 'groups' | 'folders', UserCollection[]>>;
export interface SuggestedSubjects {
  primary_subjects?: SuggestedSubject[];
  default_subjects?: SuggestedSubject[];
}
export interface TwoStepSetUp {
  secret: string;
  uri: string;
}

/** Where the running exercise was started, and what the open explanation panel explains. */
export const setEventSource = createAction(
  'SET_EVENT_SOURCE',
  (data: { eventSource?: PageSource; panelSource?: PageSource }) => ({ payload: { data } }),
);
export const setPageSource = createAction('SET_PAGE_SOURCE', (data: { pageSource: PageSource }) => ({
  payload: { data },
}));

/** The theme in force and the choice behind it, kept on the device and, for a signed-in user, on the server. */
export const setTheme = createAction(
  'SET_THEME',
  (choice: { theme: Theme; userId?: number; selectedThemeOption: ThemeOption }) => {
    setLocalStorageItem('theme', choice.selectedThemeOption);
    return { payload: choice };
  },
);

export const getUserCollections = createAction('GET_USER_COLLECTIONS', (type?: string) => ({ payload: { type } }));
export const getUserCollectionsSuccess = createAction('GET_USER_COLLECTIONS_SUCCESS', (data: UserCollections) => ({
  payload: { data },
}));
export const getUserCollectionsError = createAction('GET_USER_COLLECTIONS_ERROR');

export const getUserSuggestedSubjects = createAction('GET_USER_SUGGESTED_SUBJECTS');
export const getUserSuggestedSubjectsSuccess = createAction(
  'GET_USER_SUGGESTED_SUBJECTS_SUCCESS',
  (data: SuggestedSubjects) => ({ payload: { data } }),
);
/** Their names are in another language now. */
export const forgetSuggestedSubjects = createAction('FORGET_SUGGESTED_SUBJECTS');
export const getUserSuggestedSubjectsError = createAction('GET_USER_SUGGESTED_SUBJECTS_ERROR');

/** The secret of a two-step sign-in that is being set up. */
export const getTFAData = createAction(
  'GET_TFA_DATA',
  (payload: { errorCallback?: (failure: unknown) => void } = {}) => ({
    payload,
  }),
);
export const getTFADataSuccess = createAction('GET_TFA_DATA_SUCCESS', (data: TwoStepSetUp) => ({ payload: { data } }));
export const getTFADataError = createAction('GET_TFA_DATA_ERROR');

/** Confirms the set-up with a first code; `errorCallback` receives the answer to a wrong one. */
export const setTFACode = createAction<{
  code: string;
  callback?: (reply: SignInReply) => void;
  errorCallback?: (response: { status: number; data: ApiError }) => void;
}>('SET_TFA_CODE');
export const setTFACodeSuccess = createAction('SET_TFA_CODE_SUCCESS');
export const setTFACodeError = createAction('SET_TFA_CODE_ERROR');
