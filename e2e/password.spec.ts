/*
 * Follows a forgotten password from the sign-in page over the e-mailed link to a new password and
 * the sign-in with it. Two things have to survive the detour: the reset token, which leaves the
 * address at once yet is still needed when the form is sent, and the page that was asked for
 * before signing in. The requests recorded by `sandbox` show what was really sent, and how often.
 */
import { expect, logIn, test } from './world.ts';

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
  // The token is gone from the address by now, so the reload shows that it is kept elsewhere: the
  // request checked at the end still carries `emma`.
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

test('whoever has forgotten the password still gets into the class of a link, once, from whatever tab', async ({
  page,
  context,
  sandbox,
}) => {
  await page.goto('/en/learn/groups/5/join?key=join-5');
  const forgotten = page.getByRole('link', { name: 'Forgotten your password?' });
  const back = page.getByRole('link', { name: 'Back to login' });
  // Going back and forth between the two pages must not lose the class that the link was for.
  await forgotten.click();
  await back.click();
  await forgotten.click();
  await page.getByLabel('E-mail').fill('emma@pelmora.test');
  await page.keyboard.press('Enter');
  await expect(page.getByText('an e-mail with a link is on its way')).toBeVisible();

  const tabOfMail = await context.newPage();
  await tabOfMail.goto('/en/learn/reset-password?reset_token=emma');
  await tabOfMail.getByLabel('Password', { exact: true }).fill('kattenkwaad');
  await tabOfMail.keyboard.press('Enter');
  await expect(tabOfMail.getByText('Your password has been changed')).toBeVisible();
  // Neither the history entry nor the storage shared by the tabs may still name the token once it
  // has been used.
  expect(await tabOfMail.evaluate(() => JSON.stringify([history.state, localStorage]))).not.toContain('reset_token');
  await logIn(tabOfMail, 'emma', 'kattenkwaad');
  await expect(tabOfMail.getByRole('heading', { name: 'Mentor hour' })).toBeVisible();
  await expect(page).toHaveURL(/recent/);

  // The sign-in page still lies in the history of the first tab.
  await page.goBack();
  // Going back to a sign-in page while signed in leads on at once, but must not join the class
  // again, hence exactly one request.
  await expect(page.getByText('Unit 3: travelling')).toBeVisible();
  expect(await sandbox.requests(/request_to_join$/)).toHaveLength(1);
});

test('signing in with the old password after all leads to the page that was asked for', async ({ page, sandbox }) => {
  // The reply to the reset request is held until `release()`, so it arrives when the user has
  // already signed in. Its message may still appear, but it must not take the page away from the
  // group.
  const release = await sandbox.holdBack('password/request_reset');
  await page.goto('/en/learn/groups/5/join?key=join-5');
  await page.getByRole('link', { name: 'Forgotten your password?' }).click();
  await page.getByLabel('E-mail').fill('emma@pelmora.test');
  await page.keyboard.press('Enter');
  await page.getByRole('link', { name: 'Back to login' }).click();
  await logIn(page, 'emma');
  await expect(page.getByRole('heading', { name: 'Mentor hour' })).toBeVisible();
  release();
  await expect(page.getByText('an e-mail with a link is on its way')).toBeVisible();
  await expect(page.getByRole('heading', { name: 'Mentor hour' })).toBeVisible();
});
