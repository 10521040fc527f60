/*
 * Asks for the e-mail address of someone who has forgotten the password. `PasswordForm` does the
 * display and the validation, and the entered address comes back through `onSubmit`, from where it
 * is dispatched as a request. The loading flag from the store returns to the form and holds back a
 * second submission.
 */
import { useDispatch, useSelector } from 'react-redux';
import { selectLocation } from '../../core/addresses/history.ts';
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { HelmetWrapper } from '../../ui/page/HelmetWrapper.tsx';
import { searchingIcon } from '../../ui/pictures/illustrations.ts';
import { LoginizationWrapper } from '../frame/LoginizationWrapper.tsx';
import { forgotPasswordValidate } from '../shared/validation.ts';
import { FORGOT_PASSWORD_FORM, forgotPasswordRequest } from './actions.ts';
import { PasswordForm } from './PasswordForm.tsx';
import type { WithPasswords } from './reducer.ts';
import { selectForgotPassword } from './reducer.ts';

export default function ForgotPassword() {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  // Both go along with the link back to signing in, so that what the location carried is not lost
  // on this detour. A search of `?a=1` makes the link `/sign-in?a=1`.
  const { search, state } = useSelector(selectLocation);
  const loading = useSelector((state: WithPasswords) => selectForgotPassword(state).loading);
  return (
    <LoginizationWrapper image={searchingIcon}>
      <HelmetWrapper title="titles.forgot_password" description="meta_descriptions.forgot_password" />
      <PasswordForm
        name={FORGOT_PASSWORD_FORM}
        title={t('forgot_password.title')}
        description={t('forgot_password.description')}
        field={{ name: 'email', label: t('forgot_password.email_field_label'), autoComplete: 'username' }}
        submitTitle={t('forgot_password.submit_btn')}
        backTitle={t('forgot_password.sign_in_btn')}
        backLink={`/sign-in${search}`}
        backState={state as object}
        validate={forgotPasswordValidate}
        loading={loading}
        onSubmit={(email) => dispatch(forgotPasswordRequest(email))}
      />
    </LoginizationWrapper>
  );
}
