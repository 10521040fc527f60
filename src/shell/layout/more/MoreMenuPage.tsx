import { CustomLink } from '../../../ui/buttons/CustomLink.tsx';
import { Logo } from '../../../ui/pictures/Logo.tsx';
import { InstallBanner } from './InstallBanner.tsx';
import { PageEntries } from './MenuEntries.tsx';
import { UserCard } from './UserCard.tsx';

/** The more menu of a narrow screen: everything above the bar. */
export const MoreMenuPage = () => (
  <aside className="menu-sidebar active">
    <header>
      <CustomLink to="/" className="menu-logo">
        <Logo />
      </CustomLink>
      <UserCard />
    </header>
    <InstallBanner />
    <PageEntries />
  </aside>
);
