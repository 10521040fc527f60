/*
 * Requests the streak on `getStreaksInfo` and passes the answer or the failure on to the reducer.
 */
import { fetches, shows } from '../../core/workers.ts';
import { getStreaksInfo, getStreaksInfoError, getStreaksInfoSuccess } from '../actions.ts';

export const streaksBarWatchers = [
  fetches(
    getStreaksInfo,
    () => ['get_user_data/streak'],
    getStreaksInfoSuccess,
    shows('notification', getStreaksInfoError),
  ),
];
