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
  /** `loading`: a search or an upload is under way. */
  addImageModalReducer: AddImageDialog & { loading: boolean };
}
const initialState: WithAddImage['addImageModalReducer'] = {
  loading: false,
  open: false,
  itemId: null,
  imageSrc: null,
  images: [],
  hideMenuItems: false,
  type: null,
};

export const addImageModalReducer = createReducer(initialState, (on) => {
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
    Object.assign(state, { loading: false, itemId, imageSrc: publicLink });
  });
  on.addCase(uploadImageError, (state) => {
    state.loading = false;
  });
  on.addCase(clearAddImageModalState, () => initialState);
  on.addMatcher(isAnyOf(searchImages, uploadImage), (state) => {
    state.loading = true;
  });
});
