/*
 * Carries out the requests of the group page: each watcher pairs an action with calls to the
 * server and with a way to report failure. Results go back as actions, from which the reducer
 * updates the lists, the counts and the loading flags. The store holds one open group and most
 * success actions name only a user, so after each wait a worker asks `isGroupOpen` before it
 * touches the page. Notifications are put whether or not the group is still open.
 */
import type { UnknownAction } from '@reduxjs/toolkit';
import { handleError } from '../../core/failures/errors.ts';
import { createNotification } from '../../core/failures/toasts.ts';
import { statusOf } from '../../core/requests/api.ts';
import { truncateText } from '../../core/text/titles.ts';
import { t } from '../../core/translation/translation.ts';
import { every, type Fail, fetchesLatest, shows, showsToast, until, type WorkerTools } from '../../core/workers.ts';
import { tellOfHidden } from '../../lists/shared/tellOfHidden.ts';
import { isGroupOpen } from '../address.ts';
import type { Group, GroupItem, GroupMember, InvitationBody } from '../records.ts';
import {
  acceptUser,
  acceptUserError,
  acceptUserSuccess,
  addGroupItems,
  addGroupItemsError,
  addGroupItemsSuccess,
  checkIfUserExistError,
  checkIfUserExistRequest,
  clearGroupDetails,
  declineUser,
  declineUserError,
  declineUserSuccess,
  deleteListFromGroupError,
  deleteListFromGroupRequest,
  deleteUser,
  deleteUserError,
  deleteUserSuccess,
  getGroupDetails,
  getGroupDetailsError,
  getGroupDetailsSuccess,
  getGroupLists,
  getGroupListsError,
  getGroupListsSuccess,
  getGroupMembers,
  getGroupMembersError,
  getGroupMembersSuccess,
  inviteUsers,
  inviteUsersError,
  inviteUsersSuccess,
  promoteGroupUserToManager,
  promoteGroupUserToManagerFinal,
  revokeUserInvite,
  revokeUserInviteError,
  revokeUserInviteSuccess,
} from './actions.ts';
import { selectGroupPage } from './reducer.ts';

/** How long an accepted member stays among those who asked: as long as the news is read. */
const acceptedMs = 3000;

/**
 * The page has its own words for those who may not see what is in the group. Other failures show on the tabs that need
 * what was asked for, and not on another one that was opened meanwhile.
 */
const showsUnlessRefused =
  (
    end: typeof getGroupListsError | typeof getGroupMembersError,
    ...tabs: string[]
  ): Fail<{ groupId: number | string }> =>
  (failure, { groupId }, { put, select }) => {
    // Three outcomes: a 404 while the group itself has no `id` blocks the page, a 403 shows no
    // error here, and anything else blocks the content if one of the given tabs is open. A 500 for
    // the members, for example, shows on 'members' but not on 'exercises'.
    const status = statusOf(failure);
    // Of a group that does not exist, this answer can come last: it must not take the place of the page's own.
    const isGroupMissing = status === 404 && select(selectGroupPage).groupDetails.id === undefined;
    if (isGroupMissing) put(handleError(failure, 'page-blocking'));
    else if (status !== 403 && tabs.some((tab) => isGroupOpen(groupId, tab)))
      put(handleError(failure, 'content-blocking'));
    // Put in every case, because the reducer learns from it that access is settled: 403 turns
    // `showEmptyState` on, any other status turns it off.
    put(end({ status }));
  };

/**
 * 404 means that the person has gone, or stands to the group in another way: somebody else was faster, or a reply got
 * lost. The page shows who is there now.
 */
const showsToastUnlessChanged =
  (end: () => UnknownAction): Fail<{ groupId: number | string; errorCallback?: () => void }> =>
  (failure, payload, tools) => {
    // Only a 404 is handled here; the other failures keep the usual toast.
    if (statusOf(failure) !== 404) return showsToast(end)(failure, payload, tools);
    // The end action and the callback still run, as nothing else tells the waiting button or row
    // that the request is over. Only the toast is replaced, by a fresh list of members.
    tools.put(end());
    payload.errorCallback?.();
    if (isGroupOpen(payload.groupId, 'members')) tools.put(getGroupMembers({ groupId: payload.groupId }));
  };

/**
 * The three fetches of the page are bound to `clearGroupDetails`, the action that resets the
 * reducer. The changes are not bound to it: they go on after the page is left, which is why they
 * check for the open group themselves.
 */
export const groupDetailsWatchers = [
  until(
    clearGroupDetails,
    fetchesLatest(
      getGroupDetails,
      ({ groupId }) => [`groups/${groupId}`],
      ({ group, breadcrumbs }: { group: Group; breadcrumbs: Group['breadcrumbs'] }) =>
        getGroupDetailsSuccess({ ...group, breadcrumbs }),
      shows('page-blocking', getGroupDetailsError),
    ),
  ),

  until(
    clearGroupDetails,
    fetchesLatest(
      getGroupLists,
      ({ groupId }) => [`groups/${groupId}/practiceable_items`],
      ({ practiceable_items }: { practiceable_items: GroupItem[] }) => getGroupListsSuccess(practiceable_items),
      showsUnlessRefused(getGroupListsError, 'exercises', 'results/per-exercises'),
    ),
  ),
  every(
    addGroupItems,
    async ({ id, practiceableItems }, tools) => {
      // A refused request throws, so nothing below runs and `addGroupItemsError` ends the loading
      // instead.
      await tools.apiRequest(`groups/${id}/add_practiceable_items`, 'PATCH', { practiceable_items: practiceableItems });
      tools.put(addGroupItemsSuccess());
      // No tab is named, so the lists are fetched again on whichever tab of the group is open; the
      // results per exercise need them too.
      if (isGroupOpen(id)) tools.put(getGroupLists({ groupId: id }));
      const title = t('group_details.add_exercise_to_group', { count: practiceableItems.length });
      tools.put(createNotification({ title }));
      await tellOfHidden(practiceableItems, tools);
    },
    shows('notification', addGroupItemsError),
  ),
  every(
    deleteListFromGroupRequest,
    async ({ data: { groupId, id, type } }, tools) => {
      await tools.apiRequest(`groups/${groupId}/remove_practiceable_item`, 'POST', { practiceable_item: { type, id } });
      tools.put(createNotification({ title: t('group_details.actions.success_list_delete_notification') }));
      if (isGroupOpen(groupId)) tools.put(getGroupLists({ groupId }));
    },
    showsToast(deleteListFromGroupError),
  ),

  until(
    clearGroupDetails,
    fetchesLatest(
      getGroupMembers,
      ({ groupId, range = 'all' }) => [`groups/${groupId}/users`, 'GET', { range }],
      ({ users }: { users: GroupMember[] }) => getGroupMembersSuccess(users),
      showsUnlessRefused(getGroupMembersError, 'members', 'results/per-members'),
    ),
  ),
  every(
    deleteUser,
    async ({ groupId, groupUserId, isRole, callback }, tools) => {
      // `endRole` may return without having deleted anything, when the role was already gone. That
      // counts as success, and the steps below run as usual.
      if (isRole) await endRole(groupId, groupUserId, tools);
      else await tools.apiRequest(`groups/${groupId}/users/${groupUserId}`, 'DELETE');
      // The success action carries no group. Put after a switch to another group, it would remove
      // the same person from that group's list.
      if (!isGroupOpen(groupId)) return;
      tools.put(deleteUserSuccess({ groupUserId }));
      callback?.();
    },
    showsToastUnlessChanged(deleteUserError),
  ),
  every(
    promoteGroupUserToManager,
    async ({ groupId, user, callback }, { apiRequest, put }) => {
      await apiRequest(`groups/${groupId}/users/${user.id}/promote_to_manager`, 'POST');
      // The callback belongs to the page of this group, so it is skipped once another is open; the
      // notification is not.
      if (isGroupOpen(groupId)) callback?.();
      const name = truncateText(user.first_name);
      put(createNotification({ title: t('group_details.set_manager_role_notification', { name }) }));
      // The same action ends the request after a failure, so it says that the request is over and
      // not that it succeeded.
      put(promoteGroupUserToManagerFinal());
    },
    showsToastUnlessChanged(promoteGroupUserToManagerFinal),
  ),
  every(
    acceptUser,
    async ({ groupId, userId, firstName, lastName }, tools) => {
      await tools.apiRequest(`groups/${groupId}/users/${userId}/accept_request`, 'POST');
      const title = t('group_details.accept_user_notification', { firstName, lastName });
      tools.put(createNotification({ title }));
      // The check for the open group comes after this wait, since the user can leave within the
      // three seconds. If the members were fetched again meanwhile, the person already has the new
      // status and the action changes nothing.
      await new Promise((resolve) => setTimeout(resolve, acceptedMs));
      if (isGroupOpen(groupId)) tools.put(acceptUserSuccess({ userId }));
    },
    showsToastUnlessChanged(acceptUserError),
  ),
  every(
    declineUser,
    async ({ groupId, userId }, tools) => {
      await tools.apiRequest(`groups/${groupId}/users/${userId}/reject_request`, 'DELETE');
      if (isGroupOpen(groupId)) tools.put(declineUserSuccess({ userId }));
    },
    showsToastUnlessChanged(declineUserError),
  ),
  every(
    revokeUserInvite,
    async ({ groupId, groupUserId }, tools) => {
      await tools.apiRequest(`groups/${groupId}/users/${groupUserId}/retract_invite`, 'DELETE');
      if (isGroupOpen(groupId)) tools.put(revokeUserInviteSuccess({ groupUserId }));
    },
    showsToastUnlessChanged(revokeUserInviteError),
  ),

  every(
    checkIfUserExistRequest,
    async (user, tools) => {
      // Only a definite "no" marks the name as unknown. Any other failure is thrown by `isKnown`
      // and ignored here, because `inviteUsers` asks again before it sends anything.
      if (!(await isKnown(user, tools))) tools.put(checkIfUserExistError({ fieldValue: user.fieldValue }));
    },
    shows('ignore'),
  ),
  every(
    inviteUsers,
    async ({ groupId, emails, usernames, isOnMembersPage }, tools) => {
      // E-mail addresses come first and user names after them, in one array, so that an answer can
      // be matched to its entry by index.
      const users: Invited[] = [
        ...emails.map((fieldValue) => ({ fieldValue, fieldType: 'email' as const })),
        ...usernames.map((fieldValue) => ({ fieldValue, fieldType: 'username' as const })),
      ];
      // `Promise.all` keeps the order of `users` whatever order the replies come in. With one
      // address and two user names, the answers true, false, true make the first user name the
      // unknown one. If one of the questions fails other than with 404, all of it is rejected and
      // nobody is invited.
      const answers = await Promise.all(users.map((user) => isKnown(user, tools)));
      const unknown = users.filter((_user, index) => !answers[index]);
      for (const { fieldValue } of unknown) tools.put(checkIfUserExistError({ fieldValue }));
      // A single unknown entry stops the whole invitation. The error action only ends the loading,
      // so the dialog stays open with the unknown names marked.
      if (unknown.length) return tools.put(inviteUsersError());
      const body: InvitationBody = { emails, user_names: usernames };
      await tools.apiRequest(`groups/${groupId}/invite_by_email`, 'POST', { ...body });
      if (isOnMembersPage && isGroupOpen(groupId)) tools.put(getGroupMembers({ groupId }));
      tools.put(createNotification({ title: t('group_details.invite_user_notification') }));
      // Has to come while `loading` is still set: the reducer closes the dialog only then, and
      // leaves one that was reopened meanwhile alone.
      tools.put(inviteUsersSuccess());
    },
    shows('notification', inviteUsersError),
  ),
];

/**
 * Makes a co-manager a plain member. The same request throws a plain member out, so it goes only to somebody who still has
 * the role: another tab may have ended it, or a request whose reply got lost.
 */
async function endRole(groupId: number | string, userId: number, { apiRequest }: WorkerTools) {
  // Asks the server each time instead of reading the store, whose list may be older than a change
  // made elsewhere.
  const hasRole = async () => {
    const { data } = await apiRequest<{ users: GroupMember[] }>(`groups/${groupId}/users`, 'GET', { range: 'all' });
    return data.users.some(({ id, status }) => id === userId && status === 'is_group_manager');
  };
  if (!(await hasRole())) return;
  try {
    await apiRequest(`groups/${groupId}/users/${userId}`, 'DELETE');
  } catch (failure) {
    // After a failed request the role decides. If it is gone, the deletion took effect and the
    // failure is dropped; if it is still there, the first failure is passed on. Should this second
    // question fail, its own failure is thrown instead.
    if (await hasRole()) throw failure;
  }
}

/**
 * Taken from the action's payload, so that the check while typing and the check before sending
 * share one shape.
 */
type Invited = ReturnType<typeof checkIfUserExistRequest>['payload'];

/** A user name goes into the address, an e-mail address does not. */
async function isKnown({ fieldValue, fieldType }: Invited, { apiRequest }: WorkerTools) {
  try {
    if (fieldType === 'username')
      await apiRequest('users/exists', 'GET', { user_name: fieldValue }, { mayBeEmpty: true });
    else await apiRequest('users/exists', 'POST', { email: fieldValue });
    // The answer's body is not read: any successful reply means that the user exists.
    return true;
  } catch (failure) {
    // Other failures must not pass for "unknown", or a lost connection would mark every name as
    // belonging to nobody.
    if (statusOf(failure) === 404) return false;
    throw failure;
  }
}
