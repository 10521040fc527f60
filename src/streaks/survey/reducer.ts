import { createReducer } from '@reduxjs/toolkit';
import { getUserDataSuccess } from '../../core/user/actions.ts';
import {
  clearNpsModalState,
  submitNPSModal,
  submitNpsModalError,
  submitNpsModalSuccess,
  toggleNPSModal,
} from './actions.ts';

export interface WithSurvey {
  npsModalReducer: {
    /** The survey that the server waits for. A new record with every answer to `get_user_data`, which asks again. */
    invitation: { id: number } | null;
    open: boolean;
    submitLoading: boolean;
    scoreSubmitSuccess?: boolean;
    fullSuccess?: boolean;
  };
}
const initialState: WithSurvey['npsModalReducer'] = { invitation: null, open: false, submitLoading: false };

export const npsModalReducer = createReducer(initialState, (on) => {
  on.addCase(getUserDataSuccess, (state, { payload: { userData } }) => {
    state.invitation = userData.nps_feedback_id ? { id: userData.nps_feedback_id } : null;
  });
  on.addCase(toggleNPSModal, (state, { payload }) => {
    // An answer to the survey before may have come after that had closed.
    const isNew = payload.data.open && !state.open;
    return { ...(isNew ? { ...initialState, invitation: state.invitation } : state), ...payload.data };
  });
  on.addCase(submitNPSModal, (state) => {
    state.submitLoading = true;
  });
  on.addCase(submitNpsModalSuccess, (state, { payload }) => ({ ...state, ...payload.data, submitLoading: false }));
  on.addCase(submitNpsModalError, (state) => {
    state.submitLoading = false;
  });
  on.addCase(clearNpsModalState, () => initialState);
});

export const selectSurvey = (state: WithSurvey) => state.npsModalReducer;

/** How far the user has come. The server's word decides. */
export const selectSurveyStage = ({ npsModalReducer: { scoreSubmitSuccess, fullSuccess } }: WithSurvey) =>
  fullSuccess ? 'notification' : scoreSubmitSuccess ? 'comment' : 'score';
