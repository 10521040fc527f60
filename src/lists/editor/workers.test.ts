/*
 * Runs the list editor's watchers in a real store against a stubbed `fetch`, and checks which
 * changes reach the server when answers fail or come late. A test calls `start`, dispatches
 * actions or drives an editor, and then advances the fake timers, since no request is answered
 * before 100 ms have passed. Requests that change something gather in `requests` in their order,
 * and those same requests use up what a test has pushed to `failures`.
 */
import { combineReducers, configureStore } from '@reduxjs/toolkit';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import type { WithSubjectOptions } from '../../content/subjectOptions/selectors.ts';
import { outboxReducer } from '../../core/outbox/reducer.ts';
import { listLocalStorageKeys, removeLocalStorageItem } from '../../core/session/storage.ts';
import { createWorkerMiddleware } from '../../core/workerMiddleware.ts';
import { addImageModalReducer } from '../images/reducer.ts';
import {
  createList,
  deleteDraftList,
  getEditListDataSuccess,
  getListOptionsSuccess,
  openCreateListPage,
} from './actions.ts';
import { packFormer } from './former.ts';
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

/**
 * The ids are places in the array: `de` gets 0 and `nl` gets 1, and a locale shares the id of its
 * language.
 */
const languages = ['de', 'nl'].map((code, id) => ({ id, name: code, locale: { id, code } }));
const locales = languages.map(({ id }) => ({ id, language: { id } }));

/** A server with list 5 and its copy, list 6. Tells only of what would change something. */
function start(status = 'active') {
  const requests: string[] = [];
  // A copy, so that what `Object.assign` writes below stays within one test.
  const server = { list: { ...listData, status } };
  /** What becomes of the next changes, in their order. Those that break off do not arrive. */
  const failures: (number | 'breaks off')[] = [];
  vi.stubGlobal('fetch', async (address: string, { method = 'GET', body }: { method?: string; body?: string }) => {
    // Drops the base address: one that ends in `/lists/5` becomes `lists/5`.
    const path = address.replace(/^.*?(?=lists|list_options|practiceable)/, '');
    const isChange = method !== 'GET';
    // Noted before the wait, so that a request that breaks off counts too.
    if (isChange) requests.push(`${method} ${path}`);
    await new Promise((resolve) => setTimeout(resolve, 100));
    // A GET stops at `isChange` and uses up no failure. Once the array is empty, `shift` gives
    // undefined and the change succeeds.
    const failure = isChange && failures.shift();
    if (failure === 'breaks off') throw new TypeError('Failed to fetch');
    // Answers before the body is applied, so even after a 504 the list is as it was.
    if (failure) return Response.json({}, { status: failure });
    if (body) Object.assign(server.list, JSON.parse(body).list);
    if (path === 'list_options') return Response.json({ languages });
    // Title and status are the same for both, so nothing but the id tells the list from its copy.
    const created_items = [5, 6].map((id) => ({ id, title: 'Tiere', status: 'active' }));
    return Response.json(path.startsWith('practiceable') ? { created_items } : { ...server.list, locales, id: 5 });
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
  return { ...store, requests, server, failures };
}

beforeEach(() => {
  vi.useFakeTimers();
  // Storage is not part of the store: a new store alone would not remove what an earlier test has
  // kept.
  listLocalStorageKeys('').forEach(removeLocalStorageItem);
  vi.stubGlobal('document', { cookie: '' });
  // Grants a lock at once, without waiting for another holder.
  vi.stubGlobal('navigator', { locks: { request: (_name: string, work: () => unknown) => work() } });
});
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

test('a change that got no answer is sent to the same list again, not to its copy', async () => {
  const { dispatch, requests, failures } = start();
  failures.push('breaks off');
  dispatch(openCreateListPage('first'));
  const changed = { ...listData, title: 'Tier' };
  dispatch(
    createList({
      listData: changed,
      former: packFormer(listData, changed),
      listId: 5,
      createList: false,
      visit: 'first',
    }),
  );
  // Leaves room for both tries, 100 ms each, and for the pause between them.
  await vi.advanceTimersByTimeAsync(10_000);
  expect(requests).toEqual(['PATCH lists/5', 'PATCH lists/5']);
});

test('a draft that is deleted late does not empty the editor of the next list', async () => {
  const { dispatch, getState, requests } = start();
  dispatch(openCreateListPage('first'));
  dispatch(deleteDraftList(5, 'first'));
  // Follows in the same tick, while the deletion still waits for its answer.
  dispatch(openCreateListPage('second'));
  await vi.advanceTimersByTimeAsync(1000);
  expect(requests).toEqual(['DELETE lists/5']);
  expect(getState().createListReducer.visit).toBe('second');
});

// After a 422 the words must still arrive, but the list stays a draft. A 504 leaves open whether
// the server did its work, so there the second request must make the list active.
test.each([
  ['refused', 422, 'draft'],
  ['perhaps done', 504, 'active'],
])('when publishing is %s after the editor has closed, the last word stays', async (_outcome, failure, status) => {
  const store = start('draft');
  const editor = createListEditor(store, `closed ${status}`, () => {});
  editor.open();
  store.dispatch(getListOptionsSuccess({ languages }));
  // The list has not changed since it was loaded.
  store.dispatch(getEditListDataSuccess({ ...listData, id: 5, status: 'draft', locales }));
  await vi.advanceTimersByTimeAsync(10_000);
  // Loading alone sends no change, so both requests counted below come from publishing.
  expect(store.requests).toEqual([]);
  store.failures.push(failure);
  // Column 1 holds the second word of the pair: `hond` becomes `honden`.
  editor.typeInCell({ id: editor.getForm().rows[0]?.id ?? 0, column: 1 }, 'honden');
  editor.publish();
  editor.close();
  await vi.advanceTimersByTimeAsync(10_000);
  expect(store.requests).toEqual(['PATCH lists/5', 'PATCH lists/5']);
  expect(store.server.list).toMatchObject({ status, words_collection: [{ words: ['Hund', 'honden'] }] });
});
