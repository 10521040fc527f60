/*
 * Keeps the state of the dialog in which a picture is chosen, with its searches and uploads. Both
 * share one loading flag, raised by the request and lowered by its success or error. Uploads are
 * also listed by the id they were asked for, so a row can be seen to wait after the dialog has
 * closed.
 */
import { createReducer, isAnyOf } from '@reduxjs/toolkit';
import {
  type AddImageDialog,
  clearAddImageModalState,
  handleAddImageModal,
  searchImages,
  searchImagesError,
  searchImagesSuccess,
  uploadImage,
  uploadImageError,
  uploadImageSuccess,
} from './actions.ts';

export interface WithAddImage {
  addImageModalReducer: AddImageDialog & {
    /** A search or an upload is under way. */
    loading: boolean;
    /** Who still waits for a picture that was chosen. */
    uploads: AddImageDialog['itemId'][];
  };
}
const initialState: WithAddImage['addImageModalReducer'] = {
  loading: false,
  uploads: [],
  open: false,
  itemId: null,
  imageSrc: null,
  images: [],
  hideMenuItems: false,
  type: null,
};

export const addImageModalReducer = createReducer(initialState, (on) => {
  // Fields that are not given stay as they are, but `loading` is lowered. A closing that leads to
  // an upload must therefore be dispatched before `uploadImage`, which raises it again.
  on.addCase(handleAddImageModal, (state, { payload }) => ({ ...state, ...payload.data, loading: false }));
  on.addCase(searchImagesSuccess, (state, { payload: { images } }) => {
    state.loading = false;
    state.images = images.image_urls;
  });
  on.addCase(searchImagesError, (state) => {
    state.loading = false;
    state.images = [];
  });
  on.addCase(uploadImageSuccess, (state, { payload: { publicLink, itemId } }) => {
    // The id is set along with the picture, so that a reader of `imageSrc` can tell whose it is.
    Object.assign(state, { loading: false, itemId, imageSrc: publicLink });
  });
  on.addCase(uploadImageError, (state) => {
    state.loading = false;
  });
  on.addCase(uploadImage, (state, { payload }) => {
    state.uploads.push(payload.itemId);
  });
  on.addCase(clearAddImageModalState, () => initialState);
  on.addMatcher(isAnyOf(uploadImageSuccess, uploadImageError), (state, { payload }) => {
    state.uploads = state.uploads.filter((itemId) => itemId !== payload.itemId);
  });
  on.addMatcher(isAnyOf(searchImages, uploadImage), (state) => {
    state.loading = true;
  });
});
