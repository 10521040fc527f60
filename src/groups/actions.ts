import { createAction } from '@reduxjs/toolkit';

export const toggleCreateGroupModal = createAction(
  'TOGGLE_CREATE_GROUP_MODAL',
  (open: boolean, subjectId?: number, isFromAddListModal = false) => ({
    payload: { open, subjectId, isFromAddListModal },
  }),
);
