import { handleError } from '../failures/errors.ts';
import { createNotification } from '../failures/toasts.ts';
import { dispatch } from '../storeAccess.ts';
import { t } from '../translation/translation.ts';

export type UploadKind = 'image' | 'audio';
interface KindLimits {
  extensions: string[];
  contentTypes: string[];
  maxMegabytes: number;
}
const limitsOfKind: Record<UploadKind, KindLimits> = {
  image: {
    extensions: ['png', 'jpeg', 'jpg', 'jfif', 'pjpeg', 'pjp', 'gif', 'svg'],
    contentTypes: ['image/png', 'image/jpeg', 'image/jpg', 'image/gif', 'image/svg+xml'],
    maxMegabytes: 5,
  },
  audio: { extensions: ['mp3', 'wav'], contentTypes: ['audio/mpeg', 'audio/wav'], maxMegabytes: 100 },
};
const megabyte = 1024 * 1024;

/** Whether a file may be uploaded. A toast has told the user why it may not. */
export async function validateUploadFile(file: File, kind: UploadKind): Promise<boolean> {
  const { extensions, contentTypes, maxMegabytes } = limitsOfKind[kind];
  try {
    const isKnown = extensions.includes(getExtension(file.name)) && contentTypes.includes(file.type);
    if (!isKnown || (await holdsScript(file, maxMegabytes * megabyte)))
      return refuse(t('general.extensions_notification', { extensions: extensions.join(', ') }));
  } catch (failure) {
    // The file was moved or changed after the user had chosen it.
    dispatch(handleError(failure, 'notification'));
    return false;
  }
  return file.size <= maxMegabytes * megabyte || refuse(t('general.limit_size_notification', { size: maxMegabytes }));
}

/** The text after the last dot, in small letters: cameras write capitals. The whole name when there is no dot. */
export const getExtension = (fileName: string) => fileName.slice(fileName.lastIndexOf('.') + 1).toLowerCase();

function refuse(title: string) {
  dispatch(createNotification({ title, clearPreviously: true }));
  return false;
}

/** A picture can carry a program. This is how its tag begins in every spelling of HTML. */
const scriptTag = /<script[\t\n\f\r />]/i;
const tagLength = '<script>'.length;

/** Reads a part at a time, since a sound is too large to be held, and no further than a file may reach. */
async function holdsScript(file: File, maxBytes: number) {
  const end = Math.min(file.size, maxBytes);
  let rest = '';
  for (let start = 0; start < end; start += megabyte) {
    const part = await file.slice(start, Math.min(start + megabyte, end)).arrayBuffer();
    const text = rest + new TextDecoder('latin1').decode(part);
    if (scriptTag.test(text)) return true;
    rest = text.slice(1 - tagLength);
  }
  return false;
}
