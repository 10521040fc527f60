import { fetchesLatest, shows, until } from '../../core/workers.ts';
import {
  clearMethodDetails,
  getMethodDetailsError,
  getMethodDetailsRequest,
  getMethodDetailsSuccess,
} from './actions.ts';

export const methodWatchers = [
  // A late reply would show other books than the filters say, or another method.
  until(
    clearMethodDetails,
    fetchesLatest(
      getMethodDetailsRequest,
      ({ id, query }) => [`public/publisher_methods/${id}`, 'GET', { ...query }],
      getMethodDetailsSuccess,
      shows('page-blocking', getMethodDetailsError),
    ),
  ),
];
