import type { Dispatch } from '@reduxjs/toolkit';
import { toggleCreateGroupModal } from '../../groups/actions.ts';
import { handleAddImageModal } from '../../lists/images/actions.ts';

/** The dialog of a new group, without the picture that was chosen last. */
export function openGroupDialog(dispatch: Dispatch) {
  dispatch(handleAddImageModal({ imageSrc: '', itemId: '' }));
  dispatch(toggleCreateGroupModal(true));
}
