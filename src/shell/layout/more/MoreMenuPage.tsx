/*
 * Arranges the more menu as a full page, from a heading and the logo down to the entries. It keeps
 * no state and takes no props: the user card and the entries read the store themselves.
 */
import { IS_NATIVE } from '../../../core/device/native.ts';
import { DEVICE_INFO } from '../../../core/device/platform.ts';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { CustomLink } from '../../../ui/buttons/CustomLink.tsx';
import { GetAppBanner } from '../../../ui/cards/GetAppBanner.tsx';
import { Logo } from '../../../ui/pictures/Logo.tsx';
import { PageEntries } from './MenuEntries.tsx';
import { UserCard } from './UserCard.tsx';

/** The more menu of a narrow screen: everything above the bar. */
export const MoreMenuPage = () => (
  <aside className="menu-sidebar active">
    <Heading />
    <header>
      <CustomLink to="/" className="menu-logo">
        <Logo />
      </CustomLink>
      <UserCard />
    </header>
    {/* Visitors with a phone can install the application. */}
    {!IS_NATIVE && DEVICE_INFO.touch && <GetAppBanner doNotHide />}
    <PageEntries />
  </aside>
);

/**
 * The heading is hidden from sight but is there for screen readers. It is a component because it
 * needs the translation hook.
 */
function Heading() {
  const { t } = useTranslation();
  return <h1 className="visually-hidden">{t('sidebar.more_btn')}</h1>;
}
