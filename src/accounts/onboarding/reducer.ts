/*
 * Holds the state of the explanation dialog from request to clearing. A request starts the loading
 * and usually opens the dialog at once; success brings the slides, and an error closes it. Closing
 * keeps the slides, so only clearing returns to the initial state.
 */
import { createReducer } from '@reduxjs/toolkit';
import {
  clearOnboardingModal,
  closeOnboardingModal,
  getOnboardingModalError,
  getOnboardingModalRequest,
  getOnboardingModalSuccess,
} from './actions.ts';
import type { ExplanationBlock } from './records.ts';

export interface WithOnboardingModal {
  onboardingModalReducer: {
    open: boolean;
    loading: boolean;
    data: ExplanationBlock[];
    parentModalOnClose: (() => void) | null;
  };
}
const initialState: WithOnboardingModal['onboardingModalReducer'] = {
  open: false,
  loading: true,
  data: [],
  parentModalOnClose: null,
};

/** Often there is nothing to explain under these, so they show only once their slides are there. */
const quietIdentifiers = ['b2s_23', 'exercise_completed'];

export const onboardingModalReducer = createReducer(initialState, (on) => {
  on.addCase(getOnboardingModalRequest, (state, { payload: { data, parentModalOnClose = null } }) => ({
    ...state,
    open: !quietIdentifiers.includes(data.identifier),
    loading: true,
    parentModalOnClose,
  }));
  // `payload.data` holds both the slides and `open: true`, so spreading it also opens the dialog
  // for the quiet identifiers, which stayed closed during loading.
  on.addCase(getOnboardingModalSuccess, (state, { payload }) => ({ ...state, ...payload.data, loading: false }));
  on.addCase(getOnboardingModalError, (state) => {
    state.loading = false;
    state.open = false;
  });
  on.addCase(closeOnboardingModal, (state) => {
    state.open = false;
  });
  on.addCase(clearOnboardingModal, () => initialState);
});

export const selectOnboardingModal = (state: WithOnboardingModal) => state.onboardingModalReducer;
