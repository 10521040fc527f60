/*
 * Signs in and out with the real store, history, cookies and storage of the browser; only `fetch`
 * is replaced. Each test starts on the same English page with a server that answers with an empty
 * object. Signing out is repeated with different replies, and has to end in the same state each
 * time.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { store } from '../../store.ts';
import { history } from '../addresses/history.ts';
import { COOKIE_KEYS, getCookie, setCookie } from '../session/cookies.ts';
import { isLoggedIn, setAccessToken, setMfaAccessToken, setTemporaryToken } from '../session/tokens.ts';
import { setTheme } from '../shared/actions.ts';
import { getUserDataSuccess, handleStepsAfterLogin, logout } from './actions.ts';
import { selectUser } from './selectors.ts';

let answer: () => Promise<Response>;
beforeEach(() => {
  localStorage.selectedLanguage = 'en';
  history.replace('/en/learn/recent');
  answer = async () => Response.json({});
  // Looks up `answer` at each call, so a test can still change the reply after this point.
  vi.spyOn(window, 'fetch').mockImplementation(() => answer());
});

// Nothing is awaited between the dispatch and the checks. No owner is noted in the history state,
// so `finishSignIn` reaches the navigation before its first `await`.
test('signing in keeps one token, trusts the device and opens the wanted page', () => {
  setTemporaryToken('pending');
  setMfaAccessToken('first step');
  store.dispatch(
    handleStepsAfterLogin({
      data: { auth_token: 'new', trusted_device: { token: 'trusted' } },
      path: '/lists/12?tab=2',
    }),
  );
  // Goes through all known cookies, so that a leftover of the two earlier tokens would show up.
  const cookies = Object.values(COOKIE_KEYS).map((key) => [key, getCookie(key)]);
  expect(cookies.filter(([, value]) => value)).toEqual([
    [COOKIE_KEYS.accessToken, 'new'],
    [COOKIE_KEYS.deviceTrustToken, 'trusted'],
  ]);
  expect(history.createHref(history.location)).toBe('/en/learn/lists/12?tab=2');
});

test.each([
  ['the server agrees', async () => new Response(null, { status: 204 })],
  ['the server fails', async () => Response.json({}, { status: 500 })],
  ['the line is cut', () => Promise.reject(new TypeError('Failed to fetch'))],
  ['the server says nothing', () => new Promise<Response>(() => {})],
  [
    'the session had ended before',
    async () => Response.json({ error_type: 'invalid_token', error_code: null }, { status: 401 }),
  ],
])('signing out leaves nothing of the user when %s', async (_case, reply) => {
  answer = reply;
  setAccessToken('old');
  setCookie(COOKIE_KEYS.chatAccessToken, 'chat');
  sessionStorage.chatInitiated = 'true';
  sessionStorage.sessionId = 'this tab';
  const deviceId = (localStorage.deviceId = crypto.randomUUID());
  store.dispatch(setTheme({ theme: 'dark', selectedThemeOption: 'dark' }));
  store.dispatch(getUserDataSuccess({ id: 1, full_name: 'Emma' }));

  // Signing out waits in steps of 100 ms and up to 3000 ms for a server. Each poll below moves
  // this clock on by 1000 ms, so that even the silent server costs little real time.
  vi.useFakeTimers({ toFake: ['setTimeout'] });
  store.dispatch(logout('/en/learn/sign-up'));
  await expect.poll(() => vi.advanceTimersByTime(1000) && history.location.pathname).toBe('/en/learn/sign-up');
  vi.useRealTimers();

  expect([isLoggedIn(), getCookie(COOKIE_KEYS.chatAccessToken), selectUser(store.getState()).id]).toEqual([
    false,
    undefined,
    undefined,
  ]);
  // The chat's mark is gone, but the id of the tab does not belong to the user and stays.
  expect({ ...sessionStorage }).toEqual({ sessionId: 'this tab' });
  expect(localStorage.deviceId).not.toBe(deviceId);
  // This cookie was set by the sign-in test above, so these cases depend on running after it.
  expect(getCookie(COOKIE_KEYS.deviceTrustToken)).toBe('trusted');
  expect(store.getState().sharedReducer.theme).toBe('dark');
});
