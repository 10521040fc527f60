import type { ActionReducerMapBuilder } from '@reduxjs/toolkit';
import type { EducationType, School } from '../../accounts/records.ts';
import type { UserDetails } from '../../accounts/settings/records.ts';
import { toggleCreateGroupModal } from '../actions.ts';
import type { Institute } from '../records.ts';
import * as actions from './actions.ts';

/** What the dialog that makes or changes a group holds. It lies in the slice of the groups' overview. */
export interface CreateGroupState {
  createGroupModal: { loading: boolean; open: boolean; subjectId?: number | string; isFromAddListModal?: boolean };
  createGroupInfo: actions.GroupInfo;
  /** Null until they have loaded, or could not be. */
  educationTypes: EducationType[] | null;
  institutes: Institute[] | null;
  /** The user's own education; null as above. */
  userData: UserDetails | null;
  schools: School[];
  schoolsLoading: boolean;
}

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
};
export const closedDialog: CreateGroupState = { createGroupModal: { loading: false, open: false }, ...newGroup };

export function addCreateGroupCases<State extends CreateGroupState>(on: ActionReducerMapBuilder<State>) {
  on.addCase(toggleCreateGroupModal, (state, { payload }) => {
    if (payload.open) state.createGroupModal = { loading: false, ...payload };
    else close(state);
  });
  on.addCase(actions.setGroupInfo, (state, { payload }) => ({ ...state, ...payload }));
  on.addCase(actions.getGroupEducationTypesSuccess, (state, { payload }) => {
    state.educationTypes = payload.education_types;
  });
  on.addCase(actions.getInstitutesSuccess, (state, { payload }) => {
    state.institutes = payload.institutes;
  });
  // What cannot be loaded is left out of the form.
  on.addCase(actions.getGroupEducationTypesError, (state) => {
    state.educationTypes = [];
  });
  on.addCase(actions.getInstitutesError, (state) => {
    state.institutes = [];
  });
  on.addCase(actions.getGroupUserDetailsError, (state) => {
    state.userData ??= {};
  });
  on.addCase(actions.getGroupSchools, (state) => {
    state.schoolsLoading = true;
  });
  on.addCase(actions.getGroupSchoolsSuccess, (state, { payload }) => {
    state.schoolsLoading = false;
    state.schools = payload.schools;
  });
  on.addCase(actions.getGroupSchoolsError, (state) => {
    state.schoolsLoading = false;
  });
  on.addCase(actions.getGroupUserDetailsSuccess, (state, { payload }) => {
    // The account settings send the same type with a record of their own.
    if (payload.userData) state.userData = payload.userData;
  });
  // Groups are also changed on their pages.
  on.addCase(actions.createGroupRequest, ({ createGroupModal }) => {
    createGroupModal.loading = createGroupModal.open;
  });
  on.addCase(actions.cleanCreateGroupModalState, (state) => ({ ...state, ...newGroup }));
  on.addCase(actions.createGroupSuccess, (state) => {
    // The dialog may have opened again meanwhile.
    if (state.createGroupModal.loading) close(state);
  });
  on.addCase(actions.createGroupError, (state) => {
    state.createGroupModal.loading = false;
  });
}

function close(state: CreateGroupState) {
  state.createGroupModal = closedDialog.createGroupModal;
  // Opened again before it has faded away, it must not change the group of before.
  state.createGroupInfo = newGroup.createGroupInfo;
}
