import { createAction } from '@reduxjs/toolkit';
import type { ExplanationBlock } from './records.ts';

interface WantedExplanation {
  /** Such as one of `ONBOARDING_MODAL_TYPES`. */
  identifier: string;
  variantIdentifier?: string;
}

/** Shows the slides that the server has under an identifier. `parentModalOnClose` runs when a button led elsewhere. */
export const getOnboardingModalRequest = createAction(
  'GET_ONBOARDING_MODAL_REQUEST',
  (data: WantedExplanation, parentModalOnClose?: () => void) => ({ payload: { data, parentModalOnClose } }),
);
export const getOnboardingModalSuccess = createAction('GET_ONBOARDING_MODAL_SUCCESS', (data: ExplanationBlock[]) => ({
  payload: { data: { data, open: true } },
}));
export const getOnboardingModalError = createAction('GET_ONBOARDING_MODAL_ERROR', (error?: unknown) => ({
  payload: { error },
}));
export const closeOnboardingModal = createAction('CLOSE_ONBOARDING_MODAL');
export const clearOnboardingModal = createAction('CLEAR_ONBOARDING_MODAL');
