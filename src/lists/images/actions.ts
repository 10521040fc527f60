import { createAction } from '@reduxjs/toolkit';

/** What a picture is for: a pair of a list, the user, or a group. It names the folder in which the picture is stored. */
export type ImageTarget = 'lists' | 'users' | 'groups';

export interface AddImageDialog {
  open: boolean;
  /** Who asks for the picture: the id of a row, for example. */
  itemId: number | string | null;
  /** The address of the picture that was chosen and stored last. */
  imageSrc: string | null;
  /** What the last search has found; absent when the server says nothing of pictures. */
  images: string[] | undefined;
  /** Only the search. */
  hideMenuItems: boolean;
  /** "users" unless given. */
  type: ImageTarget | null;
}
/**
 * Changes single fields of the dialog in which a picture is chosen. Who opens it gives `open`, `itemId` and `type`, and
 * `imageSrc` null; there the stored picture shows up in the end.
 */
export const handleAddImageModal = createAction('HANDLE_ADD_IMAGE_MODAL', (data: Partial<AddImageDialog>) => ({
  payload: { data },
}));
export const clearAddImageModalState = createAction('CLEAR_ADD_IMAGE_MODAL_STATE');

export const searchImages = createAction('GET_IMAGES_REQUEST', (query: string) => ({ payload: { query } }));
export const searchImagesSuccess = createAction('GET_IMAGES_SUCCESS', (images: { image_urls?: string[] }) => ({
  payload: { images },
}));
export const searchImagesError = createAction('GET_IMAGES_ERROR');

/** Stores a picture: a file, or what lies at an address. */
export const uploadImage = createAction(
  'UPLOAD_IMAGE_REQUEST',
  (file: File | string, itemId: AddImageDialog['itemId']) => ({ payload: { file, itemId } }),
);
export const uploadImageSuccess = createAction<{ publicLink: string; itemId: AddImageDialog['itemId'] }>(
  'UPLOAD_IMAGE_SUCCESS',
);
export const uploadImageError = createAction<{ itemId: AddImageDialog['itemId'] }>('UPLOAD_IMAGE_ERROR');
