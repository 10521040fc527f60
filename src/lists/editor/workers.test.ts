import { combineReducers, configureStore } from '@reduxjs/toolkit';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { savingReducer } from '../../core/saving/reducer.ts';
import { createWorkerMiddleware } from '../../core/workerMiddleware.ts';
import { createList, deleteDraftList, openCreateListPage } from './actions.ts';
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

/** A server with list 5 and its copy, list 6. It does not answer the first request. */
function start() {
  const requests: string[] = [];
  vi.stubGlobal('fetch', async (address: string, { method }: { method: string }) => {
    const path = address.replace(/^.*?(?=lists|practiceable)/, '');
    requests.push(`${method} ${path}`);
    await new Promise((resolve) => setTimeout(resolve, 100));
    if (requests.length === 1 && method === 'PATCH') throw new TypeError('Failed to fetch');
    const created_items = [5, 6].map((id) => ({ id, title: 'Tiere', status: 'active' }));
    return Response.json(path.startsWith('practiceable') ? { created_items } : { ...listData, id: 5 });
  });
  const store = configureStore({
    reducer: combineReducers({ createListReducer, savingReducer }),
    middleware: (defaults) =>
      defaults({ serializableCheck: false }).concat(createWorkerMiddleware([...listEditorWatchers])),
  });
  return { ...store, requests };
}

beforeEach(() => {
  vi.useFakeTimers();
  vi.stubGlobal('document', { cookie: '' });
});
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

test('a change that got no answer is sent to the same list again, not to its copy', async () => {
  const { dispatch, requests } = start();
  dispatch(openCreateListPage('first'));
  dispatch(createList({ listData, listId: 5, createList: false, visit: 'first' }));
  await vi.advanceTimersByTimeAsync(10_000);
  expect(requests).toEqual(['PATCH lists/5', 'PATCH lists/5']);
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
