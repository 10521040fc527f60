import { createReducer } from '@reduxjs/toolkit';
import {
  clearShareModalState,
  getShareLink,
  getShareLinkError,
  getShareLinkSuccess,
  type SharedItem,
  toggleShareModal,
} from './actions.ts';
import type { ShareLink } from './records.ts';

export interface WithShareModal {
  shareModalReducer: {
    open: boolean;
    loading: boolean;
    linkData: Partial<ShareLink>;
  } & (SharedItem | { type: null; sharedObject: object });
}
type State = WithShareModal['shareModalReducer'];
const initialState = { open: false, loading: false, sharedObject: {}, type: null, linkData: {} } as State;

export const shareModalReducer = createReducer(initialState, (on) => {
  // The dialog requests its link when it opens. Until then it shows a spinner, not an empty field.
  on.addCase(
    toggleShareModal,
    (state, { payload: { data } }) => ({ ...state, ...data, loading: data.open || state.loading }) as State,
  );
  // A dialog that opens while the last one fades out must not show the link of that one.
  on.addCase(getShareLink, (state) => ({ ...state, loading: true, linkData: {} }));
  on.addCase(getShareLinkSuccess, (state, { payload }) => ({ ...state, loading: false, linkData: payload.data }));
  on.addCase(getShareLinkError, (state) => ({ ...state, loading: false }));
  on.addCase(clearShareModalState, () => initialState);
});

export const selectShareModal = (state: WithShareModal) => state.shareModalReducer;
