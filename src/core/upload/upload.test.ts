/*
 * Checks which files pass validation, which toast a refused one causes, and how a file is sent
 * once it may be uploaded. Toasts are seen through a mock that takes the place of the store's
 * dispatch and is emptied before each test. The texts are started in English, since the expected
 * titles are compared word for word. Requests go to a mocked `apiRequest`, so nothing leaves the
 * test.
 */
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import en from '../../texts/enLocale.json';
import { handleError } from '../failures/errors.ts';
import { connectDispatch } from '../storeAccess.ts';
import { startTexts } from '../translation/translation.ts';
import type { WorkerTools } from '../workers.ts';
import { uploadPresignedFile } from './uploadPresignedFile.ts';
import { type UploadKind, validateUploadFile } from './validateUploadFile.ts';

const dispatched = vi.fn();
beforeAll(() => startTexts({ language: 'en', tables: { en: en } }));
beforeEach(() => connectDispatch(dispatched.mockReset()));
const toasts = () => dispatched.mock.calls.map(([{ payload }]) => payload.title);

const wrongPicture = 'This file type is not supported, use png, jpeg, jpg, jfif, pjpeg, pjp, gif, svg';
const wrongSound = 'This file type is not supported, use mp3, wav';
const megabyte = 1024 * 1024;
const filler = (length: number) => ' '.repeat(length);

// A row without a toast must be accepted. The order of the checks decides which toast wins:
// `large.txt` is too large as well, but its name is refused before its size is looked at, and
// `large.svg` is refused for its script tag. In the `border.svg` rows the first part ends after 1,
// 4 or 7 characters of the tag, so it is found only because the last 7 characters are carried over
// to the next part.
test.each<[name: string, type: string, content: string, toast?: string, kind?: UploadKind]>([
  ['photo.png', 'image/png', 'x'],
  ['photo.old.jfif', 'image/jpeg', 'x'],
  ['DSC_01.JPG', 'image/jpeg', 'x'],
  ['scan', 'image/png', 'x', wrongPicture],
  ['photo.png', 'image/webp', 'x', wrongPicture],
  ['sound.wav', 'audio/x-wav', 'x', wrongSound, 'audio'],
  ['exact.png', 'image/png', filler(5 * megabyte)],
  ['large.png', 'image/png', filler(5 * megabyte + 1), 'File size cannot exceed 5 MB'],
  ['large.txt', 'image/png', filler(5 * megabyte + 1), wrongPicture],
  ['large.svg', 'image/svg+xml', `<script>${filler(5 * megabyte)}`, wrongPicture],
  ['tag.svg', 'image/svg+xml', '<svg><SCRIPT\ntype="module">', wrongPicture],
  ['tag.svg', 'image/svg+xml', '<svg><script/href="x">', wrongPicture],
  ['word.svg', 'image/svg+xml', '<svg><scripture>'],
  // Where one part of the file ends and the next one begins.
  ...[1, 4, 7].map((before): [string, string, string, string] => [
    'border.svg',
    'image/svg+xml',
    `${filler(megabyte - before)}<script>`,
    wrongPicture,
  ]),
])('%s of %s', async (name, type, content, toast, kind = 'image') => {
  expect(await validateUploadFile(new File([content], name, { type }), kind)).toBe(!toast);
  expect(toasts()).toEqual(toast ? [toast] : []);
});

/** Of a size that no test could hold. */
class EndlessFile extends File {
  /**
   * Far above the 100 MB for a sound, so reading has to stop at the limit and not at the end of
   * the file.
   */
  override size = 4_000_000_000;
  readBytes: number[] = [];
  /**
   * Notes how much was asked for and answers with zero bytes, in which no script tag can be found.
   */
  override slice(start = 0, end = this.size) {
    this.readBytes.push(end - start);
    return new Blob([new Uint8Array(end - start)]);
  }
}

test('a file is read in parts, and only as far as it may reach', async () => {
  const film = new EndlessFile([], 'film.mp3', { type: 'audio/mpeg' });
  expect(await validateUploadFile(film, 'audio')).toBe(false);
  expect(toasts()).toEqual(['File size cannot exceed 100 MB']);
  expect(Math.max(...film.readBytes)).toBeLessThanOrEqual(megabyte);
  // 104,857,600 of the 4,000,000,000 bytes: what lies beyond the limit is not read, as the size
  // refuses the file anyway.
  expect(film.readBytes.reduce((sum, bytes) => sum + bytes)).toBe(100 * megabyte);
});

test('a file that cannot be read any more is refused', async () => {
  const file = new File(['x'], 'gone.png', { type: 'image/png' });
  const failure = new DOMException('', 'NotReadableError');
  // The file must not be empty: with a size of 0 no part would be read, and the failure would not
  // come up.
  file.slice = () => Object.assign(new Blob(), { arrayBuffer: () => Promise.reject(failure) });
  expect(await validateUploadFile(file, 'image')).toBe(false);
  expect(dispatched).toHaveBeenCalledExactlyOnceWith(handleError(failure, 'notification'));
});

test('a file goes to its signed address, and its public one comes back', async () => {
  // The second question mark belongs to the query. The public address has to end at the first one.
  const signed_url = 'https://files.example/users/1.jpeg?signature=a?b';
  const apiRequest = vi.fn().mockResolvedValue({ data: { signed_url } });
  const file = new File(['x'], 'My picture.JPEG', { type: 'image/jpeg' });
  expect(await uploadPresignedFile('users', file, { apiRequest } as unknown as WorkerTools)).toEqual({
    linkToFile: 'https://files.example/users/1.jpeg',
    fileName: 'My picture.JPEG',
  });
  // The signed address is asked for first and then used whole, with its signature. The extension
  // is sent in small letters, while the returned file name keeps its capitals.
  expect(apiRequest.mock.calls).toEqual([
    ['users/presigned_image_url', 'GET', { content_type: 'image/jpeg', file_extension: 'jpeg' }],
    [signed_url, 'PUT', file, { kind: 'upload' }],
  ]);
});
