/*
 * Draws the settings page with its submenu and the one tab that the matched route asks for. The
 * list of tabs drives everything: the order of the menu, the links, the translation keys and the
 * choice of screen. School and notifications are loaded when first shown, the other two come with
 * the page.
 */
import type { ComponentType } from 'react';
import type { PageProps } from '../../core/addresses/routing.ts';
import { lazy } from '../../core/lazy.tsx';
import { localizePath } from '../../core/translation/languages.ts';
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { Submenu } from '../../ui/buttons/Submenu.tsx';
import { PageMain } from '../../ui/page/PageMain.tsx';
import { AccountTab } from './account/AccountTab.tsx';
import { PrivacyTab } from './PrivacyTab.tsx';
import './accountSettingsPage.css';

const tabs = ['account', 'school', 'notifications', 'privacy'] as const;
/**
 * The Record type makes the compiler demand a screen for each name in tabs, so a new tab cannot be
 * added halfway.
 */
const screens: Record<(typeof tabs)[number], ComponentType> = {
  account: AccountTab,
  school: lazy(() => import('./SchoolTab.tsx')),
  notifications: lazy(() => import('./notifications/NotificationsTab.tsx')),
  privacy: PrivacyTab,
};

export function AccountSettingsPage({ pattern }: PageProps) {
  const { t } = useTranslation();
  // The pattern "/settings-account/school" gives "school"; one that ends in no known tab gives
  // "account".
  const active = tabs.find((tab) => pattern.endsWith(`/${tab}`)) ?? 'account';
  const Tab = screens[active];
  return (
    <PageMain className="account-settings">
      <h1>{t('general.settings')}</h1>
      <Submenu
        menuItems={tabs.map((tab, index) => ({
          index,
          title: t(`profile_settings.tabs.${tab}`),
          link: localizePath(`/settings-account/${tab}`),
        }))}
        focusItemIndex={tabs.indexOf(active)}
      />
      <Tab />
    </PageMain>
  );
}
