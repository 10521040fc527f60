/*
 * Shows the dialog for changing the password, opened and closed by a flag in the settings state.
 * The form checks its values with the shared password rules plus whatever the server refused at
 * the last attempt. A submit dispatches one request, and the loading flag in the same state locks
 * the fields and the button meanwhile. Nothing here closes the dialog after a successful save;
 * that is left to the state.
 */
import { useDispatch, useSelector, useStore } from 'react-redux';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { Button } from '../../../ui/buttons/Button.tsx';
import { Field, Form, useFormStatus } from '../../../ui/forms/Form.tsx';
import { renderInputField } from '../../../ui/forms/TextFields.tsx';
import { Modal } from '../../../ui/kit/overlays/modal/Modal.tsx';
import { withRefusals } from '../../refusals.ts';
import { changePasswordValidate } from '../../shared/validation.ts';
import { CHANGE_PASSWORD_FORM, changePasswordRequest, toggleChangePasswordModal } from '../actions.ts';
import { selectProfileSettings, type WithProfileSettings } from '../reducer.ts';
import '../../shared/changeEmailPassModal.css';

/**
 * Made once for the module, so it stays the same function between renders. The form and its status
 * both get it, which keeps the save button in step with what the form accepts.
 */
const validate = withRefusals(CHANGE_PASSWORD_FORM, changePasswordValidate);

export default function ChangePasswordModal() {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const { isChangePasswordModal } = useSelector(selectProfileSettings);
  return (
    <Modal
      isOpen={isChangePasswordModal}
      className="change-email-pass-modal"
      title={t('modals.change_password_modal.title')}
      showSubmit={false}
      showCancel={false}
      onClose={() => dispatch(toggleChangePasswordModal(false))}
    >
      <ChangePasswordForm />
    </Modal>
  );
}

/**
 * The form is a component of its own inside the dialog, so its hooks belong to the dialog's
 * content and not to the dialog's frame.
 */
function ChangePasswordForm() {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  // The store itself is needed next to the selector below: the selector gives the value of the
  // last render, getState the value of this moment.
  const { getState } = useStore<WithProfileSettings>();
  const { loading } = useSelector(selectProfileSettings);
  const { isValid } = useFormStatus(CHANGE_PASSWORD_FORM, validate);
  const input = {
    component: renderInputField,
    type: 'password',
    floatingLabel: true,
    color: 'grey',
    // What is typed while another password is being saved would seem to be the new one.
    readonly: loading,
  } as const;
  return (
    <Form
      name={CHANGE_PASSWORD_FORM}
      validate={validate}
      onSubmit={({ newPassword, oldPassword }) => {
        // A second submit, for example by pressing Enter twice, can come before the disabled
        // fields are drawn. Reading the flag from the store catches it where the rendered value
        // would still be the old one.
        if (getState().profileSettingsReducer.loading) return;
        // The new password comes first and the old one second. Both are strings, so the compiler
        // would not notice if they were swapped.
        dispatch(changePasswordRequest(String(newPassword), String(oldPassword)));
      }}
    >
      <Field
        {...input}
        name="newPassword"
        label={t('profile_settings.change_password_form.new_password_field')}
        autoComplete="new-password"
      />
      <Field
        {...input}
        name="oldPassword"
        label={t('profile_settings.change_password_form.password_field')}
        autoComplete="off"
      />
      <Button
        type="link"
        className="purple"
        link="/forgot-password"
        title={t('profile_settings.forgot_password_btn')}
        tabIndex={0}
        onClick={() => dispatch(toggleChangePasswordModal(false))}
      />
      <div className="btn-group right">
        <Button btnType="submit" title={t('general.save')} disabled={!isValid} loading={loading} tabIndex={0} />
      </div>
    </Form>
  );
}
