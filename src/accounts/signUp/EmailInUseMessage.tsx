import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { CustomLink } from '../../ui/buttons/CustomLink.tsx';

/** What a field says about an address that already has an account. */
export function EmailInUseMessage() {
  const { t } = useTranslation();
  return (
    <>
      {t('sign_up.e_mail_already_used')}{' '}
      <CustomLink to="/forgot-password" className="inline-link">
        {t('sign_up.have_you_forgotten_password')}
      </CustomLink>
      ?
    </>
  );
}
