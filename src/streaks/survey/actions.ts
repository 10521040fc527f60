import { createAction } from '@reduxjs/toolkit';

export const toggleNPSModal = createAction('TOGGLE_NPS_MODAL', (data: { open: boolean }) => ({ payload: { data } }));

/** What the server stores at once: the score, the comment, or that the user wants to give none. */
export type SurveyAnswer = { score: number } | { message: string } | { closed: true };
export const submitNPSModal = createAction('SUBMIT_NPS_MODAL', (data: SurveyAnswer, requestId: number) => ({
  payload: { data, requestId },
}));
export const submitNpsModalSuccess = createAction(
  'SUBMIT_NPS_MODAL_SUCCESS',
  (data: { scoreSubmitSuccess: true } | { fullSuccess: true } | { open: false }) => ({ payload: { data } }),
);
export const submitNpsModalError = createAction('SUBMIT_NPS_MODAL_ERROR');
export const clearNpsModalState = createAction('CLEAR_NPS_MODAL_STATE');
