/*
 * Runs `apiRequest` against a replaced `window.fetch` and checks how it renews tokens, signs out,
 * builds headers and addresses, and tells an answer from none. Where fixed answers per path are
 * enough, `answerWith` plays the server and notes each request in `sent`; tests whose server must
 * look at a header, change the session midway or break off replace `fetch` themselves. Each test
 * begins with the access token `old`. Failures are mostly read through `statusOf`, where undefined
 * means a failure without a status.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { history } from '../addresses/history.ts';
import { forgetUser } from '../session/session.ts';
import { getAuthToken, isLoggedIn, removeAuthTokens, setAccessToken, setTemporaryToken } from '../session/tokens.ts';
import { apiRequest, statusOf } from './api.ts';

type Answer = { status?: number; body?: unknown; headers?: Record<string, string> };
const expired: Answer = { status: 401, body: { error_code: 'access_token_expired' } };
const sent: { path: string; headers: Record<string, string> }[] = [];

/** A server that answers each path with its list, the last answer again and again. */
function answerWith(answers: Record<string, Answer[]>) {
  vi.spyOn(window, 'fetch').mockImplementation(async (address, init) => {
    // What follows `/api/v3/` is the key, query included; an address elsewhere has no such part
    // and is kept whole.
    const path = String(address).split('/api/v3/')[1] ?? String(address);
    sent.push({ path, headers: init?.headers as Record<string, string> });
    const queue = answers[path] ?? [];
    // `shift` uses an answer up, but the last one stays: `[expired, {}]` gives a 401 once, then
    // 200 with an empty body for as long as requests come. A path without a list gets 200 and an
    // empty body too.
    const { status = 200, body = {}, headers } = (queue.length > 1 ? queue.shift() : queue[0]) ?? {};
    return Response.json(body, { status, headers });
  });
}
const page = '<html>This site is blocked</html>';
const refreshes = () => sent.filter(({ path }) => path === 'auth/refresh_token').length;

beforeEach(() => {
  sent.length = 0;
  setAccessToken('old');
});
afterEach(() => {
  vi.restoreAllMocks();
  removeAuthTokens();
});

// In the second case the list holds one answer, so `user` gets a 401 each time: requests 1 to 6
// each lead to a refresh and the 7th ends the session, hence `refreshes: 6`. An `error_code` of
// null and a missing one differ: the first signs out, the second does not.
test.each<[string, Record<string, Answer[]>, { outcome: unknown; refreshes: number; isSignedIn: boolean }]>([
  [
    'an expired token is renewed and the request repeated',
    { user: [expired, { body: { id: 1 } }], 'auth/refresh_token': [{ body: { auth_token: 'new' } }] },
    { outcome: { id: 1 }, refreshes: 1, isSignedIn: true },
  ],
  [
    'the seventh expired answer of one call signs out',
    { user: [expired], 'auth/refresh_token': [{ body: { auth_token: 'new' } }] },
    { outcome: undefined, refreshes: 6, isSignedIn: false },
  ],
  [
    'a refresh that meets an expired token does not refresh itself',
    { user: [expired], 'auth/refresh_token': [expired] },
    { outcome: 401, refreshes: 1, isSignedIn: false },
  ],
  [
    'a refresh without a token signs out',
    { user: [expired], 'auth/refresh_token': [{ body: {} }] },
    { outcome: 401, refreshes: 1, isSignedIn: false },
  ],
  [
    'a refresh that the server cannot answer leaves the user signed in',
    { user: [expired], 'auth/refresh_token': [{ status: 503 }] },
    { outcome: undefined, refreshes: 1, isSignedIn: true },
  ],
  [
    'an invalid token signs out',
    { user: [{ status: 401, body: { error_type: 'invalid_token', error_code: null } }] },
    { outcome: 401, refreshes: 0, isSignedIn: false },
  ],
  [
    'an invalid token without a code is an ordinary failure',
    { user: [{ status: 401, body: { error_type: 'invalid_token' } }] },
    { outcome: 401, refreshes: 0, isSignedIn: true },
  ],
])('%s', async (_rule, answers, expected) => {
  answerWith(answers);
  const outcome = await apiRequest('user').then(({ data }) => data, statusOf);
  expect({ outcome, refreshes: refreshes(), isSignedIn: isLoggedIn() }).toEqual(expected);
  if (!expected.isSignedIn) expect(history.location.pathname).toMatch(/\/learn\/sign-in$/);
});

test.each([{}, { kind: 'raw', headers: { 'X-Auth-Token': 'old' } }] as const)(
  'a repeated request carries the renewed token: %j',
  async (options) => {
    answerWith({ user: [expired, {}], 'auth/refresh_token': [{ body: { auth_token: 'new' } }] });
    await apiRequest('user', 'POST', {}, options);
    // The first request, the refresh, the repeated request. In the `raw` case the caller passed
    // `old` itself, so the last entry shows that `buildHeaders` put the present token in its
    // place.
    expect(sent.map(({ headers }) => headers['X-Auth-Token'])).toEqual(['old', 'old', 'new']);
  },
);

test('ten requests that meet an expired token at once all succeed', async () => {
  let renewed = 0;
  vi.spyOn(window, 'fetch').mockImplementation(async (address, init) => {
    if (String(address).endsWith('auth/refresh_token')) return Response.json({ auth_token: `new ${++renewed}` });
    // The answer depends on the token sent and not on a queue, so each of the ten is refused as
    // long as it carries `old`.
    const isExpired = new Headers(init?.headers).get('X-Auth-Token') === 'old';
    return isExpired ? Response.json(expired.body, { status: 401 }) : Response.json({ id: 1 });
  });
  const replies = await Promise.all(Array.from({ length: 10 }, () => apiRequest('user')));
  expect(replies).toEqual(replies.map(() => ({ data: { id: 1 } })));
  expect(isLoggedIn()).toBe(true);
});

test('who signs out while a token is being renewed stays signed out', async () => {
  vi.spyOn(window, 'fetch').mockImplementation(async (address) => {
    if (!String(address).endsWith('auth/refresh_token')) return Response.json(expired.body, { status: 401 });
    // Signs out before the refresh is answered, so `new` arrives when no session is left to renew.
    forgetUser();
    return Response.json({ auth_token: 'new' });
  });
  expect([await apiRequest('user').catch(statusOf), isLoggedIn()]).toEqual([401, false]);
});

test('a request of a former user is not sent again for the next one', async () => {
  vi.spyOn(window, 'fetch').mockImplementationOnce(async () => {
    forgetUser();
    setAccessToken('of the next user');
    return Response.json(expired.body, { status: 401 });
  });
  expect([await apiRequest('user').catch(statusOf), getAuthToken()]).toEqual([401, 'of the next user']);
  // One call in all: neither a refresh nor a repeat followed the 401.
  expect(fetch).toHaveBeenCalledOnce();
});

test('a sign-up not yet completed sends its own token, and does not count as signed in', () => {
  removeAuthTokens();
  setTemporaryToken('pending');
  expect([getAuthToken(), isLoggedIn()]).toEqual(['pending', false]);
});

test('each kind of request has its own headers and address', async () => {
  answerWith({});
  const file = new Blob(['x'], { type: 'image/png' });
  await apiRequest('lists/é', 'GET', { ids: [1, 2], filter: { a: 'x&y' }, none: null });
  await apiRequest('https://files.test/a?b=c', 'PUT', file, { kind: 'upload' });
  await apiRequest('https://typo.test/check', 'POST', {}, { kind: 'typo' });
  await apiRequest('https://chat.test/', 'POST', {}, { kind: 'raw', headers: { Own: '1' } });
  // Only these names are compared, in this order; others, such as the device id, depend on what is
  // stored and would make the result vary.
  const known = ['Content-Type', 'X-Auth-Token', 'Authorization', 'X-Client-Type', 'X-Client-Version', 'Own'];
  expect(sent.map(({ path, headers }) => [path, known.filter((name) => headers[name]).join(' ')])).toEqual([
    ['lists/%C3%A9?ids[]=1&ids[]=2&filter[a]=x%26y', 'Content-Type X-Auth-Token X-Client-Type X-Client-Version'],
    ['https://files.test/a?b=c', 'Content-Type X-Client-Type X-Client-Version'],
    ['https://typo.test/check', 'Content-Type Authorization X-Client-Type X-Client-Version'],
    ['https://chat.test/', 'Own'],
  ]);
  expect(sent[1]?.headers['Content-Type']).toBe('image/png');
});

test('who asks for something and gets nothing has no answer, unless the status is the answer', async () => {
  answerWith({ topic: [{ body: { error: 'Not now' } }] });
  await expect(apiRequest('topic')).rejects.toThrow('No answer');
  vi.spyOn(window, 'fetch').mockImplementation(async () => new Response(null, { status: 204 }));
  await expect(apiRequest('lists')).rejects.toThrow('No answer');
  await apiRequest('users/exists', 'GET', {}, { mayBeEmpty: true });
  // No `expect` is needed, since a rejection fails the test. The same 204 that is no answer to the
  // GET above is enough for a POST.
  await apiRequest('lists', 'POST');
});

test('an identifier out of an address reaches no other resource', async () => {
  answerWith({});
  const request = apiRequest('lists/../../users/5/downgrade_teacher?x=/data', 'POST');
  expect(await request.catch(statusOf)).toBe(404);
  // The 404 came about without the server: a request that went out would be noted here and
  // answered with 200.
  expect(sent).toEqual([]);
});

// A number is a refusal with that status, undefined a failure without one. With 403 the HTML body
// takes the status away, while 429 counts even with plain text.
test.each<[string, unknown, () => Response]>([
  [
    'breaks off is none',
    undefined,
    () => new Response(new ReadableStream({ start: (body) => body.error(new TypeError('cut')) })),
  ],
  ['is the page of a filter in between is none', undefined, () => new Response(page)],
  ['is such a page is no refusal', undefined, () => new Response(page, { status: 403 })],
  ['refuses without a word is one', 404, () => new Response(null, { status: 404 })],
  ['refuses too many at once is one, whoever says so', 429, () => new Response('Retry later', { status: 429 })],
])('an answer that %s', async (_case, expected, answer) => {
  // Built anew for each call, since the body of a `Response` can be read only once.
  vi.spyOn(window, 'fetch').mockImplementation(async () => answer());
  expect(await apiRequest('lists', 'POST').then(() => 'saved', statusOf)).toBe(expected);
});

test('nobody waits for ever: a request whose connection has died fails without an answer', async () => {
  // Taken before the spy replaces it, or the mock would call itself. Dividing by 1000 makes each
  // second of the limit a millisecond.
  const limit = AbortSignal.timeout.bind(AbortSignal);
  vi.spyOn(AbortSignal, 'timeout').mockImplementation((ms) => limit(ms / 1000));
  // Never settles by itself, like a dead connection; only the abort signal that came with the
  // request ends it.
  vi.spyOn(window, 'fetch').mockImplementation(
    (_address, init) => new Promise((_resolve, reject) => init?.signal?.addEventListener('abort', reject)),
  );
  await expect(apiRequest('lists')).rejects.toThrow('No answer');
});

test('a damaged stored value keeps no request from being sent', async () => {
  answerWith({});
  localStorage.deviceId = '💥';
  await apiRequest('lists');
  // `afterEach` restores mocks and removes tokens, so this value has to go here, and before the
  // check, which may throw.
  localStorage.removeItem('deviceId');
  expect(Object.values(sent[0]?.headers ?? {}).join('')).not.toContain('💥');
});

test('a page that search engines must not list says so in its data', async () => {
  answerWith({ topic: [{ body: { id: 1 }, headers: { 'x-context-no-index': '1' } }] });
  expect((await apiRequest('topic')).data).toEqual({ id: 1, no_index: true });
});
