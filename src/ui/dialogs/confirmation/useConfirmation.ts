import { useDispatch } from 'react-redux';
import { toggleConfirmModal } from './actions.ts';
import type { WithConfirmation } from './reducer.ts';

interface Question
  extends Partial<
    Omit<WithConfirmation['confirmationReducer'], 'isOpenConfirmationModal' | 'submitModal' | 'closeModal'>
  > {
  title: string;
  onConfirm: () => void;
  onCancel?: () => void;
}

/** Returns a function that asks "are you sure?". The dialog closes with either answer. */
export function useConfirmation() {
  const dispatch = useDispatch();
  return ({ onConfirm, onCancel, ...texts }: Question) => {
    const closeAnd = (act?: () => void) => () => {
      dispatch(toggleConfirmModal({ isOpenConfirmationModal: false }));
      act?.();
    };
    dispatch(
      toggleConfirmModal({
        isOpenConfirmationModal: true,
        ...texts,
        submitModal: closeAnd(onConfirm),
        closeModal: closeAnd(onCancel),
      }),
    );
  };
}
