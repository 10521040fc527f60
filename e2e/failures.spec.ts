import type { Page } from 'playwright/test';
import { callsOf, playPhoneShell } from './phoneShell.ts';
import { expect, test } from './world.ts';

/** Waits for the last item that shows, after which the page loads nothing more. */
async function openHomePage(page: Page) {
  await page.goto('/en/learn/recent');
  await expect(page.getByRole('link', { name: 'La playa' })).toBeVisible();
}

test('an error replaces the whole application when the user cannot be loaded; "Back to home" brings it back', async ({
  page,
  sandbox,
}) => {
  await sandbox.set('faults', { path: 'get_user_data', status: 500, times: 1 });
  await sandbox.signIn('emma');
  await page.goto('/en/learn/groups');
  await expect(page.getByRole('heading', { name: 'Oops! Something went wrong!' })).toBeVisible();
  await page.getByText('Back to home').click();
  await expect(page).toHaveURL(/\/en\/learn\/recent$/);
  await expect(page.getByRole('heading', { name: 'Oops! Something went wrong!' })).toHaveCount(0);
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
  await expect(page).toHaveURL(/\/en\/learn\/recent$/);
});

test('a phone with an old version is sent to its app store', async ({ page, sandbox }) => {
  await playPhoneShell(page, 'android', {
    'AppLauncher.canOpenUrl': { value: true },
    'AppLauncher.openUrl': { completed: true },
  });
  await sandbox.set('faults', { path: 'get_user_data', headers: { 'x-min-client-version': '5.2' } });
  await page.addInitScript(() => {
    // biome-ignore lint/suspicious/noDocumentCookie: the cookie store of browsers cannot be written at once
    document.cookie = 'token-master=emma-token';
    localStorage.selectedLanguage = 'en';
    localStorage.selectedLocale = 'en-GB';
  });
  await page.goto('/');
  await expect(page.getByRole('heading', { name: 'Update available!' })).toBeVisible();
  await page.getByText('Update', { exact: true }).click();
  await expect
    .poll(() => callsOf(page, 'AppLauncher'))
    .toContainEqual(['openUrl', { url: 'market://details?id=app.pelmora' }]);
});
