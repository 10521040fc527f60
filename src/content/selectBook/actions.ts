import { createAction } from '@reduxjs/toolkit';
import type { ChosenEducation, EducationLevel, EducationType, SchoolClass } from '../../accounts/records.ts';
import type { UserDetails } from '../../accounts/settings/records.ts';
import { createDataAction } from '../../core/createDataAction.ts';
import type { AppliedFilters } from '../../ui/search/records.ts';
import type { Book, FilteredResults, Subject } from '../records.ts';
import type { FilterQuery } from '../shared/serverFilters.ts';

type Id = number | string;

/** From where the user goes to choose books; Back on that page leads there. */
export const setLocation = createAction('SET_LOCATION', (location: string) => ({ payload: { location } }));
/** The page has closed, or shows another subject. */
export const cleanSelectBookState = createAction('CLEAN_SELECT_BOOK_STATE');

export interface SubjectBooks {
  subject: Subject;
  /** Those of the user. */
  books: Book[];
}
export const getSubjectDetailsOfUser = createAction('GET_SUBJECT_DETAILS_OF_USER', (subjectId: Id) => ({
  payload: { subjectId },
}));
export const getSubjectDetailsOfUserSuccess = createDataAction<SubjectBooks>('GET_SUBJECT_DETAILS_OF_USER_SUCCESS');
export const getSubjectDetailsOfUserError = createAction('GET_SUBJECT_DETAILS_OF_USER_ERROR');

/** Searches the publishers' books of a subject; with an offset it loads more of the same search. */
export const getSelectBook = createAction<{
  subjectId: Id;
  queries?: FilterQuery;
  offset?: number;
}>('GET_SELECT_BOOK');
export const getSelectBookSuccess = createAction(
  'GET_SELECT_BOOK_SUCCESS',
  (selectBookData: FilteredResults<Book>) => ({ payload: { selectBookData } }),
);
export const getSelectBookError = createAction('GET_SELECT_BOOK_ERROR');
export const changeSelectBookFilters = createDataAction<{ appliedFilters: AppliedFilters }>(
  'CHANGE_SELECT_BOOK_FILTERS',
);

/** Saves the books that the user has chosen in place of the former ones of the subject. */
export const addSelection = createDataAction<{
  selectionIds: number[];
  subjectId: Id;
  /** As the address of its page has it. */
  subjectName: string;
  singleBook: Book | false;
}>('ADD_SELECTION');
export const addSelectionError = createAction('ADD_SELECTION_ERROR');

export const toggleSelectBookModal = createAction('TOGGLE_SELECT_BOOK_MODAL', (isSelectBookModalOpen: boolean) => ({
  payload: { isSelectBookModalOpen },
}));

/** For whom a missing book is, and what can be chosen after that. */
export const setSelectBookModalInfo = createAction(
  'SET_SBM_INFO',
  (selectBookModalInfo: ChosenEducation, options: { levels?: EducationLevel[]; grades?: SchoolClass[] }) => ({
    payload: { selectBookModalInfo, options },
  }),
);
export const getSelectBookEducationTypes = createAction('SBM_GET_EDUCATION_TYPES', (countryId: Id) => ({
  payload: { countryId },
}));
export const getSelectBookEducationTypesSuccess = createAction(
  'SBM_GET_EDUCATION_TYPES_SUCCESS',
  (educationTypes: { education_types: EducationType[] }) => ({ payload: { educationTypes } }),
);
export const getSelectBookEducationTypesError = createAction('SBM_GET_EDUCATION_TYPES_ERROR');
export const getSelectBookUserDetails = createAction('SBM_GET_USER_DETAILS');
export const getSelectBookUserDetailsSuccess = createAction(
  'SBM_GET_USER_DETAILS_SUCCESS',
  (userData: UserDetails) => ({
    payload: { userData },
  }),
);
export const getSelectBookUserDetailsError = createAction('SBM_GET_USER_DETAILS_ERROR');

export const SELECT_BOOK_MODAL_FORM = 'SelectBookModalForm';
/** Asks for a book that is missing. */
export interface BookRequest {
  book_request: {
    name: string;
    school_track_id?: number;
    grade_id?: number;
    education_type_id?: number;
    edition_number?: number;
  };
}
export const setCandidateBook = createDataAction<BookRequest>('SET_CANDIDATE_BOOK');
export const setCandidateBookSuccess = createAction('SET_CANDIDATE_BOOK_SUCCESS');
export const setCandidateBookError = createAction('SET_CANDIDATE_BOOK_ERROR');
