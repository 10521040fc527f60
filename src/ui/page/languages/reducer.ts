/*
 * Holds the list of languages and whether a request for it is running. `useLanguages` reads both,
 * and asks only while there is no list and no request.
 */
import { createReducer } from '@reduxjs/toolkit';
import { getAvailableLanguagesError, getAvailableLanguagesRequest, getAvailableLanguagesSuccess } from './actions.ts';

export interface Language {
  locale: string;
  language_code: string;
  flag_code: string;
  localized_name: string;
}
export interface WithLanguages {
  languageSelectorReducer: {
    loading: boolean;
    /** Stays for the whole run once it has come. */
    languages: Language[] | null;
  };
}
/**
 * Null means that no list has come; an empty array would count as one and stop further requests.
 */
const initialState: WithLanguages['languageSelectorReducer'] = { loading: false, languages: null };

export const languageSelectorReducer = createReducer(initialState, (on) => {
  on.addCase(getAvailableLanguagesRequest, (state) => {
    state.loading = true;
  });
  on.addCase(getAvailableLanguagesSuccess, (_state, { payload: { locales } }) => ({
    loading: false,
    languages: locales.map(({ code, localized_name, language }) => ({
      locale: code,
      language_code: language.code,
      flag_code: language.flag_code,
      localized_name,
    })),
  }));
  // The list stays null after a failed first request, and with `loading` false a selector mounted
  // later can ask again.
  on.addCase(getAvailableLanguagesError, (state) => {
    state.loading = false;
  });
});

export const selectLanguageSelector = (state: WithLanguages) => state.languageSelectorReducer;
