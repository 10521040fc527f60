import { getLocalStorageItem, setLocalStorageItem } from '../../core/session/storage.ts';
import type { ListId } from '../records.ts';

/* Which list was saved last on this device, and by which visit of the editor. Other tabs hear of each save. */

export const lastSaveKey = 'lastListSave';

/** The time makes each save another one. */
export const noteSave = (listId: ListId, visit: string) =>
  setLocalStorageItem(lastSaveKey, `${listId}/${visit}/${Date.now()}`);

export function readLastSave(stored = getLocalStorageItem(lastSaveKey)) {
  const [listId, visit, at] = stored?.split('/') ?? [];
  return { listId, visit, at: Number(at) };
}
