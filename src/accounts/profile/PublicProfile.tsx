import { type SubRoute, SubRoutes } from '../../ui/page/routes/SubRoutes.tsx';
import { PublicProfilePage } from './PublicProfilePage.tsx';

const routes: readonly SubRoute[] = [
  {
    paths: ['/:username'],
    redirectTo: ({ username = '' }) => `/${encodeURIComponent(username)}/created`,
  },
  { paths: ['/:username/:tab'], page: PublicProfilePage },
];

/** Every address that no other page takes may be somebody's name. */
export default function PublicProfile() {
  return <SubRoutes routes={routes} />;
}
