import { getLocalStorageItem, removeLocalStorageItem, setLocalStorageItem } from '../session/storage.ts';
import { parseJsonSafely } from '../text/json.ts';

/**
 * Takes over the answers that the release before this one has left on the device: `unsentAnswers/<user>/<run>/<ms>`, with
 * the order of the run beside them. Can go a month after this release.
 */
export function takeOverFormerAnswers(keys: string[]) {
  for (const key of keys) {
    const stored = getLocalStorageItem(key) ?? '';
    removeLocalStorageItem(key);
    const [, user = '', run = '', name = ''] = key.split('/');
    // Those were only marks, whose answers have been sent.
    if (run === 'questions') continue;
    const folder = `outbox/${user}/SEND_KEPT_ANSWERS/${run}/`;
    const former = parseJsonSafely<{ answered_at: number; answer: object; sentAt?: number }>(stored);
    if (name === 'order') setLocalStorageItem(`${folder}note`, stored);
    else if (former) {
      const { answered_at: givenAt, answer: content, sentAt } = former;
      const parcel = { key: folder + givenAt, givenAt, content, sentAt };
      setLocalStorageItem(parcel.key, JSON.stringify(parcel));
    }
  }
}
