/*
 * Holds the lists behind the groups overview, the two counts for its tabs, the confirmation
 * dialog's flags and the state of the create dialog. A loaded list replaces the earlier one and
 * refreshes both counts, whichever list it was. Successful actions on a group then adjust lists
 * and counts locally, without a new fetch. Several handlers can run for one action: first its
 * case, then the matchers in the order they were added.
 */
import { createReducer, isAnyOf } from '@reduxjs/toolkit';
import { addCreateGroupCases, type CreateGroupState, closedDialog } from '../createGroup/state.ts';
import type { GroupCard, GroupsOverview } from '../records.ts';
import * as overview from './actions.ts';

export interface WithGroupOverview {
  groupOverviewReducer: CreateGroupState & {
    /** A list of groups is loading. */
    loading: boolean;
    /**
     * Null means not loaded yet, as opposed to loaded with empty lists.
     */
    activeGroups: Pick<GroupsOverview, 'groups' | 'license_groups'> | null;
    invitedGroups: GroupCard[];
    requestedGroups: GroupCard[];
    requestedGroupsCount: number;
    invitedGroupsCount: number;
    isConfirmationModalOpen: boolean;
    /** What was confirmed there is under way. */
    confirmationLoading: boolean;
  };
}
type State = WithGroupOverview['groupOverviewReducer'];

/**
 * loading begins as true, so the first render shows placeholders and not an empty list.
 */
const initialState: State = {
  loading: true,
  activeGroups: null,
  invitedGroups: [],
  requestedGroups: [],
  requestedGroupsCount: 0,
  invitedGroupsCount: 0,
  isConfirmationModalOpen: false,
  confirmationLoading: false,
  ...closedDialog,
};

export const groupOverviewReducer = createReducer(initialState, (on) => {
  on.addCase(overview.getActiveGroupsSuccess, (state, { payload: { activeGroups } }) => ({
    ...state,
    ...readCounts(activeGroups),
    activeGroups,
  }));
  on.addCase(overview.getInvitedGroupsSuccess, (state, { payload: { invitedGroups } }) => ({
    ...state,
    ...readCounts(invitedGroups),
    invitedGroups: invitedGroups.groups,
  }));
  on.addCase(overview.getRequestedGroupsSuccess, (state, { payload: { requestedGroups } }) => ({
    ...state,
    ...readCounts(requestedGroups),
    requestedGroups: requestedGroups.groups,
  }));
  on.addCase(overview.handleConfirmationModal, (state, { payload }) => {
    state.isConfirmationModalOpen = payload.status;
  });
  // The count is lowered on its own and not taken from the list's length, because the list may not
  // have been loaded: after fetching just the active groups, requestedGroups is [] while the count
  // may be 2, and then becomes 1. The matcher at the end also runs for this action and ends
  // confirmationLoading.
  on.addCase(overview.retractInvitationSuccess, (state, { payload }) => {
    state.isConfirmationModalOpen = false;
    state.requestedGroups = without(payload.groupId, state.requestedGroups);
    state.requestedGroupsCount--;
  });
  // The action carries no group, so only the count can grow; the card itself appears with the next
  // getRequestedGroups.
  on.addCase(overview.joinGroupSuccess, (state) => {
    state.loading = false;
    state.requestedGroupsCount++;
  });
  // Resets the create dialog too, since closedDialog is part of the initial state.
  on.addCase(overview.cleanGroupOverviewState, () => initialState);

  // Has to come before the first addMatcher, because Redux Toolkit's builder throws if addCase is
  // called after it.
  addCreateGroupCases(on);

  on.addMatcher(isAnyOf(overview.getActiveGroups, overview.getInvitedGroups, overview.getRequestedGroups), (state) => {
    state.loading = true;
  });
  on.addMatcher(
    isAnyOf(overview.getActiveGroupsError, overview.getInvitedGroupsError, overview.getRequestedGroupsError),
    (state) => {
      state.loading = false;
    },
  );
  on.addMatcher(isAnyOf(overview.deleteGroupSuccess, overview.leaveGroupSuccess), (state, { payload }) => {
    state.isConfirmationModalOpen = false;
    // The defaults cover both a state that is still null and a reply without one of the lists. A
    // null state is left null, so that it doesn't pass for loaded. The new object keeps nothing
    // but the two lists.
    const { groups = [], license_groups = [] } = state.activeGroups ?? {};
    if (state.activeGroups)
      state.activeGroups = {
        groups: without(payload.groupId, groups),
        license_groups: without(payload.groupId, license_groups),
      };
  });
  on.addMatcher(isAnyOf(overview.acceptInvitationSuccess, overview.declineInvitationSuccess), (state, { payload }) => {
    state.isConfirmationModalOpen = false;
    state.invitedGroups = without(payload.groupId, state.invitedGroups);
    state.invitedGroupsCount--;
  });
  on.addMatcher(isAnyOf(overview.declineInvitation, overview.retractInvitation), (state) => {
    state.confirmationLoading = true;
  });
  // Failure counts here as well, or the submit button would go on loading after an error.
  on.addMatcher(
    isAnyOf(
      overview.declineInvitationSuccess,
      overview.declineInvitationError,
      overview.retractInvitationSuccess,
      overview.retractInvitationError,
    ),
    (state) => {
      state.confirmationLoading = false;
    },
  );
});

/**
 * Spread into the state by the three list successes, which is why it also ends loading. With 2
 * requests and 1 invitation in the reply, both tabs get their number even if only the active
 * groups were fetched.
 */
const readCounts = ({ requested_groups_count, invited_groups_count }: GroupsOverview) => ({
  loading: false,
  requestedGroupsCount: requested_groups_count,
  invitedGroupsCount: invited_groups_count,
});
/** Numbers out of an address are texts. */
const without = (groupId: number | string, groups: GroupCard[]) =>
  groups.filter(({ id }) => String(id) !== String(groupId));

export const selectGroupOverview = (state: WithGroupOverview) => state.groupOverviewReducer;
