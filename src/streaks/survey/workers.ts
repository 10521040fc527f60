/*
 * Sends each survey answer to the server and translates its kind into what comes next: a score
 * leads to the comment, a comment to the thanks, a refusal to a closed panel.
 */
import { every, shows } from '../../core/workers.ts';
import { submitNPSModal, submitNpsModalError, submitNpsModalSuccess } from './actions.ts';

export const surveyWatchers = [
  every(
    submitNPSModal,
    async ({ data, requestId }, { apiRequest, put }) => {
      // Awaited first, so a request that fails never reports success.
      await apiRequest(`nps_feedbacks/${requestId}`, 'PUT', data);
      if ('score' in data) put(submitNpsModalSuccess({ scoreSubmitSuccess: true }));
      else if ('message' in data) put(submitNpsModalSuccess({ fullSuccess: true }));
      else put(submitNpsModalSuccess({ open: false }));
    },
    shows('notification', submitNpsModalError),
  ),
];
