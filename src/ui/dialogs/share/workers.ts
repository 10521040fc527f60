/*
 * Answers `getShareLink` by requesting the sharing options from an address that depends on the
 * item's kind. The result goes to `getShareLinkSuccess`, a failure to `getShareLinkError`, and
 * both end the dialog's spinner.
 */
import { fetchesLatest, shows, until } from '../../../core/workers.ts';
import { clearShareModalState, getShareLink, getShareLinkError, getShareLinkSuccess } from './actions.ts';

export const shareWatchers = [
  until(
    clearShareModalState,
    fetchesLatest(
      getShareLink,
      ({ data: { id, type, subType } }) => {
        switch (type) {
          case 'video':
            return [`summaries/${id}/video_sharing_options`];
          case 'song':
            return [`public/rell_ix/${id}/song_sharing_options`];
          case 'results':
            // The subtype is the first part of the path: `exercises` with id 5 gives
            // `exercises/5/results_sharing_options`.
            return [`${subType}/${id}/results_sharing_options`];
        }
      },
      getShareLinkSuccess,
      shows('notification', getShareLinkError),
    ),
  ),
];
