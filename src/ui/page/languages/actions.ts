import { createAction } from '@reduxjs/toolkit';

/** A language of the interface, as the server lists it. */
export interface ListedLocale {
  code: string;
  /** In the language itself. */
  localized_name: string;
  language: { code: string; flag_code: string };
}

export const getAvailableLanguagesRequest = createAction('GET_AVAILABLE_LANGUAGES_REQUEST');
export const getAvailableLanguagesSuccess = createAction(
  'GET_AVAILABLE_LANGUAGES_SUCCESS',
  (locales: ListedLocale[]) => ({ payload: { locales } }),
);
export const getAvailableLanguagesError = createAction('GET_AVAILABLE_LANGUAGES_ERROR');
