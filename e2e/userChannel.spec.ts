import { expect, test } from './world.ts';

test.beforeEach(({ sandbox }) => sandbox.signIn('emma'));

test('the first frame names the channel and the token, in this order', async ({ page }) => {
  const socket = page.waitForEvent('websocket', (opened) => opened.url().endsWith('/cable'));
  await page.goto('/en/learn/recent');
  const { payload } = await (await socket).waitForEvent('framesent');
  expect(payload).toBe(
    '{"command":"subscribe","identifier":"{\\"channel\\":\\"UserChannel\\",\\"x_auth_token\\":\\"emma-token\\"}"}',
  );
});
