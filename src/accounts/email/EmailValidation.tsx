import { useEffect } from 'react';
import { useDispatch } from 'react-redux';
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { HelmetWrapper } from '../../ui/page/HelmetWrapper.tsx';
import { useSecretsOfLink } from '../frame/useSecretsOfLink.ts';
import { confirmEmailRequest } from './actions.ts';
import { ProcessingScreen } from './ProcessingScreen.tsx';

/** The page behind the link that confirms an e-mail address. It passes the link's contents on, and is left then. */
export default function EmailValidation() {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const { user_account_id = '', confirmation_token = '' } = useSecretsOfLink('user_account_id', 'confirmation_token');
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
