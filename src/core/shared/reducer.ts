/*
 * Holds what several screens share: where an exercise was started, the theme, the user's
 * collections, suggested subjects and the set-up of a two-step sign-in. An action that asks for
 * something raises a loading flag, and the action that reports success or failure lowers it; the
 * requests themselves are made elsewhere. Collections are also counted, as several requests for
 * them may overlap. Cases that assign to `state` rely on the draft that Redux Toolkit hands them.
 */
import { createReducer, isAnyOf } from '@reduxjs/toolkit';
import type { PageSource } from '../events/events.ts';
import type { Theme, ThemeOption } from '../records.ts';
import {
  forgetSuggestedSubjects,
  getTFAData,
  getTFADataError,
  getTFADataSuccess,
  getUserCollections,
  getUserCollectionsError,
  getUserCollectionsSuccess,
  getUserSuggestedSubjects,
  getUserSuggestedSubjectsError,
  getUserSuggestedSubjectsSuccess,
  type SuggestedSubjects,
  setEventSource,
  setPageSource,
  setTFACode,
  setTFACodeError,
  setTFACodeSuccess,
  setTheme,
  type TwoStepSetUp,
  type UserCollections,
} from './actions.ts';

export interface WithShared {
  sharedReducer: {
    eventSource: PageSource | '';
    pageSource: PageSource | '';
    panelSource: PageSource | '';
    theme: Theme;
    selectedThemeOption: ThemeOption;
    loadingUserCollections: boolean;
    /** How many requests for collections are under way. */
    collectionRequests: number;
    /**
     * Null until the first reply; after that it has just the kinds that replies have brought so
     * far.
     */
    userCollections: UserCollections | null;
    loadingSuggestedSubjects: boolean;
    suggestedSubjects: SuggestedSubjects | null;
    tfaData: TwoStepSetUp | null;
    loadingTFAData: boolean;
    loadingSubmitTFACode: boolean;
  };
}
const initialState: WithShared['sharedReducer'] = {
  eventSource: '',
  pageSource: '',
  panelSource: '',
  theme: 'light',
  selectedThemeOption: 'system_light',
  loadingUserCollections: false,
  collectionRequests: 0,
  userCollections: null,
  loadingSuggestedSubjects: false,
  suggestedSubjects: null,
  tfaData: null,
  loadingTFAData: false,
  loadingSubmitTFACode: false,
};

export const sharedReducer = createReducer(initialState, (on) => {
  // A source that the action does not name keeps its value, so opening a panel need not repeat
  // `eventSource`.
  on.addCase(setEventSource, (state, { payload }) => ({ ...state, ...payload.data }));
  on.addCase(setPageSource, (state, { payload }) => ({ ...state, ...payload.data }));
  // The payload may also carry a `userId`, which stays out of the state.
  on.addCase(setTheme, (state, { payload: { theme, selectedThemeOption } }) => ({
    ...state,
    theme,
    selectedThemeOption,
  }));
  // Each request must end in one success or one error, or the count never returns to zero and the
  // flag stays up.
  on.addCase(getUserCollections, (state) => {
    state.loadingUserCollections = true;
    state.collectionRequests++;
  });
  on.addCase(getUserCollectionsSuccess, (state, { payload }) => {
    // A menu may have asked for groups while a dialog asks for folders: each reply holds what was asked for alone.
    state.userCollections = { ...state.userCollections, ...payload.data };
  });
  on.addCase(getUserSuggestedSubjects, (state) => {
    state.loadingSuggestedSubjects = true;
  });
  on.addCase(getUserSuggestedSubjectsSuccess, (state, { payload }) => {
    state.loadingSuggestedSubjects = false;
    state.suggestedSubjects = payload.data;
  });
  on.addCase(forgetSuggestedSubjects, (state) => {
    state.loadingSuggestedSubjects = false;
    state.suggestedSubjects = null;
  });
  // Suggestions from an earlier reply remain.
  on.addCase(getUserSuggestedSubjectsError, (state) => {
    state.loadingSuggestedSubjects = false;
  });
  on.addCase(getTFAData, (state) => {
    state.loadingTFAData = true;
    // If the request fails, the secret of another account must not show.
    state.tfaData = null;
  });
  on.addCase(getTFADataSuccess, (state, { payload }) => {
    state.loadingTFAData = false;
    state.tfaData = payload.data;
  });
  on.addCase(getTFADataError, (state) => {
    state.loadingTFAData = false;
  });
  on.addCase(setTFACode, (state) => {
    state.loadingSubmitTFACode = true;
  });
  // Redux Toolkit throws if a case is added after a matcher, so new cases belong above this line.
  on.addMatcher(
    ({ type }) => type === setTFACodeSuccess.type || type === setTFACodeError.type,
    (state) => {
      state.loadingSubmitTFACode = false;
    },
  );
  // Runs after the case that merges the reply. With two requests under way, the first answer
  // brings the count from 2 to 1 and the flag stays up; the second brings it to 0 and lowers it.
  on.addMatcher(isAnyOf(getUserCollectionsSuccess, getUserCollectionsError), (state) => {
    state.collectionRequests--;
    state.loadingUserCollections = state.collectionRequests > 0;
  });
});
