import { createAction } from '@reduxjs/toolkit';
import { createDataAction } from '../../core/createDataAction.ts';
import type { AppliedFilters } from '../../ui/search/records.ts';
import type { SearchResultSection } from './records.ts';
import type { GroupResultChange } from './sections.ts';

interface SearchText {
  search_terms: string;
  noResults: boolean;
}
interface SearchOptions {
  apply_default_filters?: boolean;
  /** One kind of result, or all. */
  type?: string | null;
  limit?: number;
  offset?: number;
  country_code?: string;
  /** More results for a list that is on the screen already. */
  noNeedLoader?: boolean;
}
interface SearchResult {
  result_sections: SearchResultSection[];
  noResults: boolean;
  /** As the servers sent them, for what is counted. */
  allSearchData: SearchResultSection[];
}

/** The search over everything; the text is set first. */
export const setSearchValue = createDataAction<SearchText>('SET_SEARCH_VALUE');
export const searchRequest = createDataAction<SearchOptions>('SEARCH_REQUEST');
export const searchSuccess = createDataAction<SearchResult>('SEARCH_SUCCESS');
export const searchError = createAction('SEARCH_ERROR');
export const setNoResults = createAction('SET_NO_RESULTS');
export const cleanSearchState = createAction('CLEAN_SEARCH_STATE');
export const updateGroupResults = createAction(
  'UPDATE_GROUP_RESULTS',
  (groupId: number, status: GroupResultChange) => ({ payload: { groupId, status } }),
);

/** The search for one kind of result. */
export const setSearchResultsValue = createDataAction<SearchText>('SET_SEARCH_DETAILS_VALUE');
export const searchRequestDetails = createDataAction<SearchOptions>('SEARCH_DETAILS_REQUEST');
export const searchDetailsSuccess = createDataAction<SearchResult>('SEARCH_DETAILS_SUCCESS');
export const searchDetailsError = createAction('SEARCH_DETAILS_ERROR');
export const setAppliedFilters = createDataAction<{ appliedFilters: AppliedFilters }>('SET_APPLIED_FILTERS');
/** Whether the user has chosen the filters. Questions of the community have an action of the same type. */
export const changeSearchDetailsFilters = createDataAction<{ isChangeFilters?: boolean }>('CHANGE_FILTERS');
export const updateSearchDetailsGroupResults = createAction(
  'UPDATA_SEARCH_GROUP_RESULTS',
  (groupId: number, status: GroupResultChange) => ({ payload: { groupId, status } }),
);

/** The user has added a book that either search shows to their own, or has taken it out. */
export const updateBookResults = createAction('UPDATE_BOOK_RESULTS', (bookId: number, isAdded: boolean) => ({
  payload: { bookId, isAdded },
}));
/** Takes text and results out of both searches. */
export const clearResultSection = createAction('CLEAR_RESULT_SECTIONS');
