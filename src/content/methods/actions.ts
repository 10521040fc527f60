/*
 * A request fetches a method together with its books, and ends in success or an error. Changing
 * the filters only stores them: new books need a request of their own.
 */
import { createAction } from '@reduxjs/toolkit';
import { createDataAction } from '../../core/createDataAction.ts';
import type { AppliedFilters } from '../../ui/search/records.ts';
import type { PublisherMethod } from '../records.ts';
import type { FilterQuery } from '../shared/serverFilters.ts';

interface MethodRequest {
  id: number | string;
  query: FilterQuery;
  /** The method is there already: only its books load anew. */
  firstLoad: boolean;
}
export const getMethodDetailsRequest = createAction<MethodRequest>('GET_METHOD_DETAILS_REQUEST');
/**
 * The reducer spreads this data over its state, so its keys must be named like the fields there.
 */
export const getMethodDetailsSuccess = createDataAction<{ publisher_method: PublisherMethod; no_index?: boolean }>(
  'GET_METHOD_DETAILS_SUCCESS',
);
export const getMethodDetailsError = createAction('GET_METHOD_DETAILS_ERROR');

export const changeMethodDetailsFilters = createDataAction<{ appliedFilters: AppliedFilters }>(
  'CHANGE_METHOD_DETAILS_FILTERS',
);
/** The page has closed, or shows another method. */
export const clearMethodDetails = createAction('CLEAR_METHOD_DETAILS');
