import { createAction } from '@reduxjs/toolkit';
import type { WithConfirmation } from './reducer.ts';

/**
 * Asks "are you sure?". The record that opens the dialog holds its texts and callbacks; the callbacks close it again
 * with `{ isOpenConfirmationModal: false }`.
 */
export const toggleConfirmModal = createAction(
  'TOGGLE_CONFIRMATION_MODAL',
  (data: Partial<WithConfirmation['confirmationReducer']>) => ({ payload: { data } }),
);
export const clearConfirmationModalState = createAction('CLEAR_CONFIRMATION_MODAL_STATE');
