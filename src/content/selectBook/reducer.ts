/*
 * Keeps the state of the book selection page: the search, the subject with the user's own books,
 * the progress of saving, and the form data of the dialog for a missing book. Requests raise a
 * loading flag as their action comes in, and the workers answer with a success or error action
 * that ends it. Cleaning puts everything back to the initial state except the previous location.
 * The lists of levels and grades are derived from the chosen education, so they change together
 * with it or with newly loaded types.
 */
import { createReducer, isAnyOf } from '@reduxjs/toolkit';
import type { ChosenEducation, EducationLevel, EducationType, SchoolClass } from '../../accounts/records.ts';
import type { UserDetails } from '../../accounts/settings/records.ts';
import { DEFAULT_COUNTRY_ID } from '../../accounts/shared/ownEducation.ts';
import type { AppliedFilters } from '../../ui/search/records.ts';
import type { Book, FilteredResults } from '../records.ts';
import * as actions from './actions.ts';

/** The page on which the user chooses the books of a subject, and its dialog for a missing one. */
interface SelectBookState {
  /** The first page of a search; true from the start. */
  loading: boolean;
  loadingMore: boolean;
  /**
   * Empty until the first search has succeeded, hence partial.
   */
  selectBookData: Partial<FilteredResults<Book>>;
  appliedFilters: AppliedFilters;
  loadingSubjectDetails: boolean;
  /** Empty until it has arrived. */
  subjectDetails: Partial<actions.SubjectBooks>;
  /**
   * The save worker reads this after its request to see whether the page is still waiting for it.
   */
  submitLoading: boolean;
  selectBookModal: { open: boolean };
  selectBookModalInfo: ChosenEducation;
  /**
   * The root of the choices: each type carries its levels as `options`, and each level its grades.
   */
  educationTypes: EducationType[];
  levels: EducationLevel[];
  grades: SchoolClass[];
  educationTypesLoading: boolean;
  /**
   * `country_id` is filled in on arrival; until then it is undefined, and no education types are
   * requested.
   */
  userData: UserDetails;
  setBookLoading: boolean;
  previousLocation: string | null;
}
export interface WithSelectBook {
  selectBookReducer: SelectBookState;
}

const SELECT_BOOK_INITIAL_STATE: SelectBookState = {
  loading: true,
  loadingMore: false,
  selectBookData: {},
  appliedFilters: {},
  loadingSubjectDetails: false,
  subjectDetails: {},
  submitLoading: false,
  selectBookModal: { open: false },
  selectBookModalInfo: { educationType: null, level: null, grade: null },
  educationTypes: [],
  levels: [],
  grades: [],
  educationTypesLoading: true,
  userData: {},
  setBookLoading: false,
  previousLocation: null,
};

export const selectBookReducer = createReducer(SELECT_BOOK_INITIAL_STATE, (on) => {
  on.addCase(actions.setLocation, (state, { payload }) => {
    state.previousLocation = payload.location;
  });
  // It was set before the page opened.
  on.addCase(actions.cleanSelectBookState, ({ previousLocation }) => ({
    ...SELECT_BOOK_INITIAL_STATE,
    previousLocation,
  }));

  on.addCase(actions.getSubjectDetailsOfUser, (state) => {
    state.loadingSubjectDetails = true;
  });
  on.addCase(actions.getSubjectDetailsOfUserSuccess, (state, { payload }) => {
    state.loadingSubjectDetails = false;
    state.subjectDetails = payload.data;
  });
  on.addCase(actions.getSubjectDetailsOfUserError, (state) => {
    state.loadingSubjectDetails = false;
  });

  // Exactly one of the two flags is raised. No offset, or 0, counts as a new search; an offset of
  // 24 gives `loading` false and `loadingMore` true.
  on.addCase(actions.getSelectBook, (state, { payload }) => {
    state.loading = !payload.offset;
    state.loadingMore = !state.loading;
  });
  // Replaces the results as a whole. When more were loaded, the worker has already put the former
  // ones in front.
  on.addCase(actions.getSelectBookSuccess, (state, { payload }) => {
    state.loading = false;
    state.loadingMore = false;
    state.selectBookData = payload.selectBookData;
  });
  // `selectBookData` is left alone, so a failed attempt to load more keeps the books that are
  // shown.
  on.addCase(actions.getSelectBookError, (state) => {
    state.loading = false;
    state.loadingMore = false;
  });
  on.addCase(actions.changeSelectBookFilters, (state, { payload }) => ({ ...state, ...payload.data }));

  // A successful save does not lower the flag; an error or `cleanSelectBookState` does. The worker
  // relies on this when it decides whether to navigate.
  on.addCase(actions.addSelection, (state) => {
    state.submitLoading = true;
  });
  on.addCase(actions.addSelectionError, (state) => {
    state.submitLoading = false;
  });

  on.addCase(actions.toggleSelectBookModal, (state, { payload }) => {
    state.selectBookModal.open = payload.isSelectBookModalOpen;
  });
  // A list that is missing from `options` keeps its present value, because only the keys passed in
  // are spread over the state.
  on.addCase(actions.setSelectBookModalInfo, (state, { payload: { selectBookModalInfo, options } }) => ({
    ...state,
    ...options,
    selectBookModalInfo,
  }));
  on.addCase(actions.getSelectBookEducationTypes, (state) => {
    state.educationTypesLoading = true;
  });
  // New types make the old lists stale, so both are looked up again for the present choice.
  // `levels` has to be set before `grades`, which searches in it. With type 2 chosen, `levels`
  // becomes the options of type 2; with nothing chosen, or an id that is gone, the lists are
  // empty.
  on.addCase(actions.getSelectBookEducationTypesSuccess, (state, { payload }) => {
    const { educationType, level } = state.selectBookModalInfo;
    const types = payload.educationTypes.education_types;
    state.educationTypesLoading = false;
    state.educationTypes = types;
    state.levels = types.find(({ id }) => id === educationType?.id)?.options ?? [];
    state.grades =
      state.levels.find(({ school_track_id }) => school_track_id === level?.school_track_id)?.options ?? [];
  });
  on.addCase(actions.getSelectBookEducationTypesError, (state) => {
    state.educationTypesLoading = false;
  });
  // The types are requested only once a country is known. If the user details fail, that request
  // may never start, so the loading of types has to end here too.
  on.addCase(actions.getSelectBookUserDetailsError, (state) => {
    state.educationTypesLoading = false;
  });
  // Without the default, a user with no country would never trigger the request for education
  // types.
  on.addCase(actions.getSelectBookUserDetailsSuccess, (state, { payload }) => {
    state.userData = { ...payload.userData, country_id: payload.userData.country_id ?? DEFAULT_COUNTRY_ID };
  });
  on.addCase(actions.setCandidateBook, (state) => {
    state.setBookLoading = true;
  });
  // The builder demands that matchers come after all `addCase` calls.
  on.addMatcher(isAnyOf(actions.setCandidateBookSuccess, actions.setCandidateBookError), (state) => {
    state.setBookLoading = false;
  });
});

export const selectSelectBook = (state: WithSelectBook) => state.selectBookReducer;
