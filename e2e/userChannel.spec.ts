/*
 * Follows the socket over which the server speaks to a signed-in pupil: how the page subscribes,
 * how it shows what is pushed, and when it connects again. Messages are pushed through the
 * sandbox, and the last test ends connections on a clock that it moves by hand.
 */
import type { WebSocket } from 'playwright/test';
import { button, expect, test } from './world.ts';

test.beforeEach(({ sandbox }) => sandbox.signIn('emma'));

test('the first frame names the channel and the token, in this order', async ({ page }) => {
  // Set up before the page opens, as the socket may come at once.
  const socket = page.waitForEvent('websocket', (opened) => opened.url().endsWith('/cable'));
  await page.goto('/en/learn/recent');
  const { payload } = await (await socket).waitForEvent('framesent');
  // Compared as text, because parsed objects would be equal in any order. The identifier is itself
  // JSON within a string, hence the escaped quotes.
  expect(payload).toBe(
    '{"command":"subscribe","identifier":"{\\"channel\\":\\"UserChannel\\",\\"x_auth_token\\":\\"emma-token\\"}"}',
  );
});

test('a hundred messages at once all show in their order, and the page can still be used', async ({
  page,
  sandbox,
}) => {
  await page.setViewportSize({ width: 400, height: 800 });
  await page.goto('/en/learn/recent');
  await button(page, 'Practise').waitFor();
  const texts = Array.from({ length: 100 }, (_, index) => `Message ${index + 1}`);
  await sandbox.set(
    'push',
    texts.map((text) => ({ type: 'notification', data: { text } })),
  );
  // An array asks for exactly these texts, in this order.
  await expect(page.locator('.notification-wrapper .title')).toHaveText(texts);
  await button(page, 'Practise').click();
  await expect(page.getByRole('dialog', { name: 'Practise' })).toBeVisible();
});

test('a count that is pushed shows on the bell', async ({ page, sandbox }) => {
  await page.goto('/en/learn/recent');
  const bell = page.getByRole('button', { name: 'Notifications' });
  await expect(bell).toContainText('3');
  await sandbox.set('push', { type: 'notification_count', data: { new_notifications_count: 12 } });
  await expect(bell).toContainText('12');
  await sandbox.set('push', { type: 'notification_count', data: {} });
  await expect(bell).toHaveText('');
});

test('a lost connection is opened again after five seconds, one that the server closed is not', async ({
  page,
  sandbox,
}) => {
  const sockets: WebSocket[] = [];
  page.on('websocket', (socket) => void (socket.url().endsWith('/cable') && sockets.push(socket)));
  /** Ends the latest connection, and waits until the page knows. */
  const end = async (manner: 'cut' | 'close') => {
    // Starts to listen before the connection is ended, or the event could be missed.
    const closing = sockets.at(-1)?.waitForEvent('close');
    await sandbox.set(`sockets/${manner}`);
    await closing;
  };
  const now = Date.now();
  await page.clock.install({ time: now });
  await page.goto('/en/learn/recent');
  await button(page, 'Practise').waitFor();
  // From here time moves only through `runFor`: after 4900 ms there is still one socket, and at
  // 5100 ms the second has to come.
  await page.clock.pauseAt(now + 60_000);
  await end('cut');
  await page.clock.runFor(4900);
  expect(sockets).toHaveLength(1);
  const next = page.waitForEvent('websocket');
  await page.clock.runFor(200);
  await (await next).waitForEvent('framereceived');
  await end('close');
  await page.clock.runFor(20_000);
  expect(sockets).toHaveLength(2);
});
