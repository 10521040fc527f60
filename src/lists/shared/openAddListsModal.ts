/*
 * Opens the shared dialog for adding a list or quiz somewhere, by dispatching its whole setup,
 * callbacks included. The dialog later calls these callbacks, which dispatch in turn.
 */
import type { Dispatch } from '@reduxjs/toolkit';
import type { ExerciseType } from '../../core/records.ts';
import type { Translate } from '../../core/translation/keys.ts';
import { type AddListsDialog, type PreselectedList, toggleAddListModal } from '../addLists/actions.ts';
import { addList } from '../details/actions.ts';
import { handleCreateFolderModal } from '../folders/actions.ts';
import { getListActionTitle, type ListAction } from './items/itemTexts.ts';

/**
 * `checked` is left out because the list is always preselected when it is combined.
 */
interface ListToAdd extends Omit<PreselectedList, 'checked'> {
  listType: string;
  exerciseTypes?: ExerciseType[];
}

/** Lets the user choose folders or groups for a list or quiz, or further lists to practise together with it. */
export function openAddListsModal(type: ListAction, item: ListToAdd, dispatch: Dispatch, t: Translate) {
  // What remains in `list` is the preselected entry, without the two fields that only steer the
  // dialog.
  const { listType, exerciseTypes = [], ...list } = item;
  const setOpen = (data: Partial<AddListsDialog>) => dispatch(toggleAddListModal(data));
  const closeModal = () => setOpen({ isOpenAddListModal: false });
  setOpen({
    isOpenAddListModal: true,
    subjectId: list.id,
    modalTitle: getListActionTitle(type, listType === 'user_quiz' ? 'quiz' : 'list', t),
    type,
    setOpen,
    closeModal,
    // Folders and groups are saved from here, and the dialog closes without waiting for the
    // outcome. For 'combine' nothing is saved: submitting only closes it.
    submitModal: (id, targets) => {
      if (type !== 'combine') dispatch(addList({ id, list: targets as number[], type, itemType: listType }));
      closeModal();
    },
    // A new folder can be made on the way, with `noRedirect` set; other kinds do nothing.
    openAdditionalModal: (kind) => {
      if (kind === 'folders') dispatch(handleCreateFolderModal({ open: true, noRedirect: true }));
    },
    isCombinedPractisingModal: type === 'combine',
    exerciseTypes,
    selectedList: type === 'combine' ? [{ ...list, checked: true }] : undefined,
  });
}
