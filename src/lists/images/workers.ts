import { handleError } from '../../core/failures/errors.ts';
import { fetchBlob } from '../../core/requests/fetchBlob.ts';
import { uploadPresignedFile } from '../../core/upload/uploadPresignedFile.ts';
import { every, fetchesLatest, shows, until } from '../../core/workers.ts';
import {
  clearAddImageModalState,
  searchImages,
  searchImagesError,
  searchImagesSuccess,
  uploadImage,
  uploadImageError,
  uploadImageSuccess,
} from './actions.ts';
import type { WithAddImage } from './reducer.ts';
import { selectAddImage } from './selectors.ts';

/** What an earlier screen has asked for must not show up in the next: both may mean another "row 1". */
export const imageWatchers = [
  fetchesLatest(
    searchImages,
    ({ query }) => ['external_services/pixabay_images', 'GET', { term: query }],
    searchImagesSuccess,
    shows('notification', searchImagesError),
  ),

  every(
    uploadImage,
    async ({ file: picture, itemId }, tools) => {
      const folder = tools.select((state: WithAddImage) => selectAddImage(state).type) ?? 'users';
      // A picture that was found elsewhere is copied, so that it stays when its first owner removes it.
      const file = typeof picture === 'string' ? await fetchPicture(picture) : picture;
      const { linkToFile: publicLink } = await uploadPresignedFile(folder, file, tools);
      tools.put(uploadImageSuccess({ publicLink, itemId }));
    },
    (failure, { itemId }, { put }) => {
      put(handleError(failure, 'notification'));
      put(uploadImageError({ itemId }));
    },
  ),
].map((watcher) => until(clearAddImageModalState, watcher));

async function fetchPicture(address: string) {
  const picture = await fetchBlob(address);
  return new File([picture], address, { type: picture.type });
}
