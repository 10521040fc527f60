import { createAction } from '@reduxjs/toolkit';
import type { ExerciseType } from '../../core/records.ts';
import type { FolderItemRef } from '../records.ts';
import type { AddableItem, AddListsPurpose, BookContent, LocationType } from './records.ts';

/** A list that is chosen when the dialog opens. */
export interface PreselectedList extends AddableItem {
  checked: true;
}

/**
 * The dialog that adds a list or quiz to folders or groups ("folders", "groups"), fills a folder or group
 * ("addPractiseableItems"), or combines lists for practice ("combine").
 */
export interface AddListsDialog {
  isOpenAddListModal: boolean;
  modalTitle: string;
  type: AddListsPurpose;
  /** The item to add, or the folder or group to fill. */
  subjectId: number;
  /** The group that is filled. */
  groupId: number;
  setOpen: (data: Partial<AddListsDialog>) => void;
  closeModal: () => void;
  /** `chosen` holds the ids of folders or groups, or the items to fill one with. */
  submitModal: (subjectId: number, chosen: number[] | FolderItemRef[], type: AddListsPurpose) => void;
  openAdditionalModal: (type: string) => void;
  triggerModalClosing: boolean;
  submitLoading: boolean;
  /** The items that are in it already. They are not offered again. */
  parentList: { type?: string; id?: number; link?: { type: string; id: number } }[];
  exerciseTypes: ExerciseType[];
  isCombinedPractisingModal: boolean;
  selectedList: PreselectedList[];
}
export const toggleAddListModal = createAction('TOGGLE_ADD_LIST_MODAL', (data: Partial<AddListsDialog>) => ({
  payload: { data },
}));
/** The user has made a folder or group for what the dialog adds. */
export const targetMade = createAction<AddableItem>('TARGET_MADE');
export const clearAddListModalState = createAction('CLEAR_ADD_LIST_MODAL_STATE');

/** What one of the user's collections offers. */
export const getLists = createAction<{
  id: number | string;
  type: LocationType;
  generalType: AddListsPurpose;
  groupId?: number;
}>('GET_LIST_REQUEST');
export const getListsSuccess = createAction('GET_LIST_SUCCESS', (data: AddableItem[] | BookContent) => ({
  payload: { data },
}));
export const getListsError = createAction('GET_LIST_ERROR');
