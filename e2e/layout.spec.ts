/*
 * Drives the frame around the pages in a browser: the menus, the language in the address, the
 * search box and signing out. The sandbox plays the server's side: it signs the user in, sets what
 * the account holds, can hold an answer back and lists the requests that came in. What it is to
 * answer is set before the navigation or reload that has to meet it. The checks then go by role
 * and text on the page, by measured places, or by the order of the requests.
 */
import type { Page } from 'playwright/test';
import { callsOf, playPhoneShell } from './phoneShell.ts';
import { expect, test } from './world.ts';

/**
 * Reads the entries as they are at that moment, without waiting. A caller therefore first waits
 * for an entry of the menu it expects, or it may read the menu of a user who has not loaded yet.
 */
const entriesOf = (page: Page) => page.locator('.menu-bar .menu-item-text').allTextContents();
const narrow = { width: 400, height: 800 };

test('a pupil and a teacher have their own menus, on wide and narrow screens', async ({ page, sandbox }) => {
  await sandbox.signIn('emma');
  await sandbox.set('accounts', { username: 'emma', feedback_url: '/help/feedback' });
  await page.goto('/en/learn/recent');
  await expect(page.getByRole('link', { name: 'Lessons' })).toBeVisible();
  expect(await entriesOf(page)).toEqual(['Start', 'Practise', 'Forum', 'Lessons']);
  // Some press everything twice.
  await page.getByRole('button', { name: 'My account' }).dblclick();
  // The second press of the double click must neither close the card nor open another one.
  const card = page.getByRole('dialog', { name: 'My account' });
  await expect(card.getByRole('listitem')).toHaveText([
    'Profile',
    'Dark theme',
    'Settings',
    'Logout',
    'Help',
    'Feedback',
  ]);

  await sandbox.set('accounts', { username: 'emma', is_teacher: true });
  await page.reload();
  // "Start" and "Practise" are in both menus, so "Groups" is the entry that tells that the
  // teacher's menu is there.
  await page.getByRole('button', { name: 'Groups' }).waitFor();
  expect(await entriesOf(page)).toEqual(['Start', 'Practise', 'Groups']);
  await page.getByRole('button', { name: 'Practise' }).click();
  const menu = page.getByRole('dialog', { name: 'Practise' });
  await expect(menu.getByRole('listitem')).toHaveText(['Subjects', 'Created', 'Folders']);
  await menu.getByRole('button', { name: 'Folders' }).click();
  await expect(menu.getByRole('link', { name: 'All folders' })).toBeVisible();

  await page.setViewportSize(narrow);
  await page.goto('/en/learn/more-menu');
  // A list of texts also fixes their number and order. The pattern leaves room for other text in
  // the entry of the notifications.
  await expect(page.getByRole('complementary').getByRole('listitem')).toHaveText([
    'Groups',
    /Notifications/,
    'Settings',
    'Dark theme',
    'Public profile',
    'Help',
    'Feedback',
    'Logout',
  ]);
});

test('nothing moves when the user has loaded, and the user is requested once', async ({ page, sandbox }) => {
  await sandbox.signIn('emma');
  const placesOf = (selector: string) =>
    page.locator(`.sidebar-menu :is(${selector})`).evaluateAll(async (elements) => {
      // A font that arrives late changes the width of texts, which would look like a move. The
      // rectangle is turned into JSON because its numbers are getters, which a plain copy of the
      // object would lose.
      await document.fonts.ready;
      return elements.map((element) => [element.className, JSON.stringify(element.getBoundingClientRect())]);
    });
  for (const { path, size, parts } of [
    {
      path: '/en/learn/recent',
      size: { width: 1024, height: 700 },
      parts: '.menu-logo, .menu-search, .vorp-dropdown, .notification-btn, .menu-sidebar',
    },
    { path: '/en/learn/more-menu', size: narrow, parts: '.user-card, .more-menu-item' },
  ]) {
    // Held back before the page is opened, so that the first measurement surely shows the page
    // without its user.
    const release = await sandbox.holdBack('get_user_data');
    await page.setViewportSize(size);
    await page.goto(path);
    await page.getByText('Practise').waitFor();
    const before = await placesOf(parts);
    release();
    // Either text tells that the user has loaded, whichever of them the page of this size shows.
    await page.getByText('Forum').or(page.getByText('emma@pelmora.test')).waitFor();
    expect(await placesOf(parts)).toEqual(before);
  }
  // Two full page loads, with one request in each.
  expect(await sandbox.requests('get_user_data')).toHaveLength(2);
});

test('the language of the account wins, except where the user is choosing it', async ({ page, sandbox }) => {
  await sandbox.signIn('emma');
  await sandbox.set('accounts', { username: 'emma', locale: { code: 'nl-NL', language: { code: 'nl' } } });
  await page.goto('/en/learn/settings-account/account');
  await expect(page.getByRole('link', { name: 'Forum' })).toBeVisible();
  // A link within the app keeps the English address, although the account is Dutch by now. The
  // full load of another page below goes from /en to /nl and keeps the rest, "?sort=asc" included.
  await page.getByRole('link', { name: 'Forum' }).click();
  await expect(page).toHaveURL('/en/learn/questions/overview');
  await page.goto('/en/learn/folders/12?sort=asc');
  await expect(page).toHaveURL('/nl/learn/folders/12?sort=asc');
  await expect(page.getByRole('link', { name: 'Lessen' })).toBeVisible();
});

test('a dialog from the "More" menu opens over the start page', async ({ page, sandbox }) => {
  await page.setViewportSize(narrow);
  await sandbox.signIn('emma');
  await page.goto('/en/learn/more-menu');
  await page.getByRole('button', { name: 'New' }).click();
  await page.getByRole('button', { name: 'Folder' }).click();
  await expect(page).toHaveURL('/en/learn/recent');
});

test('a user who goes back while typing a search is not sent to the search page again', async ({ page, sandbox }) => {
  await sandbox.signIn('emma');
  await page.goto('/en/learn/recent');
  const box = page.getByRole('searchbox');
  await box.click();
  await expect(page).toHaveURL('/en/learn/search');
  await box.fill('unit');
  // The first button of the search form leads back while "unit" has just been typed. The box must
  // be emptied too, or its text could start the search anew.
  await page.getByRole('search').getByRole('button').first().click();
  await expect(page).toHaveURL('/en/learn/recent');
  await expect(box).toHaveValue('');
});

test('a phone is unregistered before its user signs out', async ({ page, sandbox }) => {
  await page.setViewportSize(narrow);
  // Prepared before the first navigation, so that the page finds a phone that grants the
  // permission and has a token as soon as it asks.
  await playPhoneShell(page, 'ios', {
    'FirebaseMessaging.requestPermissions': { receive: 'granted' },
    'FirebaseMessaging.getToken': { token: 'phone' },
  });
  await sandbox.signIn('emma');
  await page.goto('/');
  // Signing out has a device to remove only once this status is reached.
  await expect.poll(() => page.evaluate(() => localStorage.deviceTokenStatus)).toBe('registered');
  await page.getByRole('link', { name: 'More' }).click();
  await expect.poll(async () => (await callsOf(page, 'StatusBar')).at(-1)).toEqual(['setStyle', { style: 'DARK' }]);
  await page.getByRole('button', { name: 'Logout' }).click();
  await expect.poll(() => page.evaluate(() => localStorage.deviceTokenStatus)).toBe('shouldRestore');
  await expect.poll(async () => (await callsOf(page, 'StatusBar')).at(-1)).toEqual(['setStyle', { style: 'LIGHT' }]);
  const ends = async () => (await sandbox.requests(/remove|invalidate/)).map(({ path }) => path);
  // The order matters: the device goes while the user's token has not been invalidated yet.
  await expect.poll(ends).toEqual(['users/notification_devices/remove', 'auth/invalidate_token']);
});
