/*
 * Makes the two server calls behind the report dialog. One fetches the reasons for a kind and
 * stores them, or an empty list if the reply lacks the expected key; the other posts the report,
 * then closes the dialog and tells the user.
 */
import { createNotification } from '../../../core/failures/toasts.ts';
import { t } from '../../../core/translation/translation.ts';
import { every, fetchesLatest, shows } from '../../../core/workers.ts';
import type { FlaggingReason } from '../../records.ts';
import {
  getReportOptionsError,
  getReportOptionsRequest,
  getReportOptionsSuccess,
  sendReportError,
  sendReportRequest,
  sendReportSuccess,
  toggleReportModal,
} from './actions.ts';
import { selectReportDialog } from './reducer.ts';

export const reportWatchers = [
  fetchesLatest(
    getReportOptionsRequest,
    ({ data: { reportType } }) => [`qna/${reportType}_flagging_reasons`],
    (reply: Record<string, FlaggingReason[]>, { data: { reportType } }) =>
      getReportOptionsSuccess({ reportOptions: reply[`qna_${reportType}_flagging_reasons`] ?? [] }),
    shows('notification', getReportOptionsError),
  ),

  every(
    sendReportRequest,
    async ({ data }, { apiRequest, put, select }) => {
      // Read before the request, because the store can change while it runs. The kind also forms
      // the address: an answer goes to `qna/flagged_answers`.
      const reported = select(selectReportDialog);
      await apiRequest(`qna/flagged_${reported.reportType}s`, 'POST', data);
      put(sendReportSuccess());
      // Meanwhile the dialog may have been closed, and opened for something else.
      const { reportType, reportItemId } = select(selectReportDialog);
      if (reportType === reported.reportType && reportItemId === reported.reportItemId)
        put(toggleReportModal({ open: false }));
      // Said even when the dialog now shows something else, since the report did arrive.
      put(createNotification({ title: t('modals.report_modal.report_notification') }));
    },
    shows('notification', sendReportError),
  ),
];
