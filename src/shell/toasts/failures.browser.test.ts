/*
 * Runs real failing requests through the real store and checks where each failure ends up: as a
 * toast, held in the error slice, or nowhere. `fail` produces the failure, and `titles` and `held`
 * read the two slices. The tests share one store, so what one leaves behind is there for the next.
 */
import { beforeAll, expect, test } from 'vitest';
import { history } from '../../core/addresses/history.ts';
import { clearError, type FailureDisplay, handleError, handleErrorWithMessage } from '../../core/failures/errors.ts';
import { clearNotifications } from '../../core/failures/toasts.ts';
import { apiRequest } from '../../core/requests/api.ts';
import { startTexts } from '../../core/translation/translation.ts';
import { store } from '../../store.ts';
import en from '../../texts/enLocale.json';

beforeAll(() => startTexts({ language: 'en', tables: { en: en } }));

/**
 * Tells the sandbox to answer this path with the status, then requests it. The failure is returned
 * instead of thrown, so a test can dispatch it.
 */
async function fail(status: number) {
  const path = `failing/${status}`;
  await fetch('/sandbox/faults', {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify({ path, status }),
  });
  return apiRequest(path).catch((failure: unknown) => failure);
}
const titles = () => store.getState().notificationReducer.notifications.map(({ title }) => title);
/**
 * Joins display and status into one string, as in 'page-blocking 422', and gives an empty one when
 * nothing is held.
 */
const held = () => {
  const { hasError, typeError, statusCode } = store.getState().errorHandlerReducer;
  return hasError ? `${typeError} ${statusCode}` : '';
};

// Each row has the displays dispatched in order, the toasts expected and what is held at the end.
// Two notifications leave one toast, because a new one clears those before it. A later blocking
// display replaces an earlier one, while 'ignore' and 'notification' leave the held one alone.
test.each<[FailureDisplay[], string[], string]>([
  [['notification'], [en['500'].title], ''],
  [['ignore', 'notification'], [en['500'].title], ''],
  [['notification', 'notification'], [en['500'].title], ''],
  [['ignore'], [], ''],
  [['page-blocking', 'notification'], [en['500'].title], 'page-blocking 422'],
  [['page-blocking', 'content-blocking', 'ignore'], [], 'content-blocking 422'],
  [['full-blocking'], [], ''],
])('%j', async (types, toasts, heldAtLast) => {
  store.dispatch(clearNotifications());
  store.dispatch(clearError());
  const failure = await fail(422);
  for (const type of types) store.dispatch(handleError(failure, type));
  expect(titles()).toEqual(toasts);
  expect(held()).toBe(heldAtLast);
});

// The request fails with 422 in each row. The message is used only if its code is 422 too and its
// text is not empty; otherwise the general title shows.
test.each([
  [422, 'Taken', 'Taken'],
  [422, '', en['500'].title],
  [404, 'Taken', en['500'].title],
])('a message of its own for %d: "%s"', async (code, message, title) => {
  store.dispatch(handleErrorWithMessage(await fail(422), { code, message }));
  expect(titles()).toEqual([title]);
});

test('a held failure stays behind when another page opens', async () => {
  store.dispatch(handleError(await fail(403)));
  expect(held()).toBe('page-blocking 403');
  history.push('/en/learn/recent');
  expect(held()).toBe('');
});
