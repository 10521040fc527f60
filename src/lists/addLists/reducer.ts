import { createReducer } from '@reduxjs/toolkit';
import { getGroupListsSuccess } from '../../groups/details/actions.ts';
import {
  type AddListsDialog,
  clearAddListModalState,
  getLists,
  getListsError,
  getListsSuccess,
  targetMade,
  toggleAddListModal,
} from './actions.ts';
import type { AddableItem, BookContent } from './records.ts';

export interface WithAddLists {
  addListsModalReducer: Partial<AddListsDialog> & {
    isOpenAddListModal: boolean;
    loading: boolean;
    /** What the chosen collection offers; nothing before one was chosen. */
    data?: AddableItem[] | BookContent;
    /** The folder or group that was made last while the dialog was open. */
    madeTarget?: AddableItem;
  };
}
const initialState: WithAddLists['addListsModalReducer'] = { isOpenAddListModal: false, loading: false };

export const addListsModalReducer = createReducer(initialState, (on) => {
  on.addCase(toggleAddListModal, (state, { payload: { data } }) => {
    // It can open for something else before the state of the last time is cleared, and must not inherit any of it.
    const isNew = data.isOpenAddListModal && !state.isOpenAddListModal;
    return { ...(isNew ? initialState : state), loading: false, ...data };
  });
  on.addCase(targetMade, (state, { payload }) => {
    if (state.isOpenAddListModal) state.madeTarget = payload;
  });
  // The dialog can open before the group's own items have loaded.
  on.addCase(getGroupListsSuccess, (state, { payload }) => {
    if (state.groupId !== undefined) state.parentList = payload;
  });
  on.addCase(getLists, (state) => {
    state.loading = true;
  });
  on.addCase(getListsSuccess, (state, { payload }) => {
    state.loading = false;
    state.data = payload.data;
  });
  on.addCase(getListsError, (state) => {
    state.loading = false;
    state.isOpenAddListModal = false;
  });
  on.addCase(clearAddListModalState, () => initialState);
});

export const selectAddLists = (state: WithAddLists) => state.addListsModalReducer;
