import { latest, shows } from '../../core/workers.ts';
import { selectAccountId } from '../signUp/selectors.ts';
import { getUserDetails, getUserDetailsError, getUserDetailsSuccess } from './actions.ts';
import type { UserDetails } from './records.ts';

export const settingsWatchers = [
  latest(
    getUserDetails,
    async (_none, { apiRequest, put, select }) => {
      const { data } = await apiRequest<{ user: UserDetails }>(`users/${select(selectAccountId)}`);
      put(getUserDetailsSuccess(data.user));
    },
    shows('page-blocking', getUserDetailsError),
  ),
];
