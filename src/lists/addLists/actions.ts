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

/** What a screen tells the dialog that adds lists to folders and groups, fills those, or combines lists. */
export interface AddListsDialog {
  isOpenAddListModal: boolean;
  modalTitle: string;
  type: 'folders' | 'groups' | 'addPractiseableItems' | 'combine';
  /** The item to add, or the folder or group to fill. */
  subjectId: number;
  groupId: number;
  setOpen: (data: Partial<AddListsDialog>) => void;
  closeModal: () => void;
  /** Gets the ids of folders or groups, or the items to fill them with. */
  submitModal: (subjectId: number, chosen: number[] | FolderItemRef[], type: AddListsDialog['type']) => void;
  openAdditionalModal: (type: string) => void;
  triggerModalClosing: boolean;
  submitLoading: boolean;
  /** What is there already is not offered. */
  parentList: FolderItemRef[];
  exerciseTypes: ExerciseType[];
  isCombinedPractisingModal: boolean;
  selectedList: PreselectedList[];
}
export const toggleAddListModal = createAction('TOGGLE_ADD_LIST_MODAL', (data: Partial<AddListsDialog>) => ({
  payload: { data },
}));
