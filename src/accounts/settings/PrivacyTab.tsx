/*
 * Shows two cards, one for the privacy policy and one for the terms, each with a button that opens
 * the document outside the app. Teachers get a privacy policy of their own, while the terms are
 * the same for everyone.
 */
import { useSelector } from 'react-redux';
import { openOutside } from '../../core/device/platform.ts';
import { BRAND_NAME, PRIVACY_POLICY_TEACHER_URL, PRIVACY_POLICY_URL, TERMS_URL } from '../../core/settings.ts';
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { selectIsTeacher } from '../../core/user/selectors.ts';
import { Button } from '../../ui/buttons/Button.tsx';
import { HelmetWrapper } from '../../ui/page/HelmetWrapper.tsx';
import { SettingsSection } from './SettingsSection.tsx';

export function PrivacyTab() {
  const { t } = useTranslation();
  const isTeacher = useSelector(selectIsTeacher);
  // The keys are also part of the translation keys and must match the list that is mapped below. A
  // further section therefore needs an address here, an entry in that list, and the texts title,
  // desc and btn_title.
  const addresses = { section_1: isTeacher ? PRIVACY_POLICY_TEACHER_URL : PRIVACY_POLICY_URL, section_2: TERMS_URL };
  return (
    <>
      <HelmetWrapper title="titles.my_account_settings_privacy" />
      {(['section_1', 'section_2'] as const).map((section) => (
        <SettingsSection key={section} title={t(`profile_settings.privacy.${section}.title`)}>
          <p>{t(`profile_settings.privacy.${section}.desc`, { brandName: BRAND_NAME })}</p>
          <Button
            type="link"
            btnType="button"
            color="purple"
            tabIndex={0}
            iconName="open-in-new"
            title={t(`profile_settings.privacy.${section}.btn_title`)}
            onClick={() => void openOutside(addresses[section])}
          />
        </SettingsSection>
      ))}
    </>
  );
}
