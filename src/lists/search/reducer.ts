/*
 * Keeps the state of two searches side by side: the one over everything and the one for a single
 * kind. Both follow the same course, in which a text is set, a request raises the flags, and
 * success or an error lowers them. A changed book and `clearResultSection` reach both states,
 * while group changes have an action for each. The second state also holds the filters and tells a
 * first load from one behind visible results.
 */
import { createReducer, isAnyOf } from '@reduxjs/toolkit';
import type { AppliedFilters } from '../../ui/search/records.ts';
import {
  changeSearchDetailsFilters,
  cleanSearchState,
  clearResultSection,
  searchDetailsError,
  searchDetailsSuccess,
  searchError,
  searchRequest,
  searchRequestDetails,
  searchSuccess,
  setAppliedFilters,
  setNoResults,
  setSearchResultsValue,
  setSearchValue,
  updateBookResults,
  updateGroupResults,
  updateSearchDetailsGroupResults,
} from './actions.ts';
import type { SearchResultSection } from './records.ts';
import { applyGroupResultChange, markBookAddedInSections } from './sections.ts';

interface SearchState {
  loading: boolean;
  result_sections: SearchResultSection[];
  search_terms: string;
  /** A search has ended. Without sections it has found nothing. */
  noResults: boolean;
  allSearchData: SearchResultSection[];
}
interface SearchDetailsState extends SearchState {
  /** Those of the next request, `country_code` among them. */
  appliedFilters: AppliedFilters;
  /** The user has chosen them; until then the server adds its own. */
  isChangeFilters?: boolean;
  /** Also while the results stay on the screen, which then have no further pages. */
  isSearching: boolean;
}
/**
 * The selectors below rely on these two names, so the reducers must be mounted under them.
 */
export interface WithSearch {
  searchReducer: SearchState;
  searchDetailsReducer: SearchDetailsState;
}

const initialState: SearchState = {
  loading: false,
  result_sections: [],
  search_terms: '',
  noResults: false,
  allSearchData: [],
};
/**
 * Holds only what clearing resets. `allSearchData`, `noResults` and, in the details, the filters
 * keep their values.
 */
const empty = { search_terms: '', result_sections: [], loading: false };

/**
 * Shared by both reducers, so a book added in one search is marked in the results of the other
 * too.
 */
const markBook = <State extends SearchState>(state: State, { payload }: ReturnType<typeof updateBookResults>) => ({
  ...state,
  result_sections: markBookAddedInSections(state.result_sections, payload.bookId, payload.isAdded),
});

/** The search over everything. */
export const searchReducer = createReducer(initialState, (on) => {
  // The former sections stay in the state until an answer replaces them.
  on.addCase(searchRequest, (state) => ({ ...state, loading: true }));
  on.addCase(searchSuccess, (state, { payload }) => ({ ...state, ...payload.data, loading: false }));
  on.addCase(searchError, (state) => ({ ...state, loading: false }));
  on.addCase(setSearchValue, (state, { payload }) => ({ ...state, ...payload.data }));
  on.addCase(setNoResults, (state) => ({ ...state, noResults: false }));
  on.addCase(updateGroupResults, (state, { payload: { groupId, status } }) => ({
    ...state,
    result_sections: applyGroupResultChange(state.result_sections, status, groupId),
  }));
  on.addCase(updateBookResults, markBook);
  // Matchers have to follow all `addCase` calls; Redux Toolkit throws otherwise.
  on.addMatcher(isAnyOf(clearResultSection, cleanSearchState), (state) => ({ ...state, ...empty }));
});

const initialDetails: SearchDetailsState = {
  ...initialState,
  appliedFilters: {},
  isChangeFilters: false,
  isSearching: false,
};

/** The search for one kind of result. */
export const searchDetailsReducer = createReducer(initialDetails, (on) => {
  // `loading` brings up the skeleton, `isSearching` marks any request under way. A next page with
  // `noNeedLoader` gives false and true, so the list stays visible.
  on.addCase(searchRequestDetails, (state, { payload: { data } }) => ({
    ...state,
    loading: !data.noNeedLoader,
    isSearching: true,
  }));
  // Nothing is appended here: the sections in the payload replace the old ones whole, so for a
  // further page they must include the earlier results.
  on.addCase(searchDetailsSuccess, (state, { payload }) => ({
    ...state,
    ...payload.data,
    loading: false,
    isSearching: false,
  }));
  // Text, filters and sections survive an error, so what was found before remains on the screen.
  on.addCase(searchDetailsError, (state) => ({ ...state, loading: false, isSearching: false }));
  // The applied filters are kept and go with the next text that is searched for.
  on.addCase(clearResultSection, (state) => ({ ...state, ...empty, isSearching: false }));
  on.addCase(updateBookResults, markBook);
  on.addCase(updateSearchDetailsGroupResults, (state, { payload: { groupId, status } }) => ({
    ...state,
    result_sections: applyGroupResultChange(state.result_sections, status, groupId),
  }));
  // Each of these actions carries a part of the state under its own field names, which is merged
  // as it is. Fields that are not sent stay unchanged.
  on.addMatcher(
    isAnyOf(setSearchResultsValue, setAppliedFilters, changeSearchDetailsFilters),
    (state, { payload }) => ({ ...state, ...payload.data }),
  );
});

export const selectSearch = (state: WithSearch) => state.searchReducer;
export const selectSearchDetails = (state: WithSearch) => state.searchDetailsReducer;
