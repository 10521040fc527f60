import { createReducer, isAnyOf } from '@reduxjs/toolkit';
import type { ChosenEducation, EducationLevel, EducationType, SchoolClass } from '../../accounts/records.ts';
import type { UserDetails } from '../../accounts/settings/records.ts';
import { DEFAULT_COUNTRY_ID } from '../../accounts/shared/ownEducation.ts';
import type { AppliedFilters } from '../../ui/search/records.ts';
import type { Book, FilteredResults } from '../records.ts';
import {
  addSelection,
  addSelectionError,
  changeSelectBookFilters,
  cleanSelectBookState,
  getSelectBook,
  getSelectBookEducationTypes,
  getSelectBookEducationTypesError,
  getSelectBookEducationTypesSuccess,
  getSelectBookError,
  getSelectBookSuccess,
  getSelectBookUserDetailsError,
  getSelectBookUserDetailsSuccess,
  getSubjectDetailsOfUser,
  getSubjectDetailsOfUserError,
  getSubjectDetailsOfUserSuccess,
  type SubjectBooks,
  setCandidateBook,
  setCandidateBookError,
  setCandidateBookSuccess,
  setLocation,
  setSelectBookModalInfo,
  toggleSelectBookModal,
} from './actions.ts';

/** The page on which the user chooses the books of a subject, and its dialog for a missing one. */
interface SelectBookState {
  /** The first page of a search; true from the start. */
  loading: boolean;
  loadingMore: boolean;
  selectBookData: Partial<FilteredResults<Book>>;
  appliedFilters: AppliedFilters;
  loadingSubjectDetails: boolean;
  /** Empty until it has arrived. */
  subjectDetails: Partial<SubjectBooks>;
  submitLoading: boolean;
  selectBookModal: { open: boolean };
  selectBookModalInfo: ChosenEducation;
  educationTypes: EducationType[];
  levels: EducationLevel[];
  grades: SchoolClass[];
  educationTypesLoading: boolean;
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
  on.addCase(setLocation, (state, { payload }) => {
    state.previousLocation = payload.location;
  });
  // It was set before the page opened.
  on.addCase(cleanSelectBookState, ({ previousLocation }) => ({ ...SELECT_BOOK_INITIAL_STATE, previousLocation }));

  on.addCase(getSubjectDetailsOfUser, (state) => {
    state.loadingSubjectDetails = true;
  });
  on.addCase(getSubjectDetailsOfUserSuccess, (state, { payload }) => {
    state.loadingSubjectDetails = false;
    state.subjectDetails = payload.data;
  });
  on.addCase(getSubjectDetailsOfUserError, (state) => {
    state.loadingSubjectDetails = false;
  });

  on.addCase(getSelectBook, (state, { payload }) => {
    state.loading = !payload.offset;
    state.loadingMore = !state.loading;
  });
  on.addCase(getSelectBookSuccess, (state, { payload }) => {
    state.loading = false;
    state.loadingMore = false;
    state.selectBookData = payload.selectBookData;
  });
  on.addCase(getSelectBookError, (state) => {
    state.loading = false;
    state.loadingMore = false;
  });
  on.addCase(changeSelectBookFilters, (state, { payload }) => ({ ...state, ...payload.data }));

  on.addCase(addSelection, (state) => {
    state.submitLoading = true;
  });
  on.addCase(addSelectionError, (state) => {
    state.submitLoading = false;
  });

  on.addCase(toggleSelectBookModal, (state, { payload }) => {
    state.selectBookModal.open = payload.isSelectBookModalOpen;
  });
  on.addCase(setSelectBookModalInfo, (state, { payload: { selectBookModalInfo, options } }) => ({
    ...state,
    ...options,
    selectBookModalInfo,
  }));
  on.addCase(getSelectBookEducationTypes, (state) => {
    state.educationTypesLoading = true;
  });
  on.addCase(getSelectBookEducationTypesSuccess, (state, { payload }) => {
    const { educationType, level } = state.selectBookModalInfo;
    const types = payload.educationTypes.education_types;
    state.educationTypesLoading = false;
    state.educationTypes = types;
    state.levels = types.find(({ id }) => id === educationType?.id)?.options ?? [];
    state.grades =
      state.levels.find(({ school_track_id }) => school_track_id === level?.school_track_id)?.options ?? [];
  });
  on.addCase(getSelectBookEducationTypesError, (state) => {
    state.educationTypesLoading = false;
  });
  on.addCase(getSelectBookUserDetailsError, (state) => {
    state.educationTypesLoading = false;
  });
  on.addCase(getSelectBookUserDetailsSuccess, (state, { payload }) => {
    state.userData = { ...payload.userData, country_id: payload.userData.country_id ?? DEFAULT_COUNTRY_ID };
  });
  on.addCase(setCandidateBook, (state) => {
    state.setBookLoading = true;
  });
  on.addMatcher(isAnyOf(setCandidateBookSuccess, setCandidateBookError), (state) => {
    state.setBookLoading = false;
  });
});

export const selectSelectBook = (state: WithSelectBook) => state.selectBookReducer;
