/*
 * Sends requests straight into the application, without a network, and checks what it does around
 * its handlers: sessions, faults, uploads and the refusal of bodies. Each test takes host names of
 * its own. The host picks the world, so expired tokens or a changed password in one test do not
 * reach the next.
 */
import { expect, test } from 'vitest';
import { createApp } from './app.ts';

const app = createApp();
/**
 * Signs in with a fixed token unless the test brings its own, as `init.headers` is spread last.
 */
const ask = (host: string, path: string, init: RequestInit = {}) =>
  app.request(`http://${host}${path}`, {
    ...init,
    headers: { 'Content-Type': 'application/json', 'X-Auth-Token': 'emma-token', ...init.headers },
  });
const post = (host: string, path: string, body: object = {}) =>
  ask(host, path, { method: 'POST', body: JSON.stringify(body) });

test('an expired token is told apart from an unknown one, and can be renewed', async () => {
  expect((await ask('a', '/api/v3/get_user_data')).status).toBe(200);
  await post('a', '/sandbox/expire-tokens');
  expect(await (await ask('a', '/api/v3/get_user_data')).json()).toMatchObject({ error_code: 'access_token_expired' });
  // Works with the expired token, because the application lets this one path through.
  const { auth_token } = await (await post('a', '/api/v3/auth/refresh_token')).json();
  expect((await ask('a', '/api/v3/get_user_data', { headers: { 'X-Auth-Token': auth_token } })).status).toBe(200);
  expect(await (await ask('a', '/api/v3/get_user_data', { headers: { 'X-Auth-Token': '?' } })).json()).toMatchObject({
    error_type: 'invalid_token',
    error_code: null,
  });
});

test('a fault meets its path as often as asked, in its own world only', async () => {
  await post('b', '/sandbox/faults', { path: 'get_user_data', status: 503, times: 1 });
  expect((await ask('c', '/api/v3/get_user_data')).status).toBe(200);
  expect((await ask('b', '/api/v3/get_user_data')).status).toBe(503);
  // The fault was used up by the call before, and the doubled slash is folded into one.
  expect((await ask('b', '/api/v3//get_user_data')).status).toBe(200);
});

test('an uploaded file is served under the address without its signature', async () => {
  // `%2B` stands for the plus sign, which would be read as a space in a query.
  const { signed_url } = await (
    await ask('d', '/api/v3/users/presigned_image_url?content_type=image/svg%2Bxml&file_extension=svg')
  ).json();
  await app.request(signed_url, { method: 'PUT', body: '<svg/>', headers: { 'Content-Type': 'image/svg+xml' } });
  const served = await app.request(signed_url.split('?')[0]);
  expect([served.headers.get('Content-Type'), await served.text()]).toEqual(['image/svg+xml', '<svg/>']);
});

test('what the servers do not take is refused: unknown fields, a second removal, and the token of an old password', async () => {
  const change = (path: string, method: string, body?: object) =>
    ask('e', `/api/v3/${path}`, { method, body: JSON.stringify(body) });
  expect(await (await change('folders', 'POST', { folder: { name: 'Test week', isShared: true } })).json()).toEqual({
    error: 'body.folder does not take "isShared"',
  });
  const user = { account: { password: 'welcome2', currentPassword: 'welcome' } };
  expect(await (await change('users/1', 'PUT', { user })).json()).toEqual({
    error: 'body.user.account does not take "currentPassword", or body.user.account does not take "password"',
  });
  // The path comes without `/api/v3/`, which shows that the contract refused it and not the last
  // route of the application.
  expect(await (await change('lists/5', 'PUT')).json()).toEqual({ error: 'Nobody answers PUT lists/5' });

  const remove = () => change('items_overview', 'DELETE', { type: 'list', id: 1 });
  // The awaits in the list run from left to right, so the second removal starts after the first
  // has finished.
  expect([(await remove()).status, (await remove()).status]).toEqual([204, 404]);

  const account = { password: 'welcome2', current_password: 'welcome' };
  const { auth_token } = await (await change('users/1', 'PUT', { user: { account } })).json();
  // Changing the password ended the old token; the reply to that change carried the new one.
  expect((await ask('e', '/api/v3/get_user_data')).status).toBe(401);
  expect((await ask('e', '/api/v3/get_user_data', { headers: { 'X-Auth-Token': auth_token } })).status).toBe(200);
});
