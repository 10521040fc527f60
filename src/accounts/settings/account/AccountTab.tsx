/*
 * Builds the account tab as a column of cards: language, picture, theme, personal information,
 * login details and removal of the account, and in the native app also its version. The forms and
 * pickers look after their own state. The login details are only displayed here, and editing them
 * opens dialogs through actions in the store. Deleting goes through a confirmation that asks for
 * the password first.
 */
import { useEffect } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { getSupportLink } from '../../../core/addresses/links.ts';
import { IS_NATIVE } from '../../../core/device/native.ts';
import { DEFAULT_APP_INFO } from '../../../core/device/platform.ts';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { selectUser } from '../../../core/user/selectors.ts';
import { Button } from '../../../ui/buttons/Button.tsx';
import { CustomLink } from '../../../ui/buttons/CustomLink.tsx';
import { useConfirmation } from '../../../ui/dialogs/confirmation/useConfirmation.ts';
import { Input } from '../../../ui/kit/inputs/Input.tsx';
import { HelmetWrapper } from '../../../ui/page/HelmetWrapper.tsx';
import { toggleChangeEmailModal } from '../../email/actions.ts';
import { deleteAccount, toggleChangePasswordModal } from '../actions.ts';
import { AvatarInput } from '../picture/AvatarInput.tsx';
import { toggleChooseProfileImageModal } from '../picture/actions.ts';
import { SettingsSection } from '../SettingsSection.tsx';
import { LanguageChoice } from './LanguageChoice.tsx';
import { PersonalInfoForm } from './PersonalInfoForm.tsx';
import { ThemeSwitcher } from './ThemeSwitcher.tsx';

/**
 * The effect does nothing on mounting; it only returns a cleanup, which closes the picture dialog
 * when the tab is left. Because dispatch keeps its identity, the cleanup does not run between
 * renders, where it would close a dialog in use.
 */
export function AccountTab() {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  // The picture dialog hides behind the search for pictures, and would come back on another page.
  useEffect(() => () => void dispatch(toggleChooseProfileImageModal({ open: false })), [dispatch]);
  return (
    <>
      <HelmetWrapper title="titles.my_account_settings_account" />
      <SettingsSection title={t('profile_settings.account.language')}>
        <LanguageChoice />
      </SettingsSection>
      <SettingsSection title={t('profile_settings.account.photo_title')}>
        <AvatarInput />
      </SettingsSection>
      <SettingsSection title={t('profile_settings.account.theme_title')}>
        <ThemeSwitcher />
      </SettingsSection>
      <SettingsSection title={t('profile_settings.account.persona_information_title')}>
        <PersonalInfoForm />
      </SettingsSection>
      <SettingsSection title={t('profile_settings.account.credentials_title')}>
        <LoginDetails />
      </SettingsSection>
      <SettingsSection title={t('profile_settings.account.remove_account_title')}>
        <DeleteAccount />
      </SettingsSection>
      {IS_NATIVE && (
        <SettingsSection title={t('profile_settings.account.version_title')}>
          <p>
            {DEFAULT_APP_INFO.version} · {DEFAULT_APP_INFO.build}
          </p>
        </SettingsSection>
      )}
    </>
  );
}

/**
 * Shows the email address and a row of dots in fields that cannot be typed in. The dots are a
 * fixed text and say nothing about the password or its length. The pencil of each field opens the
 * dialog in which the value is really changed, so nothing is submitted from here.
 */
function LoginDetails() {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const { email } = useSelector(selectUser);
  // Both fields share these properties. The "as const" keeps "editable" and "grey" as literal
  // types; as plain strings they would not fit an input that accepts only certain values. It is
  // spread first, so a property written on the field itself would win.
  const field = { type: 'editable', color: 'grey', floatingLabel: true, readonly: true, disabledError: true } as const;
  return (
    <>
      <Input
        {...field}
        className="settings-wide"
        name="email"
        label={t('profile_settings.account.email_address_field')}
        value={email}
        editTitle={t('modals.change_email_modal.title')}
        onEdit={() => dispatch(toggleChangeEmailModal(true))}
      />
      <Input
        {...field}
        className="settings-wide"
        name="password"
        label={t('profile_settings.account.password_field')}
        value="• • • • • • • •"
        editTitle={t('modals.change_password_modal.title')}
        onEdit={() => dispatch(toggleChangePasswordModal(true))}
      />
    </>
  );
}

/**
 * Offers the removal of the account as a plain link button. The click only opens the confirmation,
 * whose text also links to the support form for those who want help instead.
 */
function DeleteAccount() {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const confirm = useConfirmation();
  // Built on each render, so the texts of the dialog follow the current language when it is
  // opened.
  const ask = () =>
    confirm({
      title: t('profile_settings.confirm_delete_account.title'),
      description: (
        <>
          <p>{t('profile_settings.confirm_delete_account.description_1')}</p>
          <p>
            {t('profile_settings.confirm_delete_account.description_2')}{' '}
            <CustomLink linkOutside className="inline-link" to={getSupportLink('zendesk_new_request_url')}>
              {t('profile_settings.confirm_delete_account.btn_title')}
            </CustomLink>
            .
          </p>
        </>
      ),
      withPassword: true,
      // The request is sent from here and nowhere earlier, so closing the dialog without
      // confirming leaves the account alone. The password typed in the dialog goes along with the
      // request.
      onConfirm: (password) => dispatch(deleteAccount(password)),
    });
  return (
    <Button
      type="link"
      btnType="button"
      tabIndex={0}
      title={t('profile_settings.account.delete_account_btn')}
      onClick={ask}
    />
  );
}
