/*
 * Loads a method with the filters of the request, then puts it into the store.
 */
import { latest, shows, until } from '../../core/workers.ts';
import type { PublisherMethod } from '../records.ts';
import { readServerFilters } from '../shared/serverFilters.ts';
import {
  changeMethodDetailsFilters,
  clearMethodDetails,
  getMethodDetailsError,
  getMethodDetailsRequest,
  getMethodDetailsSuccess,
} from './actions.ts';

export const methodWatchers = [
  // A late reply would show other books than the filters say, or another method.
  until(
    clearMethodDetails,
    latest(
      getMethodDetailsRequest,
      async ({ id, query }, { apiRequest, put }) => {
        const { data } = await apiRequest<{ publisher_method: PublisherMethod; no_index?: boolean }>(
          `public/publisher_methods/${id}`,
          'GET',
          { ...query },
        );
        put(getMethodDetailsSuccess(data));
        // The filters are read from the query and the books that came with the reply, so this has
        // to wait for it. When nothing is found, the applied filters stay as they are.
        const chosen = readServerFilters(query, data.publisher_method.books);
        if (chosen) put(changeMethodDetailsFilters({ appliedFilters: chosen }));
      },
      shows('page-blocking', getMethodDetailsError),
    ),
  ),
];
