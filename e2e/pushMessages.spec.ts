/*
 * Plays the phone's shell in a browser and sends it push events, to check how the application
 * registers devices and handles messages. The shell has to be in place before the page loads;
 * events are emitted afterwards, and the results are read from local storage, the sandbox's
 * requests and the calls to the shell.
 */
import type { Page } from 'playwright/test';
import { callsOf, emit, playPhoneShell } from './phoneShell.ts';
import { button, expect, logIn, test } from './world.ts';

const granted = { 'FirebaseMessaging.requestPermissions': { receive: 'granted' } };
const stored = (page: Page) => page.evaluate(() => [localStorage.deviceToken, localStorage.deviceTokenStatus]);

test('a device is registered with its user, and moves to a new token', async ({ page, sandbox }) => {
  await playPhoneShell(page, 'android', { ...granted, 'FirebaseMessaging.getToken': { token: 'first' } });
  await sandbox.signIn('emma');
  await page.goto('/');
  await expect.poll(() => stored(page)).toEqual(['first', 'registered']);

  // A late reply about the old token must not change the state of the new one.
  const release = await sandbox.holdBack('users/notification_devices/remove');
  // The wait starts before the release, since a response that arrives earlier would be missed.
  const formerIsGone = page.waitForResponse(/notification_devices\/remove/);
  await emit(page, 'FirebaseMessaging', 'tokenReceived', { token: 'second' });
  await expect.poll(() => stored(page)).toEqual(['second', 'registered']);
  release();
  await formerIsGone;
  // Read once, without polling: the late reply has arrived, and it must not have changed the state
  // even for a moment.
  expect(await stored(page)).toEqual(['second', 'registered']);
  const calls = await sandbox.requests(/notification_devices/);
  // The order matters: the old token is withdrawn before the new one is registered, and each
  // request occurs once.
  expect(calls.map(({ method, body }) => [method, body])).toEqual([
    ['POST', { notification_device: { token: 'first' } }],
    ['DELETE', { token: 'first' }],
    ['POST', { notification_device: { token: 'second' } }],
  ]);
});

test('a tapped message is marked as read and opens its page; other messages are only shown', async ({
  page,
  sandbox,
}) => {
  await playPhoneShell(page, 'ios');
  await sandbox.signIn('emma');
  // After an error the page is drawn again, and must not listen twice.
  await sandbox.set('faults', { path: 'get_user_data', status: 500, times: 1 });
  await page.goto('/');
  await page.getByText('Back to home').click();
  await button(page, 'Practise').waitFor();
  const data = { messageType: 'notification', notification_id: '7', landing_url: '/lists/12' };
  // Without "tap" in its data the message was only received, so it must neither be marked as read
  // nor send an event.
  await emit(page, 'FirebaseMessaging', 'notificationReceived', { notification: { title: 'Hello', data } });
  await emit(page, 'FirebaseMessaging', 'notificationReceived', {
    notification: {
      title: 'Hello',
      body: 'You',
      data: { ...data, tap: 'background', send_read_event: '1', campaign_name: 'x' },
    },
  });
  // Both logs are joined into one list, so a message that is handled twice fails as an extra
  // entry. The event takes its body from the notification and the rest from the data.
  await expect
    .poll(async () =>
      [...(await sandbox.requests('users/notifications/7')), ...(await sandbox.requests('send_event'))].map(
        ({ body }) => body,
      ),
    )
    .toEqual([
      { notification: { read: true } },
      {
        event_name: 'push_notification_read',
        notification_id: '7',
        landing_url: '/lists/12',
        campaign_name: 'x',
        body: 'You',
      },
    ]);
  await expect.poll(() => callsOf(page, 'LocalNotifications')).toHaveLength(2);
});

test('a message that is tapped after signing out opens its page after signing in', async ({ page }) => {
  await playPhoneShell(page, 'ios');
  // Set before the page's own scripts run, so that the login form is already in English when logIn
  // uses it.
  await page.addInitScript(() => (localStorage.selectedLanguage = 'en'));
  await page.goto('/');
  const data = { messageType: 'notification', notification_id: '7', landing_url: '/settings-account', tap: '1' };
  // Nobody is signed in yet, so the landing address has to be remembered until logIn is done.
  await emit(page, 'FirebaseMessaging', 'notificationReceived', { notification: { title: 'Hello', data } });
  await logIn(page, 'emma');
  await expect(page.getByRole('region', { name: 'Personal details' })).toBeVisible();
});
