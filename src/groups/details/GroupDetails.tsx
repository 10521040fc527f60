/*
 * Draws the page of one group and picks its tab from the route's pattern. A pattern that matches
 * no tab redirects to one that does; otherwise GroupPage loads the group into the store, from
 * which the header, the tab and the dialogs take it. Leaving the page clears the store again.
 */
import { useEffect } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { history } from '../../core/addresses/history.ts';
import type { PageProps } from '../../core/addresses/routing.ts';
import { withTutorChatModal } from '../../tutoring/shared/withTutorChatModal.tsx';
import { ErrorDisplay } from '../../ui/page/errors/ErrorDisplay.tsx';
import { PageMain } from '../../ui/page/PageMain.tsx';
import { Redirect } from '../../ui/page/routes/Redirect.tsx';
import { AddManagersModal } from '../managers/AddManagersModal.tsx';
import { SelectOwnerModal } from '../managers/SelectOwnerModal.tsx';
import { clearGroupDetails, getGroupDetails } from './actions.ts';
import { GroupHeader } from './header/GroupHeader.tsx';
import { GroupInviteModal } from './inviting/GroupInviteModal.tsx';
import { NoAccess } from './NoAccess.tsx';
import { selectGroupPage } from './reducer.ts';
import { type GroupTab, groupTabs } from './tabs.ts';
import { useGroupRights } from './useGroupRights.ts';
import './groupDetails.css';

/**
 * The function is declared further down; function declarations are hoisted, so it can be wrapped
 * here.
 */
export default withTutorChatModal(GroupDetails);

/** A group: what it practises, who is in it, and how they do. Addresses that name no tab lead to the first of theirs. */
function GroupDetails({ parameters: { groupId = '' }, pattern }: PageProps) {
  // The part after the id: "/groups/:groupId/members" gives "members", and "/groups/:groupId"
  // gives an empty path.
  const path = pattern.replace(/^\/groups\/:groupId\/?/, '');
  const activeTab = groupTabs.find((tab) => tab.path === path);
  // The key makes another group a new page, so no local state of the former one is carried over.
  if (activeTab) return <GroupPage key={groupId} groupId={groupId} activeTab={activeTab} />;
  // A path such as "results" goes to "results/per-exercises", and an unknown or empty one to
  // "exercises". The query of the address is kept.
  const tab = path.startsWith('results') ? 'results/per-exercises' : 'exercises';
  return <Redirect to={`/groups/${encodeURIComponent(groupId)}/${tab}${history.location.search}`} />;
}

function GroupPage({ groupId, activeTab }: { groupId: string; activeTab: GroupTab }) {
  const dispatch = useDispatch();
  const { showEmptyState } = useSelector(selectGroupPage);
  const rights = useGroupRights();
  useEffect(() => {
    dispatch(getGroupDetails({ groupId }));
    return () => void dispatch(clearGroupDetails());
  }, [groupId, dispatch]);

  const offered = groupTabs.filter(({ right }) => !right || rights.has(right));
  // Tabs may share an index, and the bar shows the first offered one of each: of the indexes 0, 1,
  // 1, 2 the third tab is dropped. Filtering by rights comes first, so a forbidden tab cannot
  // displace an allowed one.
  const bar = offered.filter(({ index }, place) => offered.findIndex((tab) => tab.index === index) === place);
  const { path, Tab } = activeTab;
  return (
    <>
      <PageMain className="group-details">
        <GroupHeader tabs={bar} activeTab={activeTab} />
        {showEmptyState ? (
          <NoAccess />
        ) : (
          <ErrorDisplay key={path} errorType="content-blocking">
            <Tab groupId={groupId} />
          </ErrorDisplay>
        )}
      </PageMain>
      <GroupInviteModal isOnMembersPage={path === 'members'} />
      <AddManagersModal />
      <SelectOwnerModal />
    </>
  );
}
