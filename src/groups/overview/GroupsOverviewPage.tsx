/*
 * Shows one of three lists of groups, chosen by the route pattern, below a header and a bar of
 * tabs. The invited and requested lists fetch their groups when they mount and read them from the
 * shared overview state, whose counts also decide which tabs appear. Declining or withdrawing goes
 * through ask, which remembers the group locally and opens the one confirmation dialog; accepting
 * is dispatched at once. Leaving the page resets the overview state.
 */
import { useEffect, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { history } from '../../core/addresses/history.ts';
import type { PageProps } from '../../core/addresses/routing.ts';
import { localizePath } from '../../core/translation/languages.ts';
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { withTutorChatModal } from '../../tutoring/shared/withTutorChatModal.tsx';
import { Submenu } from '../../ui/buttons/Submenu.tsx';
import { SkeletonList } from '../../ui/kit/base/SkeletonList.tsx';
import { HelmetWrapper } from '../../ui/page/HelmetWrapper.tsx';
import { PageMain } from '../../ui/page/PageMain.tsx';
import { Redirect } from '../../ui/page/routes/Redirect.tsx';
import type { GroupCard as GroupRecord } from '../records.ts';
import { Active } from '../shared/Active.tsx';
import { GroupCard } from '../shared/GroupCard.tsx';
import {
  acceptInvitation,
  cleanGroupOverviewState,
  getInvitedGroups,
  getRequestedGroups,
  handleConfirmationModal,
} from './actions.ts';
import { GroupsOverviewHeader } from './GroupsOverviewHeader.tsx';
import { OverviewConfirmationModal, type PendingAnswer } from './OverviewConfirmationModal.tsx';
import { selectGroupOverview } from './reducer.ts';
import './groupsOverview.css';

/**
 * The function can be wrapped before its definition because function declarations are hoisted; as
 * a const arrow it would fail here.
 */
export default withTutorChatModal(GroupsOverviewPage);

/** The user's groups, those that have invited the user, and those that the user wants to join. */
function GroupsOverviewPage({ pattern }: PageProps) {
  const dispatch = useDispatch();
  const [answer, setAnswer] = useState<PendingAnswer>();
  // The outer arrow does nothing on mount but return the cleanup. void drops dispatch's result.
  useEffect(() => () => void dispatch(cleanGroupOverviewState()), [dispatch]);
  // Which group is meant stays in this component, while the open flag lies in the store, where the
  // reducer can lower it after the server's reply. The answer isn't emptied on closing, so the
  // dialog keeps its texts until the next question replaces them.
  const ask = (pending: PendingAnswer) => {
    setAnswer(pending);
    dispatch(handleConfirmationModal({ status: true }));
  };
  // Stands after the hooks, since React needs the same hooks in the same order on each render. The
  // query string is carried over to the active list.
  if (pattern === '/groups') return <Redirect to={`/groups/active${history.location.search}`} />;
  return (
    <PageMain className="groups-overview">
      <GroupsOverviewHeader />
      <OverviewTabs pattern={pattern} />
      {pattern === '/groups/active' && <Active />}
      {pattern === '/groups/invited' && <Invitations ask={ask} />}
      {pattern === '/groups/requested' && <JoinRequests ask={ask} />}
      <OverviewConfirmationModal answer={answer} />
    </PageMain>
  );
}

/** Only tabs with content are offered, and a single tab needs no bar. */
function OverviewTabs({ pattern }: { pattern: string }) {
  const { t } = useTranslation();
  const { invitedGroupsCount, requestedGroupsCount } = useSelector(selectGroupOverview);
  // The position in this full list is the tab's index, also when tabs before it are left out. With
  // 0 invitations and 2 requests, the bar holds active with index 0 and requested with index 2,
  // and on /groups/requested focusItemIndex is 2 as well. Counting in the filtered list would give
  // 1 and no longer match.
  const tabs = [
    { name: 'active', isOffered: true },
    {
      name: 'invited',
      isOffered: invitedGroupsCount > 0,
      notificationCount: invitedGroupsCount,
      notificationPriorityType: true,
    },
    { name: 'requested', isOffered: requestedGroupsCount > 0, notificationCount: requestedGroupsCount },
  ] as const;
  const offered = tabs.filter(({ isOffered }) => isOffered);
  // The active tab is always offered, so fewer than two means that both counts are 0 or not loaded
  // yet.
  if (offered.length < 2) return null;
  return (
    <Submenu
      className="header-submenu"
      menuItems={offered.map(({ name, isOffered, ...badge }) => ({
        ...badge,
        index: tabs.findIndex((tab) => tab.name === name),
        title: t(`group_overview.tabs.${name}`),
        link: localizePath(`/groups/${name}`),
      }))}
      focusItemIndex={tabs.findIndex(({ name }) => pattern === `/groups/${name}`)}
    />
  );
}

function Invitations({ ask }: { ask: (answer: PendingAnswer) => void }) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const { loading, invitedGroups } = useSelector(selectGroupOverview);
  // The braceless arrow needs void: an effect may return nothing but a cleanup function, and
  // dispatch returns the action.
  useEffect(() => void dispatch(getInvitedGroups()), [dispatch]);
  return (
    <>
      <HelmetWrapper title="titles.group_overview_invited" />
      <Cards groups={invitedGroups} loading={loading}>
        {(group) => (
          <GroupCard
            key={group.id}
            group={group}
            onAccept={(errorCallback) => dispatch(acceptInvitation({ groupId: group.id, errorCallback }))}
            options={[
              {
                name: t('group_details.actions.delete_invitation'),
                icon_name: 'trash-can',
                // The kind decides both the dialog's texts and the action sent on confirming;
                // 'decline' leads to declineInvitation.
                handler: () => ask({ kind: 'decline', groupId: group.id }),
              },
            ]}
          />
        )}
      </Cards>
    </>
  );
}

/**
 * Built like Invitations, but without onAccept: the user can only take the request back.
 */
function JoinRequests({ ask }: { ask: (answer: PendingAnswer) => void }) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const { loading, requestedGroups } = useSelector(selectGroupOverview);
  useEffect(() => void dispatch(getRequestedGroups()), [dispatch]);
  return (
    <>
      <HelmetWrapper title="titles.group_overview_requested" />
      <Cards groups={requestedGroups} loading={loading}>
        {(group) => (
          <GroupCard
            key={group.id}
            group={group}
            options={[
              {
                name: t('group_details.actions.withdraw_request'),
                icon_name: 'trash-can',
                // Leads to retractInvitation, whose success removes the card from requestedGroups
                // and so from this list.
                handler: () => ask({ kind: 'retract', groupId: group.id }),
              },
            ]}
          />
        )}
      </Cards>
    </>
  );
}

interface CardsProps {
  groups: GroupRecord[];
  loading: boolean;
  children: (group: GroupRecord) => React.ReactNode;
}

/**
 * The skeleton needs both conditions: during a repeated fetch the cards already there stay
 * visible, and a finished fetch without groups gives an empty list. The children function must set
 * the key itself, as map uses its result directly.
 */
const Cards = ({ groups, loading, children }: CardsProps) =>
  loading && !groups.length ? (
    <div className="group-cards" aria-hidden="true">
      <SkeletonList count={3} type="card" className="group-item-skeleton" />
    </div>
  ) : (
    <ul className="group-cards">{groups.map(children)}</ul>
  );
