/*
 * Lets the user choose a new password after following a link. The token from that link and the
 * password from `PasswordForm` meet in `resetPasswordRequest`, which is dispatched on submission.
 * As on the page that asks for the address, the loading flag comes from the store and blocks a
 * second submission.
 */
import { useDispatch, useSelector } from 'react-redux';
import { findKeptOrigin } from '../../core/session/origin.ts';
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { HelmetWrapper } from '../../ui/page/HelmetWrapper.tsx';
import { typingIcon } from '../../ui/pictures/illustrations.ts';
import { LoginizationWrapper } from '../frame/LoginizationWrapper.tsx';
import { resetPasswordValidate } from '../shared/validation.ts';
import { useSecretsOfLink } from '../useSecretsOfLink.ts';
import { RESET_PASSWORD_FORM, resetPasswordRequest } from './actions.ts';
import { PasswordForm } from './PasswordForm.tsx';
import type { WithPasswords } from './reducer.ts';
import { selectResetPassword } from './reducer.ts';

export default function ResetPassword() {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const loading = useSelector((state: WithPasswords) => selectResetPassword(state).loading);
  // The token is never shown or put into the form; it only joins the password when the form is
  // submitted.
  const { reset_token } = useSecretsOfLink();
  // The link back has no query. The origin found by `findKeptOrigin` travels as `from` in the link
  // state instead of being taken from the current location.
  return (
    <LoginizationWrapper image={typingIcon}>
      <HelmetWrapper title="titles.set_new_password" />
      <PasswordForm
        name={RESET_PASSWORD_FORM}
        title={t('reset_password.title')}
        description={t('reset_password.description')}
        field={{ name: 'password', label: t('reset_password.password_field'), autoComplete: 'new-password' }}
        submitTitle={t('reset_password.submit_btn')}
        backTitle={t('reset_password.back_to_login_btn')}
        backLink="/sign-in"
        backState={{ from: findKeptOrigin() }}
        validate={resetPasswordValidate}
        loading={loading}
        onSubmit={(password) => dispatch(resetPasswordRequest(reset_token, password))}
      />
    </LoginizationWrapper>
  );
}
