import { createAction } from '@reduxjs/toolkit';
import type { Folder } from '../records.ts';

/** All folders of the user; `inMenu` leaves the dashboard's loading state alone. */
export const getFolders = createAction('GET_FOLDERS_REQUEST', (inMenu?: boolean) => ({ payload: { inMenu } }));
export const getFoldersSuccess = createAction('GET_FOLDERS_SUCCESS', (folders: Folder[]) => ({ payload: { folders } }));
export const getFoldersError = createAction('GET_FOLDERS_ERROR');

/** Unless `noRedirect`, the new folder opens. */
export const createFolder = createAction(
  'CREATE_FOLDER_REQUEST',
  (options: { name: string; shared: boolean }, noRedirect?: boolean) => ({ payload: { options, noRedirect } }),
);
export const createFolderSuccess = createAction('CREATE_FOLDER_SUCCESS');
export const createFolderError = createAction('CREATE_FOLDER_ERROR');

interface FolderDialogOptions {
  open?: boolean;
  edit?: boolean;
  id?: number;
  folderTitle?: string;
  folderShared?: boolean;
  /** Stay on the page after a folder was made. */
  noRedirect?: boolean;
  openFrom?: 'profile' | 'folderOverview';
}
/** Opens the folder dialog for a new folder, or closes it. */
export const toggleCreateFolderModal = createAction('TOGGLE_CREATE_FOLDER_MODAL', (open: boolean) => ({
  payload: { open },
}));
/** Opens the folder dialog with these values. */
export const handleCreateFolderModal = createAction('HANDLE_CREATE_FOLDER_MODAL', (options: FolderDialogOptions) => ({
  payload: { options },
}));
