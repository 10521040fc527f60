import type { UnknownAction } from '@reduxjs/toolkit';
import { history } from '../../core/addresses/history.ts';
import { leaveForGood, navigate, navigateReplace } from '../../core/addresses/navigation.ts';
import { getErrorText, handleErrorWithMessage } from '../../core/failures/errors.ts';
import { createNotification } from '../../core/failures/toasts.ts';
import { isApiFailure, statusOf } from '../../core/requests/api.ts';
import { localizePath } from '../../core/translation/languages.ts';
import { t } from '../../core/translation/translation.ts';
import { getUserData } from '../../core/user/actions.ts';
import {
  every,
  type Fail,
  fetchesLatest,
  latest,
  shows,
  showsToast,
  until,
  type WorkerTools,
} from '../../core/workers.ts';
import { isGroupOpen } from '../address.ts';
import { getGroupDetails } from '../details/actions.ts';
import type { Group, GroupsOverview, JoinReply } from '../records.ts';
import {
  acceptInvitation,
  acceptInvitationError,
  acceptInvitationSuccess,
  cleanGroupOverviewState,
  declineInvitation,
  declineInvitationError,
  declineInvitationSuccess,
  deleteGroup,
  deleteGroupError,
  deleteGroupSuccess,
  getActiveGroups,
  getActiveGroupsError,
  getActiveGroupsSuccess,
  getInvitedGroups,
  getInvitedGroupsError,
  getInvitedGroupsSuccess,
  getRequestedGroups,
  getRequestedGroupsError,
  getRequestedGroupsSuccess,
  joinGroup,
  joinGroupError,
  joinGroupSuccess,
  leaveGroup,
  leaveGroupError,
  leaveGroupSuccess,
  retractInvitation,
  retractInvitationError,
  retractInvitationSuccess,
} from './actions.ts';
import { selectGroupOverview } from './reducer.ts';

type Id = number | string;
const isAt = (path: string) => history.location.pathname === localizePath(path);
/** A tab of the overview that has nothing left gives way to the user's groups. */
const leaveEmptyTab = (tab: 'invited' | 'requested', count: number) => {
  if (count <= 0 && isAt(`/groups/${tab}`)) navigateReplace('/groups/active');
};

/** Shows on the group's page how the user stands to the group now. */
const reloadOpenGroup = (groupId: Id, { put }: WorkerTools) => {
  if (isGroupOpen(groupId)) put(getGroupDetails({ groupId }));
};

/** Whoever follows a link into a group may have been there for long. */
async function isInside(groupId: Id, { apiRequest }: WorkerTools) {
  try {
    const { data } = await apiRequest<{ group: Group }>(`groups/${groupId}`);
    const { is_owner, status } = data.group;
    return is_owner || status === 'is_group_manager' || status === 'is_group_member_but_not_owner';
  } catch (failure) {
    if (isApiFailure(failure)) return false;
    throw failure;
  }
}

/**
 * On the group's page, 404 means that its owner has answered meanwhile: the page begins anew, as the user now stands to
 * the group.
 */
const showsToastUnlessAnswered =
  (end: () => UnknownAction): Fail<Parameters<typeof declineInvitation>[0]> =>
  (failure, payload, tools) => {
    const { groupId, navigatedFromGroupDetails } = payload;
    if (!navigatedFromGroupDetails || statusOf(failure) !== 404) return showsToast(end)(failure, payload, tools);
    tools.put(end());
    tools.put(getUserData());
    if (isGroupOpen(groupId)) navigateReplace(`/groups/${groupId}`);
  };

export const groupOverviewWatchers = [
  until(
    cleanGroupOverviewState,
    fetchesLatest(
      getActiveGroups,
      ({ subjectId }) => ['groups', 'GET', { subject_id: subjectId }],
      (activeGroups: GroupsOverview) => getActiveGroupsSuccess({ activeGroups }),
      shows('page-blocking', getActiveGroupsError),
    ),
  ),
  until(
    cleanGroupOverviewState,
    latest(
      getInvitedGroups,
      async (_payload, { apiRequest, put }) => {
        const { data: invitedGroups } = await apiRequest<GroupsOverview>('groups/invited');
        put(getInvitedGroupsSuccess({ invitedGroups }));
        leaveEmptyTab('invited', invitedGroups.invited_groups_count);
      },
      shows('page-blocking', getInvitedGroupsError),
    ),
  ),
  until(
    cleanGroupOverviewState,
    latest(
      getRequestedGroups,
      async (_payload, { apiRequest, put }) => {
        const { data: requestedGroups } = await apiRequest<GroupsOverview>('groups/requested');
        put(getRequestedGroupsSuccess({ requestedGroups }));
        leaveEmptyTab('requested', requestedGroups.requested_groups_count);
      },
      shows('page-blocking', getRequestedGroupsError),
    ),
  ),

  every(
    deleteGroup,
    async ({ groupId, route = '/groups/active', callback }, { apiRequest, put }) => {
      await apiRequest(`groups/${groupId}`, 'DELETE');
      leaveForGood([`/groups/${groupId}`], route);
      put(getUserData());
      put(deleteGroupSuccess({ groupId }));
      put(createNotification({ title: t('group_overview.delete_group_notification') }));
      callback?.();
    },
    showsToast(deleteGroupError),
  ),
  every(
    leaveGroup,
    async ({ groupId, route = '/groups/active', callback }, { apiRequest, put }) => {
      await apiRequest(`groups/${groupId}/leave_group`, 'DELETE');
      leaveForGood([`/groups/${groupId}`], route);
      put(getUserData());
      put(leaveGroupSuccess({ groupId }));
      callback?.();
    },
    showsToast(leaveGroupError),
  ),

  every(
    acceptInvitation,
    async ({ groupId, callback }, { apiRequest, put }) => {
      await apiRequest(`groups/${groupId}/accept_invite`, 'POST');
      put(getUserData());
      put(acceptInvitationSuccess({ groupId }));
      // Back must not lead to the link that has accepted it.
      const open = isGroupOpen(groupId) ? navigateReplace : navigate;
      open(`/groups/${groupId}`);
      put(createNotification({ title: t('group_overview.accept_invitation') }));
      callback?.();
    },
    async (failure, payload, tools) => {
      const { groupId } = payload;
      const isLink = isAt(`/groups/${groupId}/accept`);
      if (isLink && (await isInside(groupId, tools))) return navigateReplace(`/groups/${groupId}`);
      showsToast(acceptInvitationError)(failure, payload, tools);
      // The page of the link is empty.
      if (isLink) navigateReplace('/groups');
    },
  ),
  every(
    declineInvitation,
    async ({ groupId, navigatedFromGroupDetails, callback }, tools) => {
      await tools.apiRequest(`groups/${groupId}/reject_invite`, 'DELETE');
      tools.put(declineInvitationSuccess({ groupId }));
      callback?.();
      if (navigatedFromGroupDetails) return reloadOpenGroup(groupId, tools);
      leaveEmptyTab('invited', tools.select(selectGroupOverview).invitedGroupsCount);
    },
    showsToastUnlessAnswered(declineInvitationError),
  ),

  every(
    joinGroup,
    async ({ groupId, navigatedFromGroupDetails, query, callback, errorCallback }, tools) => {
      const { apiRequest, put } = tools;
      const body = query?.key === undefined ? {} : { auto_join_secret: query.key };
      const { data } = await apiRequest<JoinReply>(`groups/${groupId}/request_to_join`, 'POST', body);
      if (!data.success) {
        put(joinGroupError());
        errorCallback?.();
        if (!navigatedFromGroupDetails && (await isInside(groupId, tools)))
          return navigateReplace(`/groups/${groupId}`);
        if (!navigatedFromGroupDetails) navigateReplace('/');
        return put(createNotification({ title: data.error || getErrorText(undefined, 'title'), error: true }));
      }
      put(joinGroupSuccess());
      const isAdmitted = data.status === 'is_group_member_but_not_owner';
      if (isAdmitted || !navigatedFromGroupDetails) {
        // Back must not lead to the join link, but to the search.
        const open = isGroupOpen(groupId) ? navigateReplace : navigate;
        open(`/groups/${groupId}`);
        put(getUserData());
      }
      const text = isAdmitted ? 'request_to_auto_join_group' : 'request_to_join_group';
      put(createNotification({ title: t(`group_overview.${text}`) }));
      callback?.();
      if (!isAdmitted) reloadOpenGroup(groupId, tools);
    },
    (failure, _payload, { put }) => {
      put(handleErrorWithMessage(failure, { code: 404, message: t('group_overview.not_found') }));
      put(joinGroupError());
      navigateReplace('/groups');
    },
  ),
  every(
    retractInvitation,
    async ({ groupId, navigatedFromGroupDetails, callback }, tools) => {
      await tools.apiRequest(`groups/${groupId}/revoke_request`, 'DELETE');
      tools.put(retractInvitationSuccess({ groupId }));
      callback?.();
      if (navigatedFromGroupDetails) return reloadOpenGroup(groupId, tools);
      leaveEmptyTab('requested', tools.select(selectGroupOverview).requestedGroupsCount);
    },
    showsToastUnlessAnswered(retractInvitationError),
  ),
];
