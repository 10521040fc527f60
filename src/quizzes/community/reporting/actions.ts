/*
 * Declares what the report dialog, its reducer and its watchers tell each other: one action opens
 * or closes the dialog, and two groups of request, success and error cover fetching the reasons
 * and sending the report.
 */
import { createAction } from '@reduxjs/toolkit';
import { createDataAction } from '../../../core/createDataAction.ts';
import type { FlaggingReason } from '../../records.ts';

export type ReportType = 'question' | 'answer';

interface ReportDialog {
  open: boolean;
  /**
   * Kind and id are left out on closing; the reducer then keeps the former ones.
   */
  reportType?: ReportType;
  reportItemId?: number;
}
/** Opens the dialog in which a question or answer is reported. */
export const toggleReportModal = createDataAction<ReportDialog>('TOGGLE_REPORT_MODAL');

export const getReportOptionsRequest = createDataAction<{ reportType: ReportType }>('GET_REPORT_OPTIONS_REQUEST');
export const getReportOptionsSuccess = createDataAction<{ reportOptions: FlaggingReason[] }>(
  'GET_REPORT_OPTIONS_SUCCESS',
);
/**
 * Resets the dialog, which closes it.
 */
export const getReportOptionsError = createAction('GET_REPORT_OPTIONS_ERROR');

/** `qna_question_id` with `qna_question_flagging_reason_id`, or the same of an answer. */
export const sendReportRequest = createDataAction<Record<string, number>>('SEND_REPORT_REQUEST');
export const sendReportSuccess = createAction('SEND_REPORT_SUCCESS');
/**
 * Only ends the loading, so the dialog stays open for another attempt.
 */
export const sendReportError = createAction('SEND_REPORT_ERROR');
