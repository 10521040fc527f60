import { useLayoutEffect } from 'react';
import { useTranslation } from 'react-i18next';
import { useDispatch, useSelector } from 'react-redux';
import { history, selectLocation } from '../../core/history.ts';
import { bracketQuery } from '../../core/query.ts';
import type { PageProps } from '../../core/routing.ts';
import { resetPasswordValidate } from '../../ui/forms/validation.ts';
import { typingIcon } from '../../ui/illustrations.ts';
import { withErrorDisplay } from '../../ui/page/errors/ErrorDisplay.tsx';
import { HelmetWrapper } from '../../ui/page/PageHead.tsx';
import { useSearchQuery } from '../../ui/page/useSearchQuery.ts';
import { LoginizationWrapper } from '../frame/LoginizationWrapper.tsx';
import { resetPasswordRequest } from './actions.ts';
import { PasswordForm } from './PasswordForm.tsx';
import type { WithPasswords } from './reducer.ts';

export default withErrorDisplay<PageProps>(ResetPassword);

function ResetPassword() {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const loading = useSelector((state: WithPasswords) => state.resetPasswordReducer.loading);
  const resetToken = useResetToken();
  return (
    <LoginizationWrapper image={typingIcon}>
      <HelmetWrapper title="titles.set_new_password" />
      <PasswordForm
        name="ResetPasswordForm"
        title={t('reset_password.title')}
        description={t('reset_password.description')}
        field={{ name: 'password', label: t('reset_password.password_field'), autoComplete: 'new-password' }}
        submitTitle={t('reset_password.submit_btn')}
        backTitle={t('reset_password.back_to_login_btn')}
        validate={resetPasswordValidate}
        loading={loading}
        onSubmit={(password) => dispatch(resetPasswordRequest(resetToken, password))}
      />
    </LoginizationWrapper>
  );
}

/** Takes the token out of the address, which error reports and marketing scripts read, and keeps it beside. */
function useResetToken() {
  const { query } = useSearchQuery();
  const { state } = useSelector(selectLocation);
  const { reset_token, ...others } = query;
  useLayoutEffect(() => {
    if (!reset_token) return;
    const search = bracketQuery(others);
    history.replace({ search: search && `?${search}` }, { resetToken: String(reset_token) });
  });
  return (state as { resetToken?: string } | null)?.resetToken;
}
