/*
 * Checks when sendAtOnce lets a closing page send its words without looking at the servers' copy
 * first. Each case leaves the trace of a save or a waiting parcel, then offers a parcel of the
 * visit "own" together with the copy seen last. A trace stops the sending only if it is from
 * another visit, concerns the same list and is later than that copy.
 */
import { beforeEach, expect, test } from 'vitest';
import { addParcel, changeParcel } from '../../core/outbox/parcels.ts';
import { listLocalStorageKeys, removeLocalStorageItem } from '../../core/session/storage.ts';
import type { WorkerTools } from '../../core/workers.ts';
import { placeOfVisit, type SaveRequest } from './actions.ts';
import { noteSave } from './lastSave.ts';
import { listChanges } from './listChanges.ts';
import type { ListData } from './records.ts';
import { createRow } from './rows.ts';

const former: ListData = {
  subject_id: 1,
  status: 'active',
  locales: ['de', 'nl'],
  words_collection: [createRow(['Hund', 'hond'])],
  description: null,
  title: 'Tiere',
  shared: true,
};
/**
 * The words differ from the former ones, since without a change nothing would be sent in any case.
 */
const keep = (visit: string, listId = 5) =>
  addParcel<SaveRequest>(placeOfVisit(visit), {
    listData: { ...former, words_collection: [createRow(['Katze', 'kat'])] },
    former,
    listId,
    createList: false,
    visit,
  });
/**
 * Recent enough for the copy to count as fresh, yet earlier than whatever a case does, so that a
 * save noted now counts as later.
 */
const seenAt = Date.now() - 1000;

beforeEach(() => listLocalStorageKeys('').forEach(removeLocalStorageItem));

test.each<[event: string, happen: () => unknown, isSent: boolean]>([
  ['there is no other tab', () => noteSave(5, 'own'), true],
  ['another tab has saved the list since it was seen', () => noteSave(5, 'other'), false],
  ['another tab is about to save it', () => keep('other'), false],
  ['another tab is open on another list', () => [noteSave(6, 'other'), keep('other', 6)], true],
  ['a tab had closed before', () => changeParcel(keep('other'), { sentAt: seenAt - 1 }), true],
])('a closing page sends all words at once only when nobody can have changed them: %s', (_event, happen, isSent) => {
  happen();
  const createListReducer = { seen: { listId: 5, list: former, at: seenAt } };
  const tools = {
    select: (selector: (state: object) => unknown) => selector({ createListReducer }),
    apiRequest: async () => ({ data: former }),
  };
  const sending = listChanges.sendAtOnce?.(keep('own'), 'own', tools as unknown as WorkerTools);
  expect(sending !== undefined).toBe(isSent);
});
