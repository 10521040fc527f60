/*
 * Builds the refusal that `SignUpForm` gives to its email field, ending in a link to the page for
 * a forgotten password.
 */
import { useSelector } from 'react-redux';
import { selectLocation } from '../../core/addresses/history.ts';
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { CustomLink } from '../../ui/buttons/CustomLink.tsx';

/** What a field says about an address that already has an account. */
export function EmailInUseMessage() {
  const { t } = useTranslation();
  // Both go along with the link, so the visitor's origin is kept.
  const { search, state } = useSelector(selectLocation);
  return (
    <>
      {t('sign_up.e_mail_already_used')}{' '}
      <CustomLink to={`/forgot-password${search}`} state={state as object} className="inline-link">
        {t('sign_up.have_you_forgotten_password')}
      </CustomLink>
      ?
    </>
  );
}
