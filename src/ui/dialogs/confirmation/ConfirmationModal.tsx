/*
 * Shows the one confirmation dialog, fed by the record in the store: texts, looks and callbacks
 * come from there, and only the typed password is held here. Either answer calls a callback of the
 * record, and it is that callback, not this component, that closes the dialog. `clearState` puts
 * the record back to its initial values.
 */
import { useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { joinClasses } from '../../kit/base/joinClasses.ts';
import { Input } from '../../kit/inputs/Input.tsx';
import { Modal } from '../../kit/overlays/modal/Modal.tsx';
import { clearConfirmationModalState } from './actions.ts';
import { selectConfirmation } from './reducer.ts';
import './confirmation.css';

export default function ConfirmationModal() {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const question = useSelector(selectConfirmation);
  const { isOpenConfirmationModal: isOpen, closeModal, submitModal, withPassword } = question;
  const [password, setPassword] = useState('');
  // A question without a password is never incomplete. One with a password keeps the submit button
  // disabled until something is typed.
  const isIncomplete = withPassword && !password;
  // `submitModal` is null as long as no question has set it, hence the optional call.
  const submit = () => submitModal?.(password);
  return (
    <Modal
      className={joinClasses('confirmation-modal', question.classnames)}
      isOpen={isOpen}
      title={question.title}
      onClose={closeModal ?? undefined}
      onCancelClick={closeModal ?? undefined}
      cancelBtnTitle={t('general.cancel')}
      showCancel={!question.hideCancelBtn}
      submitBtnTitle={question.submitBtnTitle || t('general.remove')}
      submitBtnIcon={question.submitBtnIcon}
      submitBtnColor={question.submitBtnColor || 'red'}
      submitLoading={question.loading}
      disabled={isIncomplete}
      onSubmitClick={submit}
      clearState={() => dispatch(clearConfirmationModalState())}
    >
      {question.customDescription?.()}
      <div className="desc">{question.description}</div>
      {withPassword && (
        <Input
          type="password"
          name="oldPassword"
          label={t('modals.confirmation_modal.input_password_label')}
          floatingLabel
          disabledError
          color="grey"
          value={password}
          onChange={setPassword}
          onKeyDown={(event) => {
            // Has to come before preventDefault, or no character could be typed into the field.
            if (event?.key !== 'Enter') return;
            // The dialog closes and gives the focus back: the same key would press the button that opened it.
            event.preventDefault();
            // Enter does not go through the submit button, so its disabled and loading states are
            // checked again here. Otherwise the key could send an empty password, or a second
            // request while the first one runs.
            if (!isIncomplete && !question.loading) submit();
          }}
        />
      )}
    </Modal>
  );
}
