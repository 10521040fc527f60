import { fetchesLatest, shows } from '../../core/workers.ts';
import { getPublicProfileInfo, getPublicProfileInfoError, getPublicProfileInfoSuccess } from './actions.ts';
import type { PublicProfile } from './records.ts';

export const profileWatchers = [
  fetchesLatest(
    getPublicProfileInfo,
    ({ username }) => [`public/users/${username}`],
    ({ user }: { user: PublicProfile }) => getPublicProfileInfoSuccess(user),
    shows('page-blocking', getPublicProfileInfoError),
  ),
];
