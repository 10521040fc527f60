/*
 * Runs the list actions against the real store with a faked fetch, and checks what the state holds
 * when answers come late, fail or cross each other. Each request stays pending in a map under its
 * method and path until a test answers it, so the tests decide the order of events. They poll the
 * state after an answer, since the store takes it up a little later. Spies, open requests, list
 * details, errors and notifications are reset after each test, because the tests share one store.
 */
import { afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { clearError } from '../../core/failures/errors.ts';
import { clearNotifications } from '../../core/failures/toasts.ts';
import { startTexts } from '../../core/translation/translation.ts';
import { store } from '../../store.ts';
import {
  cleanListsState,
  clearMadeList,
  getMadeLists,
  getMadeListsSuccess,
  getRecentItems,
  getRecentLists,
} from '../dashboard/actions.ts';
import {
  clearListDetails,
  deleteList,
  deleteSong,
  duplicateList,
  getListDetails,
  getListDetailsSuccess,
  getListSongsSuccess,
  updateListRequest,
} from './actions.ts';

/** Requests stay open until the test answers them, in the order that it likes. */
const open = new Map<string, (answer: Response) => void>();
/**
 * Waits until the request has gone out, then settles it. Taking it out of the map lets the same
 * request be awaited a second time, which the last test relies on.
 */
const answer = async (request: string, body: unknown = {}, status = 200) => {
  await expect.poll(() => [...open.keys()]).toContain(request);
  open.get(request)?.(Response.json(body, { status }));
  open.delete(request);
};
const details = () => store.getState().listDetailsReducer;
const toasts = () => store.getState().notificationReducer.notifications.length;
const failure = () => store.getState().errorHandlerReducer.statusCode;

// Texts are their own keys.
beforeAll(() => startTexts({ language: 'cimode' }));
beforeEach(() => {
  vi.spyOn(window, 'fetch').mockImplementation((address, init) => {
    // Keeps what follows /api/v3/, so a change to list 2 is stored as "PATCH lists/2". A second
    // pending request with the same key would replace the resolver of the first.
    const path = String(address).split('/api/v3/')[1];
    return new Promise((resolve) => open.set(`${init?.method} ${path}`, resolve));
  });
});
afterEach(() => {
  vi.restoreAllMocks();
  open.clear();
  for (const reset of [clearListDetails, clearError, clearNotifications]) store.dispatch(reset());
});

test('a list that was left does not show under the address of the next', async () => {
  store.dispatch(getListDetails('1'));
  // The first request must be out before the list is left, or there would be no late answer to
  // ignore.
  await expect.poll(() => open.size).toBe(1);
  store.dispatch(clearListDetails());
  store.dispatch(getListDetails('2'));
  await answer('GET public/lists/1', { id: 1, title: 'One', description: 'of one' });
  await answer('GET public/lists/2', { id: 2, title: 'Two' });
  await expect.poll(() => details()).toMatchObject({ id: 2, title: 'Two', loading: false });
  // Only list 1 came with a description, so finding one here would mean that its answer had been
  // mixed into list 2.
  expect(details().description).toBeUndefined();
});

// A 401 marks the list as private and records no failure, which is the state that isRefused looks
// for. A 403 or 404 leaves the status public and is recorded as a failure with its code.
test.each([
  [401, { status: 'private', failure: undefined }],
  [403, { status: 'public', failure: 403 }],
  [404, { status: 'public', failure: 404 }],
])('a list refused with %d', async (status, expected) => {
  store.dispatch(getListDetails('1'));
  await answer('GET public/lists/1', { error: 'No' }, status);
  await expect.poll(() => details().loading).toBe(false);
  expect({ status: details().status, failure: failure() }).toEqual(expected);
});

test('recent items stay when the next ones do not come', async () => {
  store.dispatch(getRecentItems({ offset: 10 }));
  await answer('GET recent_items?offset=10', {}, 500);
  await expect.poll(() => toasts()).toBe(1);
  expect(failure()).toBeUndefined();
});

test('a refused change is taken back, and a late one does not touch the list that shows by then', async () => {
  const takeBack = vi.fn();
  store.dispatch(getListDetailsSuccess({ id: 2, shared: true }));
  // The change has the string "2" as its id while the stored list has the number 2, and both mean
  // the same list.
  store.dispatch(updateListRequest({ id: '2', listData: { shared: false }, errorCallback: takeBack }));
  await answer('PATCH lists/2', {}, 500);
  await expect.poll(() => takeBack).toHaveBeenCalled();
  const callback = vi.fn();
  store.dispatch(updateListRequest({ id: '1', listData: { shared: false }, callback }));
  await answer('PATCH lists/1');
  await expect.poll(() => callback).toHaveBeenCalled();
  // Covers both halves: the refused change of list 2 did not stay, and the successful one of list
  // 1 did not reach the list on screen.
  expect(details().shared).toBe(true);
});

test('of list 7 and quiz 7 only the deleted one leaves the created items, and the toast waits for the answer', async () => {
  // Both items have the id 7 and differ only in type, so a removal that compared ids alone would
  // empty the list.
  const items = (['list', 'user_quiz'] as const).map((type) => ({ id: 7, link: { type, id: 7 } }));
  store.dispatch(getMadeListsSuccess(items));
  store.dispatch(deleteList({ id: 7, isUserQuiz: true, isFromList: true }));
  expect(toasts()).toBe(0);
  await answer('DELETE user_quizzes/7');
  await expect.poll(() => toasts()).toBe(1);
  expect(store.getState().listsReducer.madeLists).toEqual([items[0]]);
});

const recentTab = { load: getRecentLists, leave: cleanListsState, request: 'GET items_overview' };
const createdTab = { load: getMadeLists, leave: clearMadeList, request: 'GET practiceable_items/created' };
// Runs in both directions, because the two tabs share one loading flag.
test.each([
  [recentTab, createdTab],
  [createdTab, recentTab],
])('a tab that was left neither ends the loading of the next nor fails in its place', async (former, next) => {
  store.dispatch(former.load());
  store.dispatch(former.leave());
  store.dispatch(next.load());
  await answer(former.request, {}, 500);
  const isLoading = () => store.getState().listsReducer.loading;
  // The former request has been answered with a 500, but the flag now belongs to the request of
  // the next tab, which is still open.
  expect(isLoading()).toBe(true);
  await answer(next.request, { created_items: [] });
  await expect.poll(isLoading).toBe(false);
  expect(failure()).toBeUndefined();
});

test('two songs removed at once both stay away', async () => {
  const songs = [1, 2, 3].map((id) => ({ id, title: '', duration: 0 }));
  store.dispatch(getListDetailsSuccess({ id: 4 }));
  store.dispatch(getListSongsSuccess(songs));
  store.dispatch(deleteSong('4', 1));
  store.dispatch(deleteSong('4', 2));
  await answer('DELETE rell_ix/1/unfavorite_song');
  await answer('DELETE rell_ix/2/unfavorite_song');
  // Of songs 1, 2 and 3 only the third may remain. A removal that wrote back the songs as they
  // were before the other one would make 1 or 2 reappear.
  await expect.poll(() => details().songs).toEqual([songs[2]]);
  expect(details().has_songs).toBe(1);
});

test('pressed twice, a list is copied once, and again when the user insists', async () => {
  const callback = vi.fn();
  store.dispatch(duplicateList({ id: 3, callback }));
  store.dispatch(duplicateList({ id: 3, callback }));
  await answer('POST lists/3/duplicate', { prompt: true });
  await expect.poll(() => details().copyListModal.open).toBe(true);
  // The second press came while the first request was still pending, and sent nothing.
  expect(fetch).toHaveBeenCalledOnce();
  // Each press has its own sign that something is under way.
  expect(callback).toHaveBeenCalledTimes(2);
  // The first request has left the map, so the answer below is possible only if force sends a new
  // one.
  store.dispatch(duplicateList({ id: 3, force: true }));
  await answer('POST lists/3/duplicate', { prompt: true });
});
