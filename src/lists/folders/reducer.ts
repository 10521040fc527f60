/*
 * Keeps two parts of the state: the dialog that makes or edits a folder, and the folder whose page
 * is open. Both hear of the same changes, wherever these were started, so each checks whether a
 * result is its own. The dialog does so by `loading`, which says that a save began while it was
 * open, and by the folder's id when editing; the page compares ids.
 */
import { createReducer, isAnyOf } from '@reduxjs/toolkit';
import type { PracticeableItem } from '../../core/records.ts';
import type { Folder } from '../records.ts';
import * as actions from './actions.ts';

/** The dialog that makes or changes a folder. */
export interface WithFolderDialog {
  createFolderReducer: {
    open: boolean;
    loading: boolean;
    edit: boolean;
    /** The folder that is changed; none for a new one. */
    id?: number;
    folderTitle: string;
    folderShared: boolean;
    noRedirect: boolean;
    /** Of the last change. It outlives the dialog. */
    openFrom: actions.FolderPlace;
  };
}
/**
 * Serves as the initial state and as what closing returns to. A new folder starts out shared.
 */
const closedDialog: WithFolderDialog['createFolderReducer'] = {
  open: false,
  loading: false,
  edit: false,
  id: undefined,
  folderTitle: '',
  folderShared: true,
  noRedirect: false,
  openFrom: 'profile',
};

/**
 * Drops the id and title too, or the next new folder would begin with those of the last one
 * edited.
 */
const close = ({ openFrom }: typeof closedDialog) => ({ ...closedDialog, openFrom });

export const createFolderReducer = createReducer(closedDialog, (on) => {
  on.addCase(actions.toggleCreateFolderModal, (state, { payload }) =>
    payload.open ? { ...state, open: true, loading: false } : close(state),
  );
  on.addCase(actions.handleCreateFolderModal, (state, { payload }) => ({ ...state, ...payload.options }));
  // The dialog may have opened again meanwhile, for another folder.
  on.addCase(actions.createFolderSuccess, (state, { payload }) =>
    state.loading && payload.isAwaited ? close(state) : state,
  );
  // Needs both conditions. In the dialog of folder 5, an answer about folder 6 fails on the id,
  // and one about 5 that was asked for before the dialog opened fails on `loading`.
  on.addCase(actions.updateFolderSuccess, (state, { payload }) =>
    state.loading && payload.data.id === state.id ? close(state) : state,
  );
  // Folders are also changed from their cards.
  on.addMatcher(isAnyOf(actions.createFolder, actions.updateFolder), (state) => {
    state.loading = state.open;
  });
  on.addMatcher(isAnyOf(actions.createFolderError, actions.updateFolderError), (state) => {
    state.loading = false;
  });
});

/** The folder whose page is open. */
export interface WithFolderDetails {
  folderDetailsReducer: Folder & {
    loading: boolean;
    practiceableItems: PracticeableItem[];
    addListModalLoading: boolean;
    /** As it was loaded: a folder that its owner hides stays open for the owner. */
    isShared: boolean;
    isOwnFolder: boolean;
  };
}
/**
 * `loading` starts as true because the page is drawn once before its effect asks for the folder.
 */
const noFolder: WithFolderDetails['folderDetailsReducer'] = {
  loading: true,
  practiceableItems: [],
  addListModalLoading: false,
  isShared: true,
  isOwnFolder: true,
};

export const folderDetailsReducer = createReducer(noFolder, (on) => {
  // Replaces the whole state, so nothing of an earlier folder remains. A folder that comes without
  // `shared` counts as not shared.
  on.addCase(actions.getFolderDetailsSuccess, (_state, { payload: { data } }) => ({
    ...data,
    loading: false,
    addListModalLoading: false,
    isShared: data.shared ?? false,
    isOwnFolder: data.is_own_folder ?? false,
    practiceableItems: data.practiceable_items ?? [],
  }));
  on.addCase(actions.updateFolderSuccess, (state, { payload: { data } }) => {
    // Comes before the check of the id, since a change to whichever folder has turned `loading`
    // on.
    state.loading = false;
    // Folders are also changed from their cards.
    if (state.id !== data.id) return;
    // Only name and sharing are taken over; the items stay as they were loaded.
    state.name = data.name;
    state.shared = data.shared;
  });
  on.addCase(actions.addFolderItems, (state) => {
    state.addListModalLoading = true;
  });
  on.addCase(actions.addFolderItemsSuccess, (state) => {
    state.addListModalLoading = false;
  });
  on.addCase(actions.addFolderItemsError, (state) => {
    state.loading = false;
    state.addListModalLoading = false;
  });
  on.addCase(actions.clearFolderDetails, () => noFolder);
  on.addMatcher(
    isAnyOf(actions.getFolderDetails, actions.updateFolder, actions.deleteFolder, actions.deleteListFromFolderRequest),
    (state) => {
      state.loading = true;
    },
  );
  on.addMatcher(
    isAnyOf(
      actions.getFolderDetailsError,
      actions.updateFolderError,
      actions.deleteFolderError,
      actions.deleteListFromFolderError,
    ),
    (state) => {
      // Nothing has to be put back: the requests above only turned `loading` on and took no item
      // out.
      state.loading = false;
    },
  );
});

export const selectFolderDialog = (state: WithFolderDialog) => state.createFolderReducer;
export const selectFolderDetails = (state: WithFolderDetails) => state.folderDetailsReducer;
