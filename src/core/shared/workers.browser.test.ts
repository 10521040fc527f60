/*
 * Dispatches shared actions to the real store in a browser, with the sandbox as server, and checks
 * the state and the requests that follow. `answer` prepares a reply and `requestsTo` reads the
 * server's log. The store is the same for all tests, so what one leaves there is seen by the next.
 */
import { beforeAll, expect, test, vi } from 'vitest';
import type { LoggedRequest } from '../../../sandbox/server/world.ts';
import { store } from '../../store.ts';
import en from '../../texts/enLocale.json';
import { startTexts } from '../translation/translation.ts';
import { getUserCollections, setTFACode, setTheme } from './actions.ts';

beforeAll(() => startTexts({ language: 'en', tables: { en: en } }));

/**
 * Must be awaited before the dispatch it is meant for, or the request may arrive before its
 * prepared reply.
 */
const answer = (path: string, status: number, body: object) =>
  fetch('/sandbox/faults', {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify({ path, status, body, times: 1 }),
  });
/**
 * Fetches the log anew on each call, so polling also sees requests that arrive late.
 */
const requestsTo = async (path: string) =>
  ((await (await fetch('/sandbox/requests')).json()) as LoggedRequest[]).filter((request) => request.path === path);

test.each([
  [401, { error: 'Wrong code' }, 'the screen'],
  [500, { error: 'Down' }, 'a toast'],
])('a refused set-up code, %d: %j is told by %s', async (status, body, teller) => {
  await answer('auth/confirm_mfa', status, body);
  const errorCallback = vi.fn();
  // Earlier rows may have left toasts, so only the difference counts.
  const toastsBefore = store.getState().notificationReducer.notifications.length;
  store.dispatch(setTFACode({ code: '123456', errorCallback }));
  // The reducer has run by the time dispatch returns. Without this check the poll below could pass
  // before anything had begun.
  expect(store.getState().sharedReducer.loadingSubmitTFACode).toBe(true);
  await expect.poll(() => store.getState().sharedReducer.loadingSubmitTFACode).toBe(false);
  if (teller === 'the screen') expect(errorCallback).toHaveBeenCalledWith({ status, data: body });
  else expect(errorCallback).not.toHaveBeenCalled();
  expect(store.getState().notificationReducer.notifications.length - toastsBefore).toBe(teller === 'a toast' ? 1 : 0);
});

test('collections of one kind are asked for by kind, anything else by none', async () => {
  // 'lists' is no kind of collection, so it is sent without a query, just like undefined.
  for (const type of ['groups', 'lists', undefined]) store.dispatch(getUserCollections(type));
  await expect
    .poll(async () => (await requestsTo('get_user_data/added_items')).map(({ query }) => query))
    .toEqual(['?item_type=groups', '', '']);
});

test('a menu and a dialog that load at once each get what they asked for', async () => {
  for (const kind of ['groups', 'folders']) {
    // Each reply holds one kind alone; a reducer that replaced the collections instead of merging
    // them would lose the other.
    await answer('get_user_data/added_items', 200, { [kind]: [] });
    store.dispatch(getUserCollections(kind));
  }
  await expect.poll(() => store.getState().sharedReducer.loadingUserCollections).toBe(false);
  expect(store.getState().sharedReducer.userCollections).toMatchObject({ groups: [], folders: [] });
});

test('a theme that could not be saved stays on the device; without a user nothing is sent', async () => {
  await answer('users/7', 500, {});
  // Has no `userId`, so the single request counted below belongs to the second dispatch.
  store.dispatch(setTheme({ theme: 'dark', selectedThemeOption: 'dark' }));
  store.dispatch(setTheme({ theme: 'dark', selectedThemeOption: 'system_dark', userId: 7 }));
  await expect.poll(async () => (await requestsTo('users/7')).length).toBe(1);
  expect(store.getState().sharedReducer).toMatchObject({ theme: 'dark', selectedThemeOption: 'system_dark' });
  // The device keeps the choice, 'system_dark', and not the theme that results from it, 'dark'.
  expect(localStorage.theme).toBe('system_dark');
});
