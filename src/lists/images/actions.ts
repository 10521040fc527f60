import { createAction } from '@reduxjs/toolkit';

interface AddImageDialog {
  open?: boolean;
  /** The address of the picture that was chosen. */
  imageSrc?: string | null;
  /** What the picture is for. */
  itemId?: number | string | null;
  type?: 'lists' | 'users' | 'groups' | null;
  hideMenuItems?: boolean;
}
/** Changes single fields of the dialog in which a picture is chosen. */
export const handleAddImageModal = createAction('HANDLE_ADD_IMAGE_MODAL', (data: AddImageDialog) => ({
  payload: { data },
}));
