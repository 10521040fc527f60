import { createAction } from '@reduxjs/toolkit';
import type { EducationLevel, EducationType, School, SchoolClass } from '../../accounts/records.ts';
import type { UserDetails } from '../../accounts/settings/records.ts';
import type { Subject } from '../../content/records.ts';
import type { Institute } from '../records.ts';

export const CREATE_GROUP_FORM = 'CreateGroupForm';

/** An ordinary group, or one of a school that the teacher works for. */
export type GroupType = 'default' | 'institute';

/** What the fields of the form hold. */
export interface GroupFormValues {
  title: string | null;
  subject: Subject | null;
  educationType: EducationType | null;
  level: EducationLevel | null;
  grade: SchoolClass | null;
  /** A school that was picked, or only a name: that of the group's school, or what is being typed. */
  school: School | string | null;
  /** Members may add exercises. */
  shared: boolean;
  /** Whoever has the group's link is a member at once. */
  auto_join: boolean;
  institute?: Institute | null;
  group_image?: string | null;
}
/** The values with which the form starts, and what the dialog is for. */
export interface GroupInfo extends GroupFormValues {
  edit: boolean;
  groupId: number | null;
  type: GroupType | null;
}
/** The form as it is sent, or one switch of a group: `invitation` says so, and the user stays on the page. */
export interface GroupToSave extends Partial<GroupFormValues> {
  edit?: boolean;
  groupId?: number | null;
  invitation?: boolean;
}

export const setGroupInfo = createAction<{ createGroupInfo: GroupInfo }>('SET_GROUP_INFO');
export const getGroupEducationTypes = createAction<{ countryId: number }>('GET_EDUCATION_TYPES_REQUEST');
export const getGroupEducationTypesSuccess = createAction<{ education_types: EducationType[] }>(
  'GET_EDUCATION_TYPES_SUCCESS',
);
export const getGroupEducationTypesError = createAction('GET_EDUCATION_TYPES_ERROR');
export const getInstitutesRequest = createAction('GET_INSTITUTES_REQUEST');
export const getInstitutesSuccess = createAction<{ institutes: Institute[] }>('GET_INSTITUTES_SUCCESS');
export const getInstitutesError = createAction('GET_INSTITUTES_ERROR');
export const getGroupSchools = createAction<{ query: string; countryId: number }>('GET_SCHOOL_REQUEST');
export const getGroupSchoolsSuccess = createAction<{ schools: School[] }>('GET_SCHOOL_SUCCESS');
export const getGroupSchoolsError = createAction('GET_SCHOOL_ERROR');

/** The account settings react to the types of the answers too, and look for another field. */
export const getGroupUserDetails = createAction('GET_USER_DETAILS_REQUEST');
export const getGroupUserDetailsSuccess = createAction<{ userData: UserDetails }>('GET_USER_DETAILS_SUCCESS');
export const getGroupUserDetailsError = createAction('GET_USER_DETAILS_ERROR');

/** Makes a group, or changes one. The callbacks hear how the change of a single switch went. */
export const createGroupRequest = createAction<{
  group: GroupToSave;
  isFromAddListModal?: boolean;
  callback?: () => void;
  errorCallback?: () => void;
}>('CREATE_GROUP_REQUEST');
export const createGroupSuccess = createAction('CREATE_GROUP_SUCCESS');
export const createGroupError = createAction('CREATE_GROUP_ERROR');
export const cleanCreateGroupModalState = createAction('CLEAN_CREATE_GROUP_MODAL_STATE');
