import { createReducer } from '@reduxjs/toolkit';
import type { ReactNode } from 'react';
import type { ButtonColor } from '../../kit/base/ButtonBase.tsx';
import { clearConfirmationModalState, toggleConfirmModal } from './actions.ts';

export interface WithConfirmation {
  confirmationReducer: {
    isOpenConfirmationModal: boolean;
    title: string;
    description: ReactNode;
    /** Drawn above the description. */
    customDescription?: () => ReactNode;
    /** Called with the typed password, or the empty text when none is asked for. */
    submitModal: ((password: string) => void) | null;
    closeModal: (() => void) | null;
    /** Without it "Remove". */
    submitBtnTitle: string;
    submitBtnIcon: string;
    /** Without it red. */
    submitBtnColor?: ButtonColor;
    withPassword: boolean;
    hideCancelBtn?: boolean;
    classnames: string;
    loading: boolean;
    error: string;
  };
}
const initialState: WithConfirmation['confirmationReducer'] = {
  isOpenConfirmationModal: false,
  title: '',
  description: '',
  submitModal: null,
  closeModal: null,
  submitBtnTitle: '',
  submitBtnIcon: 'trash-can',
  withPassword: false,
  classnames: '',
  loading: false,
  error: '',
};

export const confirmationReducer = createReducer(initialState, (on) => {
  on.addCase(toggleConfirmModal, (state, { payload: { data } }) => {
    // A second question can open before the state of the first one is cleared. It must not inherit any of it.
    const isNewQuestion = data.isOpenConfirmationModal && !state.isOpenConfirmationModal;
    return { ...(isNewQuestion ? initialState : state), loading: false, ...data };
  });
  on.addCase(clearConfirmationModalState, () => initialState);
});

export const selectConfirmation = (state: WithConfirmation) => state.confirmationReducer;
