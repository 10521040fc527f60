import { createAction } from '@reduxjs/toolkit';
import type { Group, GroupItem, GroupItemRef, GroupMember } from '../records.ts';

type Id = number | string;
interface Changing {
  groupId: Id;
  /** Called when it has failed: what was pressed can be pressed again. */
  errorCallback?: () => void;
}
/** The period whose results are counted. */
export type ResultRange = 'week' | 'month' | 'year' | 'all';

export const getGroupDetails = createAction<{ groupId: Id }>('GET_GROUP_DETAILS_REQUEST');
export const getGroupDetailsSuccess = createAction<Group>('GET_GROUP_DETAILS_SUCCESS');
export const getGroupDetailsError = createAction('GET_GROUP_DETAILS_ERROR');
export const clearGroupDetails = createAction('CLEAR_GROUP_DETAILS');

export const getGroupLists = createAction<{ groupId: Id }>('GET_GROUP_LISTS_REQUEST');
export const getGroupListsSuccess = createAction<GroupItem[]>('GET_GROUP_LISTS_SUCCESS');
/** With the status of the answer: 403 for those who may not see what is in the group. */
export const getGroupListsError = createAction<{ status?: number }>('GET_GROUP_LISTS_ERROR');
export const addGroupItems = createAction<{ id: Id; practiceableItems: GroupItemRef[] }>('GROUP_ADD_ITEMS_REQUEST');
export const addGroupItemsSuccess = createAction('GROUP_ADD_ITEMS_SUCCESS');
export const addGroupItemsError = createAction('GROUP_ADD_ITEMS_ERROR');
export const deleteListFromGroupRequest = createAction<{
  data: GroupItemRef & { groupId: Id };
  errorCallback?: () => void;
}>('DELETE_LIST_FROM_GROUP_REQUEST');
export const deleteListFromGroupError = createAction('DELETE_LIST_FROM_GROUP_ERROR');

/** All people of the group, with how much they practised in the period: "all" unless given. */
export const getGroupMembers = createAction<{ groupId: Id; range?: ResultRange }>('GET_GROUP_MEMBERS_REQUEST');
export const getGroupMembersSuccess = createAction<GroupMember[]>('GET_GROUP_MEMBERS_SUCCESS');
export const getGroupMembersError = createAction<{ status?: number }>('GET_GROUP_MEMBERS_ERROR');
export const cleanMembersState = createAction('CLEAN_MEMBERS_STATE');

/** Removes somebody from the group, or with `isRole` only takes the role of a co-manager away. */
export const deleteUser = createAction<Changing & { groupUserId: number; isRole?: boolean; callback?: () => void }>(
  'DELETE_USER_FROM_GROUP_REQUEST',
);
export const deleteUserSuccess = createAction<{ groupUserId: number }>('DELETE_USER_FROM_GROUP_SUCCESS');
export const deleteUserError = createAction('DELETE_USER_FROM_GROUP_ERROR');
export const promoteGroupUserToManager = createAction<Changing & { user: GroupMember; callback?: () => void }>(
  'PROMOTE_GROUP_USER_TO_MANAGER',
);
export const promoteGroupUserToManagerFinal = createAction('PROMOTE_GROUP_USER_TO_MANAGER_FINAL');

/** Lets somebody in who has asked. */
export const acceptUser = createAction<Changing & { userId: number; firstName?: string; lastName?: string }>(
  'ACCEPT_USER_REQUEST',
);
export const acceptUserSuccess = createAction<{ userId: number }>('ACCEPT_USER_SUCCESS');
export const acceptUserError = createAction('ACCEPT_USER_ERROR');
export const declineUser = createAction<Changing & { userId: number }>('DECLINE_USER_REQUEST');
export const declineUserSuccess = createAction<{ userId: number }>('DECLINE_USER_SUCCESS');
export const declineUserError = createAction('DECLINE_USER_ERROR');
export const revokeUserInvite = createAction<Changing & { groupUserId: number }>('REVOKE_USER_INVITE_REQUEST');
export const revokeUserInviteSuccess = createAction<{ groupUserId: number }>('REVOKE_USER_INVITE_SUCCESS');
export const revokeUserInviteError = createAction('REVOKE_USER_INVITE_ERROR');

/** The dialog that invites people: by the group's link (tab 0), or by e-mail (tab 1). */
export const toggleGroupInviteModal = createAction(
  'TOGGLE_GROUP_INVITE_MODAL',
  (data: { open: boolean; groupId?: Id }, activeTabIndex = 0) => ({ payload: { data, activeTabIndex } }),
);
/** Asks whether somebody with this e-mail address or user name has an account. */
export const checkIfUserExistRequest = createAction<{ fieldValue: string; fieldType: 'email' | 'username' }>(
  'CHECK_IF_USER_EXIST_REQUEST',
);
/** Nobody has it. */
export const checkIfUserExistError = createAction<{ fieldValue: string }>('CHECK_IF_USER_EXIST_ERROR');
export const inviteUsers = createAction<{
  groupId: Id;
  emails: string[];
  usernames: string[];
  isOnMembersPage: boolean;
}>('INVITE_USERS_REQUEST');
export const inviteUsersSuccess = createAction('INVITE_USERS_SUCCESS');
export const inviteUsersError = createAction('INVITE_USERS_ERROR');
export const clearInviteUsersForm = createAction('CLEAR_INVITE_USERS_FORM');
