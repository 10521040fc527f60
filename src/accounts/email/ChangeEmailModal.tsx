/*
 * Shows the dialog in which a user changes the e-mail address, confirmed with the password.
 * Whether it is open and whether a change is under way both come from the settings state, so
 * closing it and submitting it are dispatched actions. The address is checked separately when its
 * field is left.
 */
import { useDispatch, useSelector, useStore } from 'react-redux';
import { setSubmitErrors } from '../../core/forms.ts';
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { Button } from '../../ui/buttons/Button.tsx';
import { Field, Form, useFormStatus } from '../../ui/forms/Form.tsx';
import { renderInputField } from '../../ui/forms/TextFields.tsx';
import { Modal } from '../../ui/kit/overlays/modal/Modal.tsx';
import { withRefusals } from '../refusals.ts';
import type { WithProfileSettings } from '../settings/reducer.ts';
import { selectProfileSettings } from '../settings/reducer.ts';
import { changeEmailValidate } from '../shared/validation.ts';
import { CHANGE_EMAIL_FORM, changeEmailRequest, checkEmailRequest, toggleChangeEmailModal } from './actions.ts';
import '../shared/changeEmailPassModal.css';

/**
 * Made once, outside the components, so that the form and the status of its button get the same
 * function on every render.
 */
const validate = withRefusals(CHANGE_EMAIL_FORM, changeEmailValidate);

/**
 * The buttons of the modal itself are switched off because the form brings its own submit button.
 */
export default function ChangeEmailModal() {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const isOpen = useSelector((state: WithProfileSettings) => selectProfileSettings(state).isChangeEmailModal);
  return (
    <Modal
      isOpen={isOpen}
      className="change-email-pass-modal"
      title={t('modals.change_email_modal.title')}
      showSubmit={false}
      showCancel={false}
      onClose={() => dispatch(toggleChangeEmailModal(false))}
    >
      <ChangeEmailForm />
    </Modal>
  );
}

/**
 * Subscribes to the form's status here, so its changes redraw the form and not the dialog around
 * it. Leaving the address empty starts no check. The link to the forgotten password also closes
 * the dialog, whose visibility lives in the state and does not depend on the page.
 */
function ChangeEmailForm() {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const { getState } = useStore<WithProfileSettings>();
  const loading = useSelector((state: WithProfileSettings) => selectProfileSettings(state).loading);
  const { isValid } = useFormStatus(CHANGE_EMAIL_FORM, validate);
  return (
    <Form
      name={CHANGE_EMAIL_FORM}
      validate={validate}
      onSubmit={({ email, password }) => {
        // Asks the store and not `loading`, which is as old as the last render: two quick submits
        // could both see false there and send the change twice.
        if (getState().profileSettingsReducer.loading) return;
        dispatch(changeEmailRequest(String(email), String(password)));
      }}
    >
      <Field
        name="email"
        component={renderInputField}
        type="email"
        label={t('profile_settings.change_email_form.new_email_field')}
        floatingLabel
        color="grey"
        readonly={loading}
        autoComplete="new-email"
        noBlur={false}
        // The error at the password may have been about the address.
        onChange={() => dispatch(setSubmitErrors(CHANGE_EMAIL_FORM, {}))}
        onBlur={({ target }) => target.value && dispatch(checkEmailRequest(target.value))}
      />
      <Field
        name="password"
        component={renderInputField}
        type="password"
        label={t('profile_settings.change_email_form.password_field')}
        floatingLabel
        color="grey"
        readonly={loading}
        autoComplete="new-password"
      />
      <Button
        type="link"
        className="purple"
        link="/forgot-password"
        title={t('profile_settings.forgot_password_btn')}
        tabIndex={0}
        onClick={() => dispatch(toggleChangeEmailModal(false))}
      />
      <div className="btn-group right">
        <Button btnType="submit" title={t('general.save')} disabled={!isValid} loading={loading} tabIndex={0} />
      </div>
    </Form>
  );
}
