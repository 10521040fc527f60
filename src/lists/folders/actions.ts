import { createAction } from '@reduxjs/toolkit';
import type { Folder, FolderItemRef } from '../records.ts';

/** Unless `noRedirect`, the new folder opens for whoever waits for it. */
export const createFolder = createAction(
  'CREATE_FOLDER_REQUEST',
  (options: { name: string; shared: boolean }, noRedirect?: boolean) => ({ payload: { options, noRedirect } }),
);
/** `isAwaited` unless the dialog was closed meanwhile. */
export const createFolderSuccess = createAction('CREATE_FOLDER_SUCCESS', (isAwaited = true) => ({
  payload: { isAwaited },
}));
export const createFolderError = createAction('CREATE_FOLDER_ERROR');

/** Where a folder is changed: which of the two lists of folders then loads again. */
export type FolderPlace = 'profile' | 'folderOverview';
export interface FolderDialogOptions {
  open?: boolean;
  edit?: boolean;
  id?: number;
  folderTitle?: string;
  folderShared?: boolean;
  /** Stay on the page after a folder was made. */
  noRedirect?: boolean;
  openFrom?: FolderPlace;
}
/** Opens the folder dialog for a new folder, or closes it. */
export const toggleCreateFolderModal = createAction('TOGGLE_CREATE_FOLDER_MODAL', (open: boolean) => ({
  payload: { open },
}));
/** Opens the folder dialog with these values. */
export const handleCreateFolderModal = createAction('HANDLE_CREATE_FOLDER_MODAL', (options: FolderDialogOptions) => ({
  payload: { options },
}));

export const getFolderDetails = createAction('GET_FOLDER_DETAILS_REQUEST', (id: number | string) => ({
  payload: { id },
}));
export const getFolderDetailsSuccess = createAction('GET_FOLDER_DETAILS_SUCCESS', (data: Folder) => ({
  payload: { data },
}));
export const getFolderDetailsError = createAction('GET_FOLDER_DETAILS_ERROR');
export const clearFolderDetails = createAction('CLEAR_FOLDER_DETAILS');

/** Renames, shares or hides a folder. `callback` hears of the success, `errorCallback` undoes what already shows. */
export const updateFolder = createAction(
  'UPDATE_FOLDER_REQUEST',
  (change: {
    folderId: number;
    options: { name?: string; shared?: boolean };
    openFrom?: FolderPlace;
    showNotification?: boolean;
    callback?: () => void;
    errorCallback?: () => void;
  }) => ({ payload: { showNotification: true, ...change } }),
);
export const updateFolderSuccess = createAction('UPDATE_FOLDER_SUCCESS', (data: Folder) => ({ payload: { data } }));
export const updateFolderError = createAction('UPDATE_FOLDER_ERROR');

/** The items in the folder remain. */
export const deleteFolder = createAction('DELETE_FOLDER_REQUEST', (folderId: number, errorCallback?: () => void) => ({
  payload: { folderId, errorCallback },
}));
export const deleteFolderError = createAction('DELETE_FOLDER_ERROR');

export const addFolderItems = createAction(
  'FOLDER_ADD_ITEMS_REQUEST',
  (id: number, practiceableItems: FolderItemRef[]) => ({ payload: { id, practiceableItems } }),
);
export const addFolderItemsSuccess = createAction('FOLDER_ADD_ITEMS_SUCCESS');
export const addFolderItemsError = createAction('FOLDER_ADD_ITEMS_ERROR');

export const deleteListFromFolderRequest = createAction(
  'DELETE_LIST_FROM_FOLDER_REQUEST',
  (data: { id: number; itemId: number; type: string }, errorCallback?: () => void) => ({
    payload: { data, errorCallback },
  }),
);
export const deleteListFromFolderError = createAction('DELETE_LIST_FROM_FOLDER_ERROR');
