/*
 * Defines the messages of two dialogs: one adds teachers of an institute as managers, the other
 * hands over the ownership. The requests carry what the worker needs, callback included, so it
 * doesn't have to read a dialog state that may have been cleared meanwhile. A request is answered
 * by a Success or an Error action, and either one ends the waiting state in the reducer. Creators
 * from createDataAction deliver their value under payload.data, those from createAction directly
 * as payload.
 */
import { createAction } from '@reduxjs/toolkit';
import type { FilteredResults } from '../../content/records.ts';
import { createDataAction } from '../../core/createDataAction.ts';
import type { AppliedFilters } from '../../ui/search/records.ts';
import type { GroupMember, Institute, Teacher } from '../records.ts';

type Id = number | string;

/** Who opens the dialog gives the group, its institute, and what happens once the managers were added. */
export interface AddManagersDialog {
  open: boolean;
  groupId: Id | null;
  instituteId: number | null;
  callback: (() => void) | null;
}
/**
 * Partial, because the reducer merges the value into its state: { open: false } closes the dialog
 * and leaves groupId and callback as they were.
 */
export const toggleAddManagerModal = createDataAction<Partial<AddManagersDialog>>('TOGGLE_ADD_MANAGER_MODAL');
/** The teachers of the group's institute. */
export const getInstituteTeachers = createAction<{ groupId: Id; queries?: Record<string, unknown> }>(
  'GET_INSTITUTE_GROUP_TEACHERS',
);
export const getInstituteTeachersSuccess = createDataAction<FilteredResults<Teacher>>(
  'GET_INSTITUTE_GROUP_TEACHERS_SUCCESS',
);
export const getInstituteTeachersError = createAction('GET_INSTITUTE_GROUP_TEACHERS_ERROR');
export const changeAddManagerModalFilters = createDataAction<{ appliedFilters: AppliedFilters }>(
  'CHANGE_ADD_MANAGER_MODAL_FILTERS',
);
/**
 * The numbers in managers are user ids, which the worker posts as user_ids.
 */
export const addInstituteTeachers = createAction<{ groupId: Id; managers: number[]; callback?: (() => void) | null }>(
  'ADD_INSTITUTE_GROUP_TEACHERS',
);
export const addInstituteTeachersSuccess = createAction('ADD_INSTITUTE_GROUP_TEACHERS_SUCCESS');
export const addInstituteTeachersError = createAction('ADD_INSTITUTE_GROUP_TEACHERS_ERROR');
export const clearAddManagerModalState = createAction('CLEAR_ADD_MANAGER_MODAL_STATE');

/** The owner chooses a successor among the co-managers. */
export interface SelectOwnerDialog {
  open: boolean;
  groupId: Id | null;
  /**
   * The dialog looks only at whether there is one, to choose its texts and icon.
   */
  institute: Institute | null;
  managers: GroupMember[];
  callback: (() => void) | null;
}
export const toggleSelectOwnerModal = createDataAction<Partial<SelectOwnerDialog>>('TOGGLE_SELECT_OWNER_MODAL');
/**
 * userId is the person who becomes the owner, not the one who gives the group away.
 */
export const setGroupOwner = createAction<{ groupId: Id; userId: number; callback?: (() => void) | null }>(
  'SET_GROUP_OWNER',
);
export const setGroupOwnerSuccess = createAction('SET_GROUP_OWNER_SUCCESS');
export const setGroupOwnerError = createAction('SET_GROUP_OWNER_ERROR');
export const cleanSetGroupOwnerModalState = createAction('CLEAN_SET_GROUP_OWNER_MODAL_STATE');
