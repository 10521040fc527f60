import { createAction } from '@reduxjs/toolkit';

/** Opens or closes the dialog that makes a group. `subjectId` is the subject that is chosen at the start. */
export const toggleCreateGroupModal = createAction(
  'TOGGLE_CREATE_GROUP_MODAL',
  (open: boolean, subjectId?: number | string, isFromAddListModal = false) => ({
    payload: { open, subjectId, isFromAddListModal },
  }),
);
