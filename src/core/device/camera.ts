import { fetchBlob } from '../requests/fetchBlob.ts';
import { native } from './native.ts';

type Receive = (picture: File) => void;

/** Takes a picture with the phone's camera. `receive` is not called when the user goes back without one. */
export const takePhoto = (receive: Receive) => getPicture('CAMERA', receive);

/** The same for a picture out of the phone's library. */
export const pickPhoto = (receive: Receive) => getPicture('PHOTOS', receive);

async function getPicture(source: 'CAMERA' | 'PHOTOS', receive: Receive) {
  const picture = await fetchPicture(source).catch(() => undefined);
  if (picture) receive(picture);
}

async function fetchPicture(source: 'CAMERA' | 'PHOTOS') {
  const { webPath } = await native.camera.getPhoto({ source, resultType: 'uri', quality: 80, allowEditing: false });
  if (!webPath) return;
  const picture = await fetchBlob(webPath);
  return new File([picture], webPath.split('/').at(-1) || 'photo.jpg', { type: picture.type });
}
