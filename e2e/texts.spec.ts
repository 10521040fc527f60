/*
 * Checks how the texts of the interface load: those of the first screen at once, the others in the
 * background. Both helpers catch the files named Locale on their way and let the first one
 * through; the others are either kept waiting or answered with a 404. The screen must be complete
 * with that first file, and failures in the background must not disturb the user.
 */
import type { Page } from 'playwright/test';
import { expect, showLastItems, test } from './world.ts';

/** Lets the texts of the first screens pass, and keeps all others back until the returned function is called. */
async function holdBackTexts(page: Page) {
  // A Promise runs its function at once, so this placeholder is already replaced by the real
  // resolve when the helper returns.
  let release = () => {};
  const isReleased = new Promise<void>((resolve) => (release = resolve));
  let count = 0;
  await page.route('**/assets/*Locale-*.js', async (route) => {
    // The count is 0 for the first file, which goes straight on. Later ones wait for the same
    // promise, so one call releases them together.
    if (count++) await isReleased;
    await route.continue();
  });
  return release;
}

// Requests made by a service worker can pass by page.route, and the files would then load in spite
// of the tests.
test.use({ serviceWorkers: 'block' });

// The last thing that each of them shows.
for (const [name, path, isLoaded] of [
  ['sign-in page', 'sign-in', (page: Page) => page.getByRole('link', { name: 'Polski' })],
  ['home page', 'recent', (page: Page) => page.getByRole('link', { name: 'Outdoors' })],
] as const)
  test(`the ${name} has all its texts before the others are there`, async ({ page, sandbox }) => {
    const release = await holdBackTexts(page);
    if (path === 'recent') await sandbox.signIn('emma');
    // The cards of lessons come later, with their own texts.
    await sandbox.set('accounts', { username: 'emma', can_see_lessons: false });
    await page.goto(`/en/learn/${path}`);
    // Brings in the end of the home page, so that its texts are compared as well.
    if (path === 'recent') await showLastItems(page);
    await expect(isLoaded(page)).toBeVisible();
    const parts = page.locator('header.sidebar-menu, main, form');
    const readTexts = () => parts.all().then((all) => Promise.all(all.map((part) => part.ariaSnapshot())));
    // Taken while the other texts are still held back. A text that was missing here would differ
    // from the second reading, after the release.
    const before = await readTexts();
    release();
    // The second reading has to wait for the released files, or it would compare the page with
    // itself.
    await page.waitForLoadState('networkidle');
    expect(before).toEqual(await readTexts());
  });

test('texts that do not load in the background never reload the page, and load with the next one', async ({ page }) => {
  let count = 0;
  await page.route('**/assets/*Locale-*.js', (route) => (count++ ? route.fulfill({ status: 404 }) : route.continue()));
  await page.goto('/en/learn/sign-in');
  await page.getByLabel('E-mail address').fill('emma@pelmora.test');
  // The first file passed, so a count above 2 means that at least two have been refused.
  await expect.poll(() => count).toBeGreaterThan(2);
  await page.unroute('**/assets/*Locale-*.js');
  // A reload would have emptied the field.
  await expect(page.getByLabel('E-mail address')).toHaveValue('emma@pelmora.test');
  // The files can load again from here, so the next page gets its texts.
  await page.getByText('Forgotten your password?').click();
  await expect(page.getByRole('heading', { name: 'Forgotten your password?' })).toBeVisible();
});
