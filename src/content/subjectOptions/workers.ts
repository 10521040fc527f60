/*
 * Ties `getSubjects` to its GET request. `params` are spread last, so a `source` among them would
 * win.
 */
import { fetchesLatest, shows } from '../../core/workers.ts';
import { getSubjects, getSubjectsError, getSubjectsSuccess } from './actions.ts';

export const subjectOptionsWatchers = [
  fetchesLatest(
    getSubjects,
    ({ source, params }) => ['subjects', 'GET', { source, ...params }],
    getSubjectsSuccess,
    shows('notification', getSubjectsError),
  ),
];
