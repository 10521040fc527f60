/*
 * Asks the user to confirm declining an invitation or withdrawing a request, and dispatches the
 * matching action. The group and the kind come in as a prop, while the open flag and the progress
 * come from the store. Success lowers both flags there; an error ends only the progress, so the
 * user can try again or cancel.
 */
import { useDispatch, useSelector } from 'react-redux';
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { Modal } from '../../ui/kit/overlays/modal/Modal.tsx';
import { declineInvitation, handleConfirmationModal, retractInvitation } from './actions.ts';
import { selectGroupOverview } from './reducer.ts';

/** An invitation that the user declines, or a request to join that the user withdraws. */
export interface PendingAnswer {
  kind: 'decline' | 'retract';
  groupId: number;
}

/** Stays open until the server has agreed. */
export function OverviewConfirmationModal({ answer }: { answer?: PendingAnswer }) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const { isConfirmationModalOpen, confirmationLoading } = useSelector(selectGroupOverview);
  const close = () => dispatch(handleConfirmationModal({ status: false }));
  // Without an answer the texts for declining are used, so the closed dialog has valid translation
  // keys before the first question.
  const texts = answer?.kind === 'retract' ? 'withdraw_invitation_confirm' : 'decline_invitation_confirm';
  const submit = () => {
    // The modal is rendered before anything was asked, so answer can be undefined here.
    if (!answer) return;
    const { kind, groupId } = answer;
    dispatch((kind === 'decline' ? declineInvitation : retractInvitation)({ groupId }));
  };
  return (
    <Modal
      className="accept-modal small"
      isOpen={isConfirmationModalOpen}
      title={t('modals.confirmation_modal.default_title')}
      cancelBtnTitle={t('general.cancel')}
      onCancelClick={close}
      onClose={close}
      submitBtnTitle={t(`group_overview.${texts}.btn`)}
      submitBtnIcon="trash-can"
      submitBtnColor="red"
      submitLoading={confirmationLoading}
      onSubmitClick={submit}
    >
      <p className="desc">{t(`group_overview.${texts}.title`)}</p>
    </Modal>
  );
}
