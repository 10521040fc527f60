import { createAction } from '@reduxjs/toolkit';
import type { GroupsOverview } from '../records.ts';

type Id = number | string;
/** What a user does with a group as a whole. */
interface GroupAction {
  groupId: Id;
  /** Called once the server has agreed, for pages that show the group in a list of their own. */
  callback?: () => void;
  /** Called when it has failed: what was pressed can be pressed again. */
  errorCallback?: () => void;
}
interface GroupActionFromPage extends GroupAction {
  /** Stay where the user is; if that is the group's page, it shows how the user stands to the group now. */
  navigatedFromGroupDetails?: boolean;
}
/** What has been done, for the lists that hold the group. */
interface GroupChange {
  groupId: Id;
}

/** The groups of the user, or those of one subject. */
export const getActiveGroups = createAction<{ subjectId?: Id }>('GET_ACTIVE_GROUPS_REQUEST');
export const getActiveGroupsSuccess = createAction<{ activeGroups: GroupsOverview }>('GET_ACTIVE_GROUPS_SUCCESS');
export const getActiveGroupsError = createAction('GET_ACTIVE_GROUPS_ERROR');
export const getInvitedGroups = createAction('GET_INVITED_GROUPS_REQUEST');
export const getInvitedGroupsSuccess = createAction<{ invitedGroups: GroupsOverview }>('GET_INVITED_GROUPS_SUCCESS');
export const getInvitedGroupsError = createAction('GET_INVITED_GROUPS_ERROR');
export const getRequestedGroups = createAction('GET_REQUESTED_GROUPS_REQUEST');
export const getRequestedGroupsSuccess = createAction<{ requestedGroups: GroupsOverview }>(
  'GET_REQUESTED_GROUPS_SUCCESS',
);
export const getRequestedGroupsError = createAction('GET_REQUESTED_GROUPS_ERROR');

/** Deletes the group for everybody, and then opens `route`. */
export const deleteGroup = createAction<GroupAction & { route?: string }>('DELETE_GROUP_REQUEST');
export const deleteGroupSuccess = createAction<GroupChange>('DELETE_GROUP_SUCCESS');
export const deleteGroupError = createAction('DELETE_GROUP_ERROR');
export const leaveGroup = createAction<GroupAction & { route?: string }>('LEAVE_GROUP_REQUEST');
export const leaveGroupSuccess = createAction<GroupChange>('LEAVE_GROUP_SUCCESS');
export const leaveGroupError = createAction('LEAVE_GROUP_ERROR');

/** Opens the group once the invitation is accepted. */
export const acceptInvitation = createAction<GroupAction>('ACCEPT_INVITATION_REQUEST');
export const acceptInvitationSuccess = createAction<GroupChange>('ACCEPT_INVITATION_SUCCESS');
export const acceptInvitationError = createAction('ACCEPT_INVITATION_ERROR');
export const declineInvitation = createAction<GroupActionFromPage>('DECLINE_INVITATION_REQUEST');
export const declineInvitationSuccess = createAction<GroupChange>('DECLINE_INVITATION_SUCCESS');
export const declineInvitationError = createAction('DECLINE_INVITATION_ERROR');

/** Asks to become a member. `query` is that of a join link, whose key can admit at once. */
export const joinGroup = createAction<GroupActionFromPage & { query?: { key?: string } }>('JOIN_GROUP_REQUEST');
export const joinGroupSuccess = createAction('JOIN_GROUP_SUCCESS');
export const joinGroupError = createAction('JOIN_GROUP_ERROR');
/** Withdraws the user's own request to join. */
export const retractInvitation = createAction<GroupActionFromPage>('RETRACT_INVITATION_REQUEST');
export const retractInvitationSuccess = createAction<GroupChange>('RETRACT_INVITATION_SUCCESS');
export const retractInvitationError = createAction('RETRACT_INVITATION_ERROR');

/** Opens or closes the overview's own question whether an invitation or request is to go. */
export const handleConfirmationModal = createAction<{ status: boolean }>('HANDLE_CONFIRMATION_MODAL');
export const cleanGroupOverviewState = createAction('CLEAN_GROUP_OVERVIEW_STATE');
