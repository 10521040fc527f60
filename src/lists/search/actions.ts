import { createAction } from '@reduxjs/toolkit';

interface SearchText {
  search_terms: string;
  noResults: boolean;
}
interface SearchOptions {
  apply_default_filters: boolean;
  /** One kind of result, or all. */
  type?: string | null;
  limit?: number;
  offset?: number;
  country_code?: string;
  /** More results for a list that is on the screen already. */
  noNeedLoader?: boolean;
}

/** The search over everything; the text is set first. */
export const setSearchValue = createAction('SET_SEARCH_VALUE', (data: SearchText) => ({ payload: { data } }));
export const searchRequest = createAction('SEARCH_REQUEST', (data: SearchOptions) => ({ payload: { data } }));
export const setNoResults = createAction('SET_NO_RESULTS');
export const cleanSearchState = createAction('CLEAN_SEARCH_STATE');

/** The search for one kind of result. */
export const setSearchResultsValue = createAction('SET_SEARCH_DETAILS_VALUE', (data: SearchText) => ({
  payload: { data },
}));
export const searchRequestDetails = createAction('SEARCH_DETAILS_REQUEST', (data: SearchOptions) => ({
  payload: { data },
}));

/** Takes text and results out of both searches. */
export const clearResultSection = createAction('CLEAR_RESULT_SECTIONS');
