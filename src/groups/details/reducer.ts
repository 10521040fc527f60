import { createReducer, isAnyOf } from '@reduxjs/toolkit';
import { completeNames } from '../names.ts';
import type { Group, GroupItem, GroupMember, MemberStatus } from '../records.ts';
import { addResultCases, type GroupResults, noResults } from '../results/reducer.ts';
import * as actions from './actions.ts';

export interface WithGroupDetails {
  groupDetailsReducer: GroupResults & {
    /** The server has said whether the viewer may see what is in the group, or could not say it. */
    isAccessKnown: boolean;
    /** Without an `id` it has not been loaded yet. */
    groupDetails: Partial<Group>;
    /** What the group practises; null before it was loaded. */
    lists: GroupItem[] | null;
    addListModalLoading: boolean;
    /** Without the owner, whom the group itself names; null before they were loaded. */
    members: GroupMember[] | null;
    groupInviteModal: { open: boolean; loading: boolean; activeTabIndex: number; groupId?: number | string };
    /** E-mail addresses and user names that were typed and belong to nobody. */
    inviteMembersForm: { unknownUsers: string[] };
    /** The viewer may not see what is in the group. */
    showEmptyState: boolean;
  };
}
const initialState: WithGroupDetails['groupDetailsReducer'] = {
  isAccessKnown: false,
  groupDetails: {},
  lists: null,
  addListModalLoading: false,
  members: null,
  groupInviteModal: { open: false, loading: false, activeTabIndex: 0 },
  inviteMembersForm: { unknownUsers: [] },
  showEmptyState: false,
  ...noResults,
};

/** The group whose page is open. */
export const groupDetailsReducer = createReducer(initialState, (on) => {
  on.addCase(actions.getGroupDetailsSuccess, (state, { payload }) => {
    state.groupDetails = { ...payload, creator: payload.creator && completeNames(payload.creator) };
    countPeople(state);
  });
  on.addCase(actions.getGroupListsSuccess, (state, { payload }) => {
    state.isAccessKnown = true;
    state.lists = payload;
  });
  on.addCase(actions.getGroupMembersSuccess, (state, { payload }) => {
    state.isAccessKnown = true;
    state.members = payload;
    countPeople(state);
  });
  on.addCase(actions.cleanMembersState, (state) => {
    state.members = null;
  });
  on.addCase(actions.addGroupItems, (state) => {
    state.addListModalLoading = true;
  });
  on.addCase(actions.acceptUserSuccess, (state, { payload }) => {
    const member = state.members?.find(({ id }) => id === payload.userId);
    if (member) member.status = 'is_group_member_but_not_owner';
    countPeople(state);
  });
  on.addCase(actions.declineUserSuccess, (state, { payload }) => removeMember(state, payload.userId));
  on.addCase(actions.toggleGroupInviteModal, (state, { payload: { data, activeTabIndex } }) => {
    state.groupInviteModal = { ...data, activeTabIndex, loading: false };
    state.inviteMembersForm = initialState.inviteMembersForm;
  });
  on.addCase(actions.checkIfUserExistError, ({ inviteMembersForm }, { payload }) => {
    inviteMembersForm.unknownUsers.push(payload.fieldValue);
  });
  on.addCase(actions.inviteUsers, (state) => {
    state.groupInviteModal.loading = true;
  });
  on.addCase(actions.inviteUsersSuccess, ({ groupInviteModal }) => {
    // Closed and opened again meanwhile, it holds other names.
    if (groupInviteModal.loading) groupInviteModal.open = false;
    groupInviteModal.loading = false;
  });
  on.addCase(actions.inviteUsersError, (state) => {
    state.groupInviteModal.loading = false;
  });
  on.addCase(actions.clearInviteUsersForm, (state) => {
    state.inviteMembersForm = initialState.inviteMembersForm;
  });
  on.addCase(actions.clearGroupDetails, () => initialState);
  addResultCases(on);

  on.addMatcher(isAnyOf(actions.getGroupListsError, actions.getGroupMembersError), (state, { payload }) => {
    state.isAccessKnown = true;
    state.showEmptyState = payload.status === 403;
  });
  on.addMatcher(isAnyOf(actions.addGroupItemsSuccess, actions.addGroupItemsError), (state) => {
    state.addListModalLoading = false;
  });
  on.addMatcher(isAnyOf(actions.deleteUserSuccess, actions.revokeUserInviteSuccess), (state, { payload }) =>
    removeMember(state, payload.groupUserId),
  );
});

type State = WithGroupDetails['groupDetailsReducer'];
function removeMember(state: State, userId: number) {
  state.members = state.members?.filter(({ id }) => id !== userId) ?? null;
  countPeople(state);
}
/** The members are newer than the counts that came with the group, or as new. */
function countPeople({ groupDetails, members }: State) {
  if (!members || groupDetails.id === undefined) return;
  const count = (...wanted: MemberStatus[]) => members.filter(({ status }) => wanted.includes(status)).length;
  groupDetails.requested_to_join_count = count('requested_to_join');
  // The owner is not listed.
  groupDetails.total_members = 1 + count('is_group_manager', 'is_group_member_but_not_owner');
}

export const selectGroupPage = (state: WithGroupDetails) => state.groupDetailsReducer;
