/*
 * Checks which language an address ends up in, for a visitor and for a signed-in user, with a
 * browser set to Austrian German throughout.
 */
import { expect, test } from './world.ts';

test.use({ locale: 'de-AT' });

test('a visitor keeps the language of the address, and the page is remembered while signing in', async ({ page }) => {
  const tables = new Set<string | undefined>();
  // A file named deLocale-x.js adds deLocale; other requests add undefined, which is filtered out
  // below. One entry at the end proves that no second language was loaded.
  page.on('request', (request) => tables.add(/(\w+Locale)-/.exec(request.url())?.[1]));
  await page.goto('/', { waitUntil: 'networkidle' });
  await expect(page).toHaveURL('/de/learn/sign-in');
  expect([...tables].filter(Boolean).sort()).toEqual(['deLocale']);
  await page.goto('/fr/learn/folders/3?sort=asc');
  await expect(page).toHaveURL('/fr/learn/sign-in?sort=asc');
  expect(await page.evaluate(() => history.state.usr.from.pathname)).toBe('/fr/learn/folders/3');
  await expect(page.locator('html')).toHaveAttribute('lang', 'fr-FR');
});

test('a signed-in user gets the language of the account, without an extra entry in the browser history', async ({
  page,
  sandbox,
}) => {
  await sandbox.signIn('emma');
  await page.goto('/de/learn/folders/3?sort=asc');
  await expect(page).toHaveURL('/en/learn/folders/3?sort=asc');
  await page.goto('/#/nl/learn/lists/5');
  await expect(page).toHaveURL(/\/en\/learn\/lists\/5\//);
  await page.goto('/nl/learn/sign-up?role=teacher');
  await expect(page).toHaveURL('/en/learn/recent?role=teacher');
  // Back skips the sign-up address, since the redirect replaced its entry.
  await page.goBack();
  await expect(page).toHaveURL(/\/en\/learn\/lists\/5\//);
});
