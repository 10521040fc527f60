import { useEffect } from 'react';
import { useDispatch } from 'react-redux';
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { HelmetWrapper } from '../../ui/page/HelmetWrapper.tsx';
import { useSecretsOfLink } from '../useSecretsOfLink.ts';
import { confirmEmailRequest } from './actions.ts';
import { ProcessingScreen } from './ProcessingScreen.tsx';

/**
 * Opened by the link in a confirmation e-mail. It sends the token to the server, whose answer leads to another page.
 */
export default function EmailValidation() {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const { user_account_id = '', confirmation_token = '' } = useSecretsOfLink();
  useEffect(() => {
    dispatch(confirmEmailRequest(user_account_id, confirmation_token));
  }, [user_account_id, confirmation_token, dispatch]);
  return (
    <>
      <HelmetWrapper title="titles.confirm_email" />
      <ProcessingScreen title={t('lists.teacher_validation.title')} />
    </>
  );
}
