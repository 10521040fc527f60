import { createReducer, isAnyOf } from '@reduxjs/toolkit';
import type { FlaggingReason } from '../../records.ts';
import * as actions from './actions.ts';

export interface WithReportDialog {
  reportModalReducer: {
    open: boolean;
    /** What is reported. */
    reportType: actions.ReportType | '';
    reportItemId: number | null;
    /** The reasons to choose from; each kind has its own. */
    reportOptions: FlaggingReason[];
    /** The report is being sent. */
    loading: boolean;
  };
}
const closed: WithReportDialog['reportModalReducer'] = {
  open: false,
  reportType: '',
  reportItemId: null,
  reportOptions: [],
  loading: false,
};

/** The dialog in which a question or answer is reported. */
export const reportModalReducer = createReducer(closed, (on) => {
  // The reasons of before may be those of the other kind.
  on.addCase(actions.toggleReportModal, (state, { payload: { data } }) => ({
    ...(data.open ? closed : state),
    ...data,
  }));
  on.addCase(actions.getReportOptionsSuccess, (state, { payload }) => ({ ...state, ...payload.data }));
  on.addCase(actions.getReportOptionsError, () => closed);
  on.addCase(actions.sendReportRequest, (state) => ({ ...state, loading: true }));
  on.addMatcher(isAnyOf(actions.sendReportSuccess, actions.sendReportError), (state) => ({ ...state, loading: false }));
});

export const selectReportDialog = (state: WithReportDialog) => state.reportModalReducer;
