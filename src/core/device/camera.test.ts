/*
 * Runs both ways of getting a picture against a faked camera plugin, with a blob address in place
 * of a photo on the phone.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { pickPhoto, takePhoto } from './camera.ts';

/**
 * `vi.mock` is moved above the imports, so the mock it uses must be hoisted too or it would not
 * exist yet.
 */
const getPhoto = vi.hoisted(() => vi.fn());
vi.mock('./native.ts', () => ({ IS_NATIVE: true, native: { camera: { getPhoto } } }));
beforeEach(() => getPhoto.mockReset());

test.each([
  ['camera', takePhoto, 'CAMERA'],
  ['library', pickPhoto, 'PHOTOS'],
])('a picture from the %s arrives as a file', async (_place, get, source) => {
  const webPath = URL.createObjectURL(new Blob(['picture'], { type: 'image/jpeg' }));
  getPhoto.mockResolvedValue({ webPath });
  const receive = vi.fn<(picture: File) => void>();
  await get(receive);
  expect(getPhoto).toHaveBeenCalledWith({ source, resultType: 'uri', quality: 80, allowEditing: false });
  const picture = receive.mock.lastCall?.[0];
  expect([picture?.type, await picture?.text()]).toEqual(['image/jpeg', 'picture']);
  // The file is named after the last segment of its address.
  expect(webPath.endsWith(String(picture?.name))).toBe(true);
});

test('who goes back without a picture changes nothing', async () => {
  const receive = vi.fn();
  // Cancelling rejects, while a result without `webPath` resolves; both must end without a call.
  getPhoto.mockRejectedValueOnce(new Error('User cancelled photos app')).mockResolvedValueOnce({});
  await takePhoto(receive);
  await takePhoto(receive);
  expect(receive).not.toHaveBeenCalled();
});
