/*
 * Loads the user's lists of groups and carries out joining, leaving, deleting and the answers to
 * invitations, turning each outcome into store actions, navigation and notifications. The three
 * loads are tied to cleanGroupOverviewState through until; the changes to a single group are
 * registered with every. Whatever ends something goes through endIfThere, which lets a 404 count
 * as done. Whoever becomes a member ends up in openJoined, and a failed attempt to join or accept
 * first asks isInside whether the user is a member after all.
 */
import { history } from '../../core/addresses/history.ts';
import { leaveForGood, navigate, navigateReplace } from '../../core/addresses/navigation.ts';
import { getErrorText, handleErrorWithMessage } from '../../core/failures/errors.ts';
import { createNotification } from '../../core/failures/toasts.ts';
import { isApiFailure, statusOf } from '../../core/requests/api.ts';
import { t } from '../../core/translation/translation.ts';
import { getUserData } from '../../core/user/actions.ts';
import { every, fetchesLatest, latest, shows, showsToast, until, type WorkerTools } from '../../core/workers.ts';
import { isAt, isGroupOpen } from '../address.ts';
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

/**
 * The API sends ids as numbers; a string does as well, since an id is only put into paths here or
 * handed on.
 */
type Id = number | string;
/** A tab of the overview that has nothing left gives way to the user's groups. */
const leaveEmptyTab = (tab: 'invited' | 'requested', count: number) => {
  // Replacing the address keeps the empty tab out of the history. With a count of 0 on
  // /groups/invited the user lands on /groups/active; with the same count on another tab nothing
  // happens.
  if (count <= 0 && history.location.pathname.includes(`/groups/${tab}`)) navigateReplace('/groups/active');
};

/**
 * Shows on the group's page how the user stands to the group now. Where its owner has answered meanwhile, the page begins
 * anew: the user may see what is in the group.
 */
const reloadOpenGroup = (groupId: Id, { put }: WorkerTools, isAnswered = false) => {
  // Comes before the check of the address, so the user data is renewed even if the group's page is
  // not open.
  if (isAnswered) put(getUserData());
  if (!isGroupOpen(groupId)) return;
  // An answer replaces the page as a whole; without one it is enough to fetch the details again.
  if (isAnswered) navigateReplace(`/groups/${groupId}`);
  else put(getGroupDetails({ groupId }));
};

/** Whoever follows a link into a group may have been there for long. */
async function isInside(groupId: Id, { apiRequest }: WorkerTools) {
  // Ownership is read from is_owner, not from the status. Someone who has merely asked to join or
  // was invited counts as outside, as does a status of null.
  try {
    const { data } = await apiRequest<{ group: Group }>(`groups/${groupId}`);
    const { is_owner, status } = data.group;
    return is_owner || status === 'is_group_manager' || status === 'is_group_member_but_not_owner';
  } catch (failure) {
    // If the API refuses the group, the user counts as outside and the caller goes on with its own
    // failure. Anything else, such as a programming error, is thrown on.
    if (isApiFailure(failure)) return false;
    throw failure;
  }
}

/**
 * Ends a group, or how the user stands to it. Tells whether there was anything to end: it may have been done in another
 * tab, by the group's owner, or by a request whose reply got lost.
 */
async function endIfThere(path: string, { apiRequest }: WorkerTools) {
  try {
    await apiRequest(path, 'DELETE');
    return true;
  } catch (failure) {
    // deleteGroup and leaveGroup ignore the result and finish as usual, while declineInvitation
    // and retractInvitation take false to mean that the owner has answered.
    if (statusOf(failure) === 404) return false;
    throw failure;
  }
}

/** Back must not lead to the link that has made the user a member. Whoever has gone on meanwhile stays there. */
function openJoined(groupId: Id, { put, isHere }: WorkerTools) {
  if (isGroupOpen(groupId)) navigateReplace(`/groups/${groupId}`);
  else if (isHere()) navigate(`/groups/${groupId}`);
  // Asked for in each case, even if the user stays elsewhere, because the membership has changed.
  put(getUserData());
}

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
      async (_payload, tools) => {
        const { data: invitedGroups } = await tools.apiRequest<GroupsOverview>('groups/invited');
        tools.put(getInvitedGroupsSuccess({ invitedGroups }));
        // Takes the count from the reply, so nothing has to be read back from the store.
        leaveEmptyTab('invited', invitedGroups.invited_groups_count);
      },
      shows('page-blocking', getInvitedGroupsError),
    ),
  ),
  until(
    cleanGroupOverviewState,
    latest(
      getRequestedGroups,
      async (_payload, tools) => {
        const { data: requestedGroups } = await tools.apiRequest<GroupsOverview>('groups/requested');
        tools.put(getRequestedGroupsSuccess({ requestedGroups }));
        leaveEmptyTab('requested', requestedGroups.requested_groups_count);
      },
      shows('page-blocking', getRequestedGroupsError),
    ),
  ),

  every(
    deleteGroup,
    async ({ groupId, route = '/groups/active', callback }, tools) => {
      const { put } = tools;
      // A failure other than 404 is thrown here, so nobody is led away from a group that still
      // exists.
      await endIfThere(`groups/${groupId}`, tools);
      // The group's address is left before deleteGroupSuccess tells the store that the group is
      // gone.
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
    async ({ groupId, route = '/groups/active', callback }, tools) => {
      const { put } = tools;
      await endIfThere(`groups/${groupId}/leave_group`, tools);
      leaveForGood([`/groups/${groupId}`], route);
      put(getUserData());
      put(leaveGroupSuccess({ groupId }));
      callback?.();
    },
    showsToast(leaveGroupError),
  ),

  every(
    acceptInvitation,
    async ({ groupId, callback }, tools) => {
      const { apiRequest, put } = tools;
      await apiRequest(`groups/${groupId}/accept_invite`, 'POST');
      put(acceptInvitationSuccess({ groupId }));
      openJoined(groupId, tools);
      put(createNotification({ title: t('group_overview.accept_invitation') }));
      callback?.();
    },
    async (failure, payload, tools) => {
      const { groupId } = payload;
      // Must come before the toast: someone who is already a member gets the group, not an error.
      if (await isInside(groupId, tools)) return openJoined(groupId, tools);
      // showsToast returns a handler, which is called by hand here because more steps follow it.
      showsToast(acceptInvitationError)(failure, payload, tools);
      // The page of the link is empty.
      if (isAt(`/groups/${groupId}/accept`)) return navigateReplace('/groups');
      if (statusOf(failure) !== 404) return;
      // The invitation was withdrawn.
      reloadOpenGroup(groupId, tools, true);
      // Fetches the list again without the withdrawn invitation; if that was the last one, this
      // load also leaves the tab.
      if (isAt('/groups/invited')) tools.put(getInvitedGroups());
    },
  ),
  every(
    declineInvitation,
    async ({ groupId, navigatedFromGroupDetails, callback }, tools) => {
      // endIfThere returns false when there was no invitation left, hence the negation.
      const isAnswered = !(await endIfThere(`groups/${groupId}/reject_invite`, tools));
      tools.put(declineInvitationSuccess({ groupId }));
      callback?.();
      if (navigatedFromGroupDetails) return reloadOpenGroup(groupId, tools, isAnswered);
      // Read only after declineInvitationSuccess was put, so that the count is the one held after
      // the decline.
      leaveEmptyTab('invited', tools.select(selectGroupOverview).invitedGroupsCount);
    },
    showsToast(declineInvitationError),
  ),

  every(
    joinGroup,
    async ({ groupId, navigatedFromGroupDetails, query, callback, errorCallback }, tools) => {
      const { apiRequest, put, isHere } = tools;
      // Without a key the body stays empty and the request is an ordinary one. A key from the link
      // is sent as auto_join_secret.
      const body = query?.key === undefined ? {} : { auto_join_secret: query.key };
      const { data } = await apiRequest<JoinReply>(`groups/${groupId}/request_to_join`, 'POST', body);
      // A refusal can also arrive as an ordinary reply with success false, which does not reach
      // the failure handler below.
      if (!data.success) {
        put(joinGroupError());
        errorCallback?.();
        // Skipped on the group's own page, where the user stays and only sees the notification.
        if (!navigatedFromGroupDetails && (await isInside(groupId, tools))) return openJoined(groupId, tools);
        if (!navigatedFromGroupDetails && isHere()) navigateReplace('/');
        return put(createNotification({ title: data.error || getErrorText(undefined, 'title'), error: true }));
      }
      put(joinGroupSuccess());
      const isAdmitted = data.status === 'is_group_member_but_not_owner';
      // Someone on the group's page who still has to wait for the owner is not led anywhere; the
      // details are fetched again at the end instead.
      if (isAdmitted || !navigatedFromGroupDetails) openJoined(groupId, tools);
      const text = isAdmitted ? 'request_to_auto_join_group' : 'request_to_join_group';
      put(createNotification({ title: t(`group_overview.${text}`) }));
      callback?.();
      // isAnswered keeps its default of false: the owner has not decided yet, so the open page
      // only fetches its details.
      if (!isAdmitted) reloadOpenGroup(groupId, tools);
    },
    async (failure, { groupId }, tools) => {
      const { put, isHere } = tools;
      // The request may fail for someone who is a member already, so this is asked before any
      // error is shown.
      if (await isInside(groupId, tools)) return openJoined(groupId, tools);
      put(handleErrorWithMessage(failure, { code: 404, message: t('group_overview.not_found') }));
      put(joinGroupError());
      if (isHere()) navigateReplace('/groups');
    },
  ),
  every(
    retractInvitation,
    async ({ groupId, navigatedFromGroupDetails, callback }, tools) => {
      const isAnswered = !(await endIfThere(`groups/${groupId}/revoke_request`, tools));
      tools.put(retractInvitationSuccess({ groupId }));
      callback?.();
      if (navigatedFromGroupDetails) return reloadOpenGroup(groupId, tools, isAnswered);
      // As with declining, the count is read after the success action was put.
      leaveEmptyTab('requested', tools.select(selectGroupOverview).requestedGroupsCount);
    },
    showsToast(retractInvitationError),
  ),
];
