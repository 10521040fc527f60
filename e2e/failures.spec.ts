/*
 * Checks how the application copes with failing requests, a lost connection, addresses without a
 * page and a version that is too old. Faults are set before the page that meets them is opened,
 * and most are limited to one request where recovery is the point. Going offline comes only after
 * a page has loaded, so that just the next step is hit. The tests then look at both sides: what
 * tells of the failure, and what has to remain or come back.
 */
import type { Page } from 'playwright/test';
import { callsOf, playPhoneShell } from './phoneShell.ts';
import { button, expect, openByHistory, test } from './world.ts';

/** Waits for the last item that shows, after which the page loads nothing more. */
async function openHomePage(page: Page) {
  await page.goto('/en/learn/recent');
  await expect(page.getByRole('link', { name: 'La playa' })).toBeVisible();
}

// The second is no word about the session: that goes on.
for (const status of [500, 401])
  test(`an error replaces the whole application when the user cannot be loaded (${status}); "Back to home" brings it back`, async ({
    page,
    sandbox,
  }) => {
    // The fault is spent on one request, so the way back home can load the user.
    await sandbox.set('faults', { path: 'get_user_data', status, times: 1 });
    await sandbox.signIn('emma');
    await page.goto('/en/learn/groups');
    await expect(page.getByRole('heading', { name: 'Oops! Something went wrong!' })).toBeVisible();
    await page.getByText('Back to home').click();
    await expect(page).toHaveURL(/\/en\/learn\/recent$/);
    await expect(page.getByRole('heading', { name: 'Oops! Something went wrong!' })).toHaveCount(0);
  });

test('a menu whose choices could not be loaded asks for them again when it is opened', async ({ page, sandbox }) => {
  // `open` names the buttons to press, in order, before the menu is in sight. Without it the menu
  // is on the page itself.
  const menus = [
    { path: 'public/locales', address: 'settings-account/account', menu: 'Language', choice: 'Deutsch' },
    {
      path: 'subjects',
      address: 'groups',
      open: ['Create a new group'],
      menu: 'Subject',
      choice: 'Biology',
    },
    {
      path: 'users/1',
      address: 'subject/1/english/select-book',
      open: ["I can't find my book", 'Request'],
      menu: 'Type of education',
      choice: 'Type of education Voortgezet onderwijs',
    },
  ];
  await sandbox.signIn('emma');
  for (const { path, address, open = [], menu, choice } of menus) {
    await sandbox.set('faults', { path, status: 500, times: 1 });
    // Listening starts before the page opens, so that an early failure isn't missed. The menu is
    // opened only after it, which shows that the choices are asked for a second time.
    const failure = page.waitForResponse((response) => response.status() === 500);
    await page.goto(`/en/learn/${address}`);
    for (const name of open) await button(page, name).click();
    await failure;
    await button(page, menu).click();
    await expect(button(page, choice)).toBeVisible();
  }
});

test('a dialog that cannot be loaded offline leaves the page alone, and opens when the browser is online again', async ({
  page,
  sandbox,
  context,
}) => {
  await sandbox.signIn('emma');
  await openHomePage(page);
  await context.setOffline(true);
  await page.getByRole('button', { name: 'Notifications' }).click();
  await expect(page.locator('.notification-wrapper')).toHaveText('Oops! Something went wrong!');
  await expect(page.getByText('Unit 3: travelling')).toBeVisible();
  await context.setOffline(false);
  // Nothing is clicked again: the dialog asked for while offline opens by itself.
  await expect(page.getByRole('heading', { name: 'Notifications' })).toBeVisible();
});

test('a page that could not load offline appears by itself when the browser is online again', async ({
  page,
  sandbox,
  context,
}) => {
  await sandbox.signIn('emma');
  await openHomePage(page);
  await context.setOffline(true);
  await page.getByRole('link', { name: 'Unit 3: travelling' }).click();
  await expect(page.getByRole('heading', { name: 'Oops! Something went wrong!' })).toBeVisible();
  await context.setOffline(false);
  await expect(page.getByRole('heading', { name: 'Unit 3: travelling' })).toBeVisible();
});

test('a page that fails after it was left takes nothing away from the next one', async ({ page, sandbox }) => {
  await sandbox.set('faults', { path: 'tutoring/public/lessons', status: 500 });
  await sandbox.signIn('emma');
  // Keeps the request of the lessons page unanswered until another page is open.
  const fail = await sandbox.holdBack('tutoring/public/lessons*');
  await page.goto('/en/learn/lessons');
  await expect(page.getByRole('heading', { level: 1 })).toBeVisible();
  // A full page load would end the waiting request. The application has to go on running for the
  // late failure to reach it.
  await openByHistory(page, '/create-list');
  const title = page.getByLabel('Title');
  await title.fill('At the');
  const failure = page.waitForResponse((response) => response.status() === 500);
  fail();
  await failure;
  // Half the title was typed before the failure and half after it. Had an error page replaced the
  // form, the first half would be gone.
  await title.pressSequentially(' station');
  await expect(title).toHaveValue('At the station');
});

test('an address without a page leads to the not-found page', async ({ page, sandbox }) => {
  await sandbox.signIn('sem');
  await page.goto('/nl/learn/404');
  await expect(page).toHaveTitle(/\| Pelmora$/);
  await page.getByText('Terug naar home').click();
  await expect(page).toHaveURL(/\/nl\/learn\/recent$/);
});

test('the update page exists only on phones', async ({ page, sandbox }) => {
  await sandbox.signIn('emma');
  await page.goto('/en/learn/force-update');
  // In a browser there is nothing to update, so the address leads home.
  await expect(page).toHaveURL(/\/en\/learn\/recent$/);
});

test('a phone with an old version is sent to its app store', async ({ page, sandbox }) => {
  await playPhoneShell(page, 'android', {
    'AppLauncher.canOpenUrl': { value: true },
    'AppLauncher.openUrl': { completed: true },
  });
  // This fault gives no status, only a header with the lowest version that the server accepts.
  await sandbox.set('faults', { path: 'get_user_data', headers: { 'x-min-client-version': '5.2' } });
  // Runs before the scripts of the page, so the application finds a session and a language at its
  // very first start.
  await page.addInitScript(() => {
    // biome-ignore lint/suspicious/noDocumentCookie: the cookie store of browsers cannot be written at once
    document.cookie = 'token-master=emma-token';
    localStorage.selectedLanguage = 'en';
    localStorage.selectedLocale = 'en-GB';
  });
  await page.goto('/');
  await expect(page.getByRole('heading', { name: 'Update available!' })).toBeVisible();
  await page.getByText('Update', { exact: true }).click();
  // The call to the shell may come a moment after the click, so its record is read until it shows
  // up.
  await expect
    .poll(() => callsOf(page, 'AppLauncher'))
    .toContainEqual(['openUrl', { url: 'market://details?id=app.pelmora' }]);
});
