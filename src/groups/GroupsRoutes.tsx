/*
 * Maps the addresses of groups to pages or to redirects. Bare addresses lead on to a tab:
 * `/groups` to the active groups, a group to its exercises, its results to those per exercise.
 * Each redirect ends at an address that has a page in the same table, so one step is enough.
 */
import { lazy } from '../core/lazy.tsx';
import { withTutorChatModal } from '../tutoring/shared/withTutorChatModal.tsx';
import { PageMain } from '../ui/page/PageMain.tsx';
import { type SubRoute, SubRoutes } from '../ui/page/routes/SubRoutes.tsx';
import { GroupJoinHandler } from './details/GroupJoinHandler.tsx';
import { GroupsOverviewPage } from './overview/GroupsOverviewPage.tsx';

const GroupDetails = lazy(() => import('./details/GroupDetails.tsx'), <PageMain className="waits" />);

/**
 * The id is encoded again for the new address: `a/b` with the tab `exercises` gives
 * `/groups/a%2Fb/exercises`.
 */
const toTab =
  (tab: string) =>
  ({ groupId = '' }) =>
    `/groups/${encodeURIComponent(groupId)}/${tab}`;

/** In this order: the names of the overview's tabs are no groups. */
const routes: readonly SubRoute[] = [
  { paths: ['/groups'], redirectTo: () => '/groups/active' },
  { paths: ['/groups/active', '/groups/invited', '/groups/requested'], page: withTutorChatModal(GroupsOverviewPage) },
  { paths: ['/groups/:groupId', '/groups/:groupId/lists'], redirectTo: toTab('exercises') },
  {
    paths: ['/groups/:groupId/results', '/groups/:groupId/results/per-lists'],
    redirectTo: toTab('results/per-exercises'),
  },
  {
    paths: [
      '/groups/:groupId/exercises',
      '/groups/:groupId/members',
      '/groups/:groupId/results/per-exercises',
      '/groups/:groupId/results/per-members',
    ],
    page: withTutorChatModal(GroupDetails),
  },
  { paths: ['/groups/:groupId/join', '/groups/:groupId/accept'], page: GroupJoinHandler },
];

/** The user's groups, the page of one, and the links that lead into one. */
export default function GroupsRoutes() {
  // The table stays outside the component, so wrapped pages keep their identity between renders
  // and React does not mount them anew.
  return <SubRoutes routes={routes} />;
}
