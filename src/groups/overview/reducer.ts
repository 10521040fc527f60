import { createReducer, isAnyOf } from '@reduxjs/toolkit';
import type { EducationType, School } from '../../accounts/records.ts';
import type { UserDetails } from '../../accounts/settings/records.ts';
import { toggleCreateGroupModal } from '../actions.ts';
import * as settings from '../createGroup/actions.ts';
import type { GroupCard, GroupsOverview, Institute } from '../records.ts';
import * as overview from './actions.ts';

export interface WithGroupOverview {
  groupOverviewReducer: {
    /** A list of groups is loading. */
    loading: boolean;
    activeGroups: Pick<GroupsOverview, 'groups' | 'license_groups'> | null;
    invitedGroups: GroupCard[];
    requestedGroups: GroupCard[];
    requestedGroupsCount: number;
    invitedGroupsCount: number;
    isConfirmationModalOpen: boolean;
    /** What was confirmed there is under way. */
    confirmationLoading: boolean;
    /** The dialog that makes or changes a group; all that follows belongs to it. */
    createGroupModal: { loading: boolean; open: boolean; subjectId?: number | string; isFromAddListModal?: boolean };
    createGroupInfo: settings.GroupInfo;
    /** Null until they have loaded, or could not be. */
    educationTypes: EducationType[] | null;
    institutes: Institute[] | null;
    /** The user's own education; null as above. */
    userData: UserDetails | null;
    schools: School[];
    schoolsLoading: boolean;
  };
}
type State = WithGroupOverview['groupOverviewReducer'];

const newGroup = {
  createGroupInfo: {
    edit: false,
    groupId: null,
    title: null,
    subject: null,
    educationType: null,
    level: null,
    grade: null,
    school: null,
    shared: true,
    auto_join: true,
    type: null,
  },
  educationTypes: null,
  institutes: null,
  userData: null,
  schools: [],
  schoolsLoading: false,
} satisfies Partial<State>;
const initialState: State = {
  loading: true,
  activeGroups: null,
  invitedGroups: [],
  requestedGroups: [],
  requestedGroupsCount: 0,
  invitedGroupsCount: 0,
  isConfirmationModalOpen: false,
  confirmationLoading: false,
  createGroupModal: { loading: false, open: false },
  ...newGroup,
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
  on.addCase(overview.retractInvitationSuccess, (state, { payload }) => {
    state.isConfirmationModalOpen = false;
    state.requestedGroups = without(payload.groupId, state.requestedGroups);
    state.requestedGroupsCount--;
  });
  on.addCase(overview.joinGroupSuccess, (state) => {
    state.loading = false;
    state.requestedGroupsCount++;
  });
  on.addCase(overview.cleanGroupOverviewState, () => initialState);

  on.addCase(toggleCreateGroupModal, (state, { payload }) => {
    state.createGroupModal = { loading: false, ...payload };
    // Opened again before it has faded away, it must not change the group of before.
    if (!payload.open) state.createGroupInfo = newGroup.createGroupInfo;
  });
  on.addCase(settings.setGroupInfo, (state, { payload }) => ({ ...state, ...payload }));
  on.addCase(settings.getGroupEducationTypesSuccess, (state, { payload }) => {
    state.educationTypes = payload.education_types;
  });
  on.addCase(settings.getInstitutesSuccess, (state, { payload }) => {
    state.institutes = payload.institutes;
  });
  // What cannot be loaded is left out of the form.
  on.addCase(settings.getGroupEducationTypesError, (state) => {
    state.educationTypes = [];
  });
  on.addCase(settings.getInstitutesError, (state) => {
    state.institutes = [];
  });
  on.addCase(settings.getGroupUserDetailsError, (state) => {
    state.userData ??= {};
  });
  on.addCase(settings.getGroupSchools, (state) => {
    state.schoolsLoading = true;
  });
  on.addCase(settings.getGroupSchoolsSuccess, (state, { payload }) => {
    state.schoolsLoading = false;
    state.schools = payload.schools;
  });
  on.addCase(settings.getGroupSchoolsError, (state) => {
    state.schoolsLoading = false;
  });
  on.addCase(settings.getGroupUserDetailsSuccess, (state, { payload }) => {
    // The account settings send the same type with a record of their own.
    if (payload.userData) state.userData = payload.userData;
  });
  on.addCase(settings.createGroupRequest, (state) => {
    state.createGroupModal.loading = true;
  });
  on.addCase(settings.cleanCreateGroupModalState, (state) => ({ ...state, ...newGroup }));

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
  on.addMatcher(isAnyOf(settings.createGroupSuccess, settings.createGroupError), (state) => {
    state.createGroupModal.loading = false;
  });
});

const readCounts = ({ requested_groups_count, invited_groups_count }: GroupsOverview) => ({
  loading: false,
  requestedGroupsCount: requested_groups_count,
  invitedGroupsCount: invited_groups_count,
});
/** Numbers out of an address are texts. */
const without = (groupId: number | string, groups: GroupCard[]) =>
  groups.filter(({ id }) => String(id) !== String(groupId));

export const selectGroupOverview = (state: WithGroupOverview) => state.groupOverviewReducer;
