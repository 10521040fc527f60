import { useDispatch } from 'react-redux';
import { toggleConfirmModal } from './actions.ts';
import type { WithConfirmation } from './reducer.ts';

interface Question
  extends Partial<
    Omit<WithConfirmation['confirmationReducer'], 'isOpenConfirmationModal' | 'submitModal' | 'closeModal'>
  > {
  title: string;
  /** Given the typed password, or the empty text when none is asked for. */
  onConfirm: (password: string) => void;
  onCancel?: () => void;
}

/** Returns a function that asks "are you sure?". The dialog closes with either answer. */
export function useConfirmation() {
  const dispatch = useDispatch();
  return ({ onConfirm, onCancel, ...texts }: Question) => {
    const close = () => dispatch(toggleConfirmModal({ isOpenConfirmationModal: false }));
    dispatch(
      toggleConfirmModal({
        isOpenConfirmationModal: true,
        ...texts,
        submitModal: (password) => {
          close();
          onConfirm(password);
        },
        closeModal: () => {
          close();
          onCancel?.();
        },
      }),
    );
  };
}
