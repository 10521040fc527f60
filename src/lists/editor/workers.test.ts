import { combineReducers, configureStore } from '@reduxjs/toolkit';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import type { WithSubjectOptions } from '../../content/subjectOptions/selectors.ts';
import { outboxReducer } from '../../core/outbox/reducer.ts';
import { listLocalStorageKeys, removeLocalStorageItem, setLocalStorageItem } from '../../core/session/storage.ts';
import { createWorkerMiddleware } from '../../core/workerMiddleware.ts';
import { addImageModalReducer } from '../images/reducer.ts';
import {
  createList,
  deleteDraftList,
  getEditListDataSuccess,
  getListOptionsSuccess,
  listSeen,
  lookAtList,
  openCreateListPage,
} from './actions.ts';
import { lastSaveKey } from './lastSave.ts';
import { createListEditor } from './listEditor.ts';
import type { ListData } from './records.ts';
import { createListReducer } from './reducer.ts';
import { createRow } from './rows.ts';
import { listEditorWatchers } from './workers.ts';

const listData: ListData = {
  subject_id: 1,
  status: 'active',
  locales: ['de', 'nl'],
  words_collection: [createRow(['Hund', 'hond'])],
  description: null,
  title: 'Tiere',
  shared: true,
};

const noSubjects = { subjects: null } as WithSubjectOptions['manageQuizModalReducer'];

/** A server with list 5 and its copy, list 6. */
function start(isFirstLost = false) {
  const requests: string[] = [];
  const seen: { list?: ListData } = {};
  const failures: number[] = [];
  vi.stubGlobal('fetch', async (address: string, { method, body }: { method: string; body?: string }) => {
    const path = address.replace(/^.*?(?=lists|practiceable)/, '');
    requests.push(`${method} ${path}`);
    if (body) seen.list = JSON.parse(body).list;
    await new Promise((resolve) => setTimeout(resolve, 100));
    if (isFirstLost && requests.length === 1) throw new TypeError('Failed to fetch');
    const [status] = failures.splice(0);
    if (status) return Response.json({}, { status });
    const created_items = [5, 6].map((id) => ({ id, title: 'Tiere', status: 'active' }));
    return Response.json(path.startsWith('practiceable') ? { created_items } : { ...listData, id: 5 });
  });
  const store = configureStore({
    reducer: combineReducers({
      createListReducer,
      outboxReducer,
      addImageModalReducer,
      manageQuizModalReducer: () => noSubjects,
    }),
    middleware: (defaults) =>
      defaults({ serializableCheck: false }).concat(createWorkerMiddleware([...listEditorWatchers])),
  });
  return { ...store, requests, seen, failNext: (status: number) => void failures.push(status) };
}

beforeEach(() => {
  vi.useFakeTimers();
  listLocalStorageKeys('').forEach(removeLocalStorageItem);
  vi.stubGlobal('document', { cookie: '' });
  vi.stubGlobal('navigator', { locks: { request: (_name: string, work: () => unknown) => work() } });
});
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

test('a change that got no answer is sent to the same list again, not to its copy', async () => {
  const { dispatch, requests } = start(true);
  dispatch(openCreateListPage('first'));
  const changes = { changed: ['title' as const], rows: { added: [], removed: [] }, seenAt: Date.now() };
  dispatch(createList({ listData, listId: 5, createList: false, visit: 'first', ...changes }));
  await vi.advanceTimersByTimeAsync(10_000);
  expect(requests).toEqual(['PATCH lists/5', 'PATCH lists/5']);
});

test('a list that another tab has saved while it was being read is read again before it is saved', async () => {
  const { dispatch, getState, requests } = start();
  dispatch(openCreateListPage('second'));
  dispatch(lookAtList({ listId: 5, visit: 'second' }));
  await vi.advanceTimersByTimeAsync(50);
  setLocalStorageItem(lastSaveKey, `5/first/${Date.now()}`);
  await vi.advanceTimersByTimeAsync(100);
  const seenAt = getState().createListReducer.seen?.at ?? 0;
  const changes = { changed: ['words_collection' as const], rows: { added: [], removed: [] }, seenAt };
  dispatch(createList({ listData, listId: 5, createList: false, visit: 'second', ...changes }));
  await vi.advanceTimersByTimeAsync(1000);
  expect(requests).toEqual(['GET lists/5/data', 'GET lists/5/data', 'PATCH lists/5']);
});

test('a list that was read before its last save takes nothing back', () => {
  const { dispatch, getState } = start();
  dispatch(openCreateListPage('first'));
  dispatch(listSeen({ visit: 'first', list: { title: 'Tiere' }, at: 2 }));
  dispatch(listSeen({ visit: 'first', list: { title: 'Tier' }, at: 1 }));
  expect(getState().createListReducer.list.title).toBe('Tiere');
});

test('a draft that is deleted late does not empty the editor of the next list', async () => {
  const { dispatch, getState, requests } = start();
  dispatch(openCreateListPage('first'));
  dispatch(deleteDraftList(5, 'first'));
  dispatch(openCreateListPage('second'));
  await vi.advanceTimersByTimeAsync(1000);
  expect(requests).toEqual(['DELETE lists/5']);
  expect(getState().createListReducer.visit).toBe('second');
});

test.each([
  ['refused', 422, 'draft'],
  ['perhaps done', 504, 'active'],
])('when publishing is %s after the editor has closed, the last word stays', async (_outcome, failure, status) => {
  const store = start();
  const editor = createListEditor(store, `closed ${status}`, () => {});
  editor.open();
  const languages = ['de', 'nl'].map((code, id) => ({ id, name: code, locale: { id, code } }));
  store.dispatch(getListOptionsSuccess({ languages }));
  const locales = [0, 1].map((id) => ({ id, language: { id } }));
  // The list has not changed since it was loaded.
  store.dispatch(getEditListDataSuccess({ ...listData, id: 5, status: 'draft', locales }));
  await vi.advanceTimersByTimeAsync(10_000);
  const { length } = store.requests;
  store.failNext(failure);
  editor.typeInCell({ id: editor.getForm().rows[0]?.id ?? 0, column: 1 }, 'honden');
  editor.publish();
  editor.close();
  await vi.advanceTimersByTimeAsync(10_000);
  expect(store.requests.slice(length)).toEqual(['PATCH lists/5', 'PATCH lists/5']);
  expect(store.seen.list).toMatchObject({ status, words_collection: [{ words: ['Hund', 'honden'] }] });
});
