import { handleError } from '../../core/failures/errors.ts';
import { statusOf } from '../../core/requests/api.ts';
import { getUserData } from '../../core/user/actions.ts';
import { latest, until } from '../../core/workers.ts';
import {
  closeOnboardingModal,
  getOnboardingModalError,
  getOnboardingModalRequest,
  getOnboardingModalSuccess,
} from './actions.ts';
import type { ExplanationBlock } from './records.ts';

export const onboardingWatchers = [
  // Whoever closes the dialog while it loads does not want it back when the slides arrive.
  until(
    closeOnboardingModal,
    latest(
      getOnboardingModalRequest,
      async ({ data: { identifier, variantIdentifier } }, { apiRequest, put }) => {
        const { data } = await apiRequest<{ explanation_blocks?: ExplanationBlock[] }>(
          `public/explanation_blocks/${identifier}`,
          'GET',
          { variant_identifier: variantIdentifier },
        );
        const { explanation_blocks: blocks = [] } = data;
        put(blocks.length ? getOnboardingModalSuccess(blocks) : getOnboardingModalError());
      },
      (failure, _payload, { put }) => {
        // The user has seen them already, so the record of the user is out of date.
        if (statusOf(failure) === 422) put(getUserData());
        put(handleError(failure, 'notification'));
        put(getOnboardingModalError(failure));
      },
    ),
  ),
];
