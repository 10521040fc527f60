/*
 * Maps the settings addresses to one page. The bare address redirects to the account tab, and the
 * four tab addresses share AccountSettingsPage, which tells them apart by the end of the pattern.
 */
import { type SubRoute, SubRoutes } from '../../ui/page/routes/SubRoutes.tsx';
import { AccountSettingsPage } from './AccountSettingsPage.tsx';

const routes: readonly SubRoute[] = [
  { paths: ['/settings-account'], redirectTo: () => '/settings-account/account' },
  {
    paths: [
      '/settings-account/account',
      '/settings-account/school',
      '/settings-account/notifications',
      '/settings-account/privacy',
    ],
    page: AccountSettingsPage,
  },
];

/** What the signed-in user can change of the account. */
export default function SettingsRoutes() {
  return <SubRoutes routes={routes} />;
}
