import { createAction } from '@reduxjs/toolkit';
import type { ExerciseType } from '../../core/records.ts';
import type { FolderItemRef } from '../records.ts';

/** A list that is chosen when the dialog opens. */
export interface PreselectedList {
  id: number;
  title?: string;
  wordsCount?: string;
  prioritized_language?: { locale?: string };
  small_image?: string;
  checked: true;
}

/** The dialog that adds lists to folders or groups, fills a folder or group, or combines lists for practice. */
export interface AddListsDialog {
  isOpenAddListModal: boolean;
  modalTitle: string;
  type: 'folders' | 'groups' | 'addPractiseableItems' | 'combine';
  /** The item to add, or the folder or group to fill. */
  subjectId: number;
  groupId: number;
  setOpen: (data: Partial<AddListsDialog>) => void;
  closeModal: () => void;
  /** `chosen` holds the ids of folders or groups, or the items to fill one with. */
  submitModal: (subjectId: number, chosen: number[] | FolderItemRef[], type: AddListsDialog['type']) => void;
  openAdditionalModal: (type: string) => void;
  triggerModalClosing: boolean;
  submitLoading: boolean;
  /** The items that are in it already. They are not offered again. */
  parentList: FolderItemRef[];
  exerciseTypes: ExerciseType[];
  isCombinedPractisingModal: boolean;
  selectedList: PreselectedList[];
}
export const toggleAddListModal = createAction('TOGGLE_ADD_LIST_MODAL', (data: Partial<AddListsDialog>) => ({
  payload: { data },
}));
