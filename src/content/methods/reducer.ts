/*
 * Holds the open method, its books and the applied filters. Two flags tell a load of the whole
 * page from one of the books alone, and both end with success or an error.
 */
import { createReducer } from '@reduxjs/toolkit';
import type { AppliedFilters } from '../../ui/search/records.ts';
import type { PublisherMethod } from '../records.ts';
import {
  changeMethodDetailsFilters,
  clearMethodDetails,
  getMethodDetailsError,
  getMethodDetailsRequest,
  getMethodDetailsSuccess,
} from './actions.ts';

/** The publisher's method that its page shows. */
interface MethodState {
  publisher_method: Partial<PublisherMethod>;
  no_index?: boolean;
  appliedFilters: AppliedFilters;
  loading: boolean;
  /** Of the books alone. */
  loadingFilter: boolean;
}
export interface WithMethod {
  methodReducer: MethodState;
}

const initialState: MethodState = {
  publisher_method: { publisher: { name: '' }, books: { results: [] } },
  appliedFilters: {},
  loading: true,
  loadingFilter: true,
};

export const methodReducer = createReducer(initialState, (on) => {
  // With `firstLoad` true, `loading` becomes false and only `loadingFilter` is set, so the header
  // stays. With false, both are set.
  on.addCase(getMethodDetailsRequest, (state, { payload }) => ({
    ...state,
    loading: !payload.firstLoad,
    loadingFilter: true,
  }));
  // The whole method is replaced, books included, while the applied filters stay.
  on.addCase(getMethodDetailsSuccess, (state, { payload: { data } }) => ({
    ...state,
    ...data,
    loading: false,
    loadingFilter: false,
  }));
  on.addCase(getMethodDetailsError, (state) => ({ ...state, loading: false, loadingFilter: false }));
  on.addCase(changeMethodDetailsFilters, (state, { payload: { data } }) => ({ ...state, ...data }));
  on.addCase(clearMethodDetails, () => initialState);
});

export const selectMethod = (state: WithMethod) => state.methodReducer;
