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

test('a hundred messages in a second all arrive, in their order, and the page stays in reach', async ({
  page,
  sandbox,
}) => {
  await page.setViewportSize({ width: 400, height: 800 });
  await page.goto('/en/learn/recent');
  await page.getByText('Practise').waitFor();
  const texts = Array.from({ length: 100 }, (_, index) => `Message ${index + 1}`);
  for (const text of texts) await sandbox.set('push', { type: 'notification', data: { text } });
  await page.getByText('Practise').click();
  await expect(page.getByRole('dialog', { name: 'Practise' })).toBeVisible();
  expect(await page.locator('.notification-wrapper .title').allTextContents()).toEqual(texts);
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

test('a lost line is taken up again after five seconds, one that was closed in order is not', async ({
  page,
  sandbox,
}) => {
  let sockets = 0;
  page.on('websocket', (socket) => void (socket.url().endsWith('/cable') && sockets++));
  await page.clock.install();
  await page.goto('/en/learn/recent');
  await page.getByText('Practise').waitFor();
  await sandbox.set('sockets/cut');
  await page.clock.runFor(4000);
  expect(sockets).toBe(1);
  await page.clock.runFor(1000);
  await expect.poll(() => sockets).toBe(2);
  await sandbox.set('sockets/close');
  await page.clock.runFor(20_000);
  expect(sockets).toBe(2);
});
