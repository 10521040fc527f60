import { expect, test } from './world.ts';

test('a forgotten password is replaced through the link of an e-mail', async ({ page, sandbox }) => {
  await page.goto('/en/learn/sign-in');
  await page.getByRole('link', { name: 'Forgotten your password?' }).click();
  await page.getByLabel('E-mail').fill('emma');
  await expect(page.getByText('Incorrect e-mail format')).toBeVisible();
  await page.getByLabel('E-mail').fill('emma@pelmora.test');
  await page.keyboard.press('Enter');
  await expect(page).toHaveURL('/en/learn/sign-in');
  await expect(page.getByText('an e-mail with a link is on its way')).toBeVisible();

  await page.goto('/en/learn/reset-password?reset_token=emma&from=mail');
  // Error reports contain addresses, and must not contain the token.
  await expect(page).toHaveURL('/en/learn/reset-password?from=mail');
  await page.reload();
  await page.getByLabel('Password', { exact: true }).fill('kattenkwaad');
  await page.getByRole('button', { name: 'Confirm' }).click();
  await expect(page.getByText('Your password has been changed')).toBeVisible();
  await page.getByLabel('E-mail address').fill('emma@pelmora.test');
  await page.getByLabel('Password', { exact: true }).fill('kattenkwaad');
  await page.keyboard.press('Enter');
  await expect(page).toHaveURL('/en/learn/recent');

  const reset = (await sandbox.requests('password/do_reset'))[0];
  expect(reset?.body).toEqual({ reset_token: 'emma', new_password: 'kattenkwaad' });
});

test('an expired link is refused, and the typed password stays', async ({ page }) => {
  await page.goto('/en/learn/reset-password?reset_token=old');
  await page.getByLabel('Password', { exact: true }).fill('kattenkwaad');
  await page.keyboard.press('Enter');
  await expect(page.getByText('Oops! Something went wrong!')).toBeVisible();
  await expect(page.getByLabel('Password', { exact: true })).toHaveValue('kattenkwaad');
});
