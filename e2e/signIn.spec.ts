/*
 * Follows visitors through the log-in form: back to the page they asked for, past refusals and
 * captchas, and through a second step with a code. A test arranges the answers of the sandbox,
 * acts through visible labels and buttons, and often ends by counting the recorded
 * `auth/get_token` requests. A fault with `times` is used up by that number of requests, so the
 * order of faults and attempts decides which attempt gets through. Faults and held-back replies
 * must therefore be set before the form is sent.
 */
import { playPhoneShell } from './phoneShell.ts';
import { expect, logIn, test } from './world.ts';

test('a visitor signs in once and lands on the page that was asked for', async ({ page, sandbox }) => {
  // Console messages and visited addresses end up in one list, so a single check at the end shows
  // that the password got into neither. The listeners come before `goto` in order to hear the
  // first page as well.
  const heard: string[] = [];
  page.on('console', (message) => heard.push(message.text()));
  page.on('framenavigated', (frame) => heard.push(frame.url()));
  // While the request is held back, the double click and the Enter fall within the first attempt.
  // With a fast answer the page might already be gone, and the count of one would prove little.
  const release = await sandbox.holdBack('auth/get_token');
  await page.goto('/en/learn/folders/3?sort=asc');
  // The query is carried over but the path `folders/3` is not in this address, yet the visitor
  // returns to it after logging in.
  await expect(page).toHaveURL('/en/learn/sign-in?sort=asc');

  const submit = page.getByRole('button', { name: 'Log in' });
  await expect(submit).toBeDisabled();
  await page.getByLabel('E-mail address').fill('emma@pelmora.test');
  await page.getByLabel('Password', { exact: true }).fill('welcome');
  await submit.dblclick();
  await page.keyboard.press('Enter');
  release();
  await expect(page).toHaveURL('/en/learn/folders/3?sort=asc');

  expect(await sandbox.requests('auth/get_token')).toHaveLength(1);
  expect(await sandbox.requests(/providers/)).toEqual([]);
  expect(heard.join()).not.toContain('welcome');
  // The sign-in page may not stay behind in the history, or going back would show the form to
  // somebody who is signed in.
  await page.goBack();
  await expect(page).not.toHaveURL(/sign-in/);
});

test('a server error and an empty answer are reported, and the form can be sent again', async ({ page, sandbox }) => {
  await page.goto('/en/learn/sign-in');
  // The second fault has a status of success but no token in its body, which must count as a
  // failure too. Both have `times: 1`, so the click after the loop gets a normal answer.
  for (const fault of [{ status: 503 }, { status: 200, body: {} }]) {
    await sandbox.set('faults', { path: 'auth/get_token', times: 1, ...fault });
    await logIn(page, 'emma');
    await expect(page.getByText('Oops! Something went wrong!')).toBeVisible();
    await page.getByRole('alert').getByRole('button').click();
    // The message must be gone before the next round, because an old one would satisfy the check
    // for the new one.
    await expect(page.getByRole('alert')).toBeHidden();
  }
  // The fields still hold what `logIn` typed, so the button alone is enough.
  await page.getByRole('button', { name: 'Log in' }).click();
  await expect(page).toHaveURL('/en/learn/recent');
});

test('the log-in link of a public page leads back to it, also by way of the other form', async ({ page }) => {
  await page.goto('/en/learn/exams/full_exam/55/maths');
  await page.getByRole('link', { name: 'Log in' }).click();
  // The address keeps just the type and the id. The last step still expects the full path, with
  // `full_exam` and `maths`, so these must survive the visit to both forms.
  await expect(page).toHaveURL('/en/learn/sign-in?type=exams&id=55');
  await page.getByRole('link', { name: "I don't have an account yet" }).click();
  await page.getByRole('button', { name: "I'm a teacher" }).click();
  await expect(page).toHaveURL('/en/learn/sign-up?type=exams&id=55&role=teacher');
  await page.getByRole('link', { name: 'I already have an account' }).click();
  await logIn(page, 'emma');
  await expect(page).toHaveURL('/en/learn/exams/full_exam/55/maths');
});

test.describe('with an ordinary browser', () => {
  // A headless browser counts as a search engine, which gets links in place of the menu.
  test.use({ userAgent: 'Mozilla/5.0 Chrome/140.0.0.0' });

  test('changing the language keeps what was typed, and the page that was asked for', async ({ page }) => {
    await page.goto('/en/learn/folders/3?sort=asc');
    await page.getByLabel('E-mail address').fill('sem@pelmora.test');
    await page.getByRole('button', { name: 'English' }).click();
    await page.getByText('Nederlands').click();
    await expect(page).toHaveURL('/nl/learn/sign-in?sort=asc');
    await expect(page.getByLabel('E-mailadres')).toHaveValue('sem@pelmora.test');
    await page.getByLabel('Wachtwoord', { exact: true }).fill('welcome');
    await page.keyboard.press('Enter');
    // The language changes in the page that was asked for as well: `/en/learn/folders/3` has
    // become `/nl/learn/folders/3`.
    await expect(page).toHaveURL('/nl/learn/folders/3?sort=asc');
  });
});

test('a refused password is explained at its field, until it is changed', async ({ page }) => {
  await page.goto('/en/learn/sign-in');
  await logIn(page, 'emma', 'wrong');
  const refusal = page.getByText('entered are incorrect');
  await expect(refusal).toBeVisible();
  // This password is still wrong and has not been sent, so it is the change itself that takes the
  // explanation away.
  await page.getByLabel('Password', { exact: true }).fill('welcom');
  await expect(refusal).toBeHidden();
  await page.getByLabel('Password', { exact: true }).fill('welcome');
  await page.getByRole('button', { name: 'Log in' }).click();
  await expect(page).toHaveURL('/en/learn/recent');
});

test.describe('after too many attempts', () => {
  test('an invisible captcha sends the form again', async ({ page, sandbox }) => {
    await sandbox.set('faults', { path: 'auth/get_token', status: 429, times: 1 });
    await page.goto('/en/learn/sign-in');
    await logIn(page, 'emma');
    await expect(page).toHaveURL('/en/learn/recent');
    const attempts = await sandbox.requests('auth/get_token');
    // The order matters: the first attempt goes out without a captcha token, and the repeat after
    // the 429 has one.
    expect(attempts.map(({ body }) => (body as { recaptcha_token?: string }).recaptcha_token)).toEqual([
      undefined,
      'sandbox-captcha',
    ]);
  });

  test('after three captchas the visitor is told, and may try again', async ({ page, sandbox }) => {
    // Eight refusals are two rounds of four: one attempt without a captcha and three with one. The
    // ninth request, made by the last click, gets through.
    await sandbox.set('faults', { path: 'auth/get_token', status: 429, times: 8 });
    await page.goto('/en/learn/sign-in');
    await logIn(page, 'emma');
    const notice = page.getByText('Too many attempts');
    await expect(notice).toBeVisible();
    const countAttempts = async () => (await sandbox.requests('auth/get_token')).length;
    expect(await countAttempts()).toBe(4);
    await page.getByRole('alert').getByRole('button').click();
    // Without this wait the old notice would satisfy the next check at once, and the attempts
    // might be counted before the second round is over.
    await expect(notice).toBeHidden();
    await page.getByRole('button', { name: 'Log in' }).click();
    await expect(notice).toBeVisible();
    expect(await countAttempts()).toBe(8);
    await page.getByRole('button', { name: 'Log in' }).click();
    await expect(page).toHaveURL('/en/learn/recent');
  });

  test('a phone, which has no captcha, stops as well', async ({ page, sandbox }) => {
    await playPhoneShell(page, 'android');
    // This fault has no `times`, so it does not run out: the count of four comes from the limit in
    // the form and not from a request that succeeded.
    await sandbox.set('faults', { path: 'auth/get_token', status: 429 });
    await page.goto('/en/learn/sign-in');
    await logIn(page, 'emma');
    await expect(page.getByText('Too many attempts')).toBeVisible();
    expect(await sandbox.requests('auth/get_token')).toHaveLength(4);
  });

  test('a form is not sent again after the visitor has left it', async ({ page, sandbox }) => {
    await sandbox.set('faults', { path: 'auth/get_token', status: 429, times: 1 });
    const release = await sandbox.holdBack('auth/get_token');
    await page.goto('/en/learn/sign-in');
    // The wait is set up before the form is sent, and the reply is released after the visitor has
    // left the form. Awaiting `refusal` then makes sure that the 429 has arrived before the form
    // is opened again.
    const refusal = page.waitForResponse(/get_token/);
    await logIn(page, 'emma');
    await page.getByRole('link', { name: 'Forgotten your password?' }).click();
    const back = page.getByRole('link', { name: 'Back to login' });
    await back.waitFor();
    release();
    await refusal;
    await back.click();
    await logIn(page, 'emma');
    await expect(page).toHaveURL('/en/learn/recent');
    // One request for each `logIn`. A repeat with a captcha on behalf of the abandoned form would
    // have been a third.
    expect(await sandbox.requests('auth/get_token')).toHaveLength(2);
  });

  test('closing the captcha brings the form back', async ({ page, sandbox }) => {
    await sandbox.set('faults', { path: 'auth/get_token', status: 429, times: 1 });
    // It shows a puzzle, and nobody solves it.
    const body = 'globalThis.grecaptcha = { ready: (callback) => callback(), render: () => 0, execute() {} }';
    await page.route('**/grecaptcha.js', (route) => route.fulfill({ contentType: 'text/javascript', body }));
    await page.goto('/en/learn/sign-in');
    await logIn(page, 'emma');
    const submit = page.getByRole('button', { name: 'Log in' });
    await expect(submit).toHaveAttribute('aria-busy');
    await page.getByRole('link', { name: 'Forgotten your password?' }).click();
    await page.getByRole('link', { name: 'Back to login' }).click();
    // Leaving the form has ended the wait and emptied the fields, so the button is disabled and no
    // second request has gone out.
    await expect(submit).toBeDisabled();
    expect(await sandbox.requests('auth/get_token')).toHaveLength(1);

    // The first fault was used up by the first attempt, so the captcha needs a new one to appear
    // again.
    await sandbox.set('faults', { path: 'auth/get_token', status: 429, times: 1 });
    await logIn(page, 'emma');
    // A click outside the puzzle closes it, but may come too early to have an effect. The short
    // timeout of 100 ms makes the check fail quickly, so that `toPass` can click again.
    await expect(async () => {
      await page.getByRole('heading').click();
      await expect(submit).not.toHaveAttribute('aria-busy', { timeout: 100 });
    }).toPass();
    await submit.click();
    await expect(page).toHaveURL('/en/learn/recent');
  });

  test('the form can be sent again when the captcha cannot be loaded', async ({ page, sandbox }) => {
    await sandbox.set('faults', { path: 'auth/get_token', status: 429, times: 1 });
    // Here the script of the captcha fails at each load, while the log-in itself is refused once.
    // The second click succeeds because it needs no captcha.
    await sandbox.set('faults', { path: '/sandbox/providers/grecaptcha.js', status: 500 });
    await page.goto('/en/learn/sign-in');
    await logIn(page, 'emma');
    await expect(page.getByText('Too many attempts')).toBeVisible();
    await page.getByRole('button', { name: 'Log in' }).click();
    await expect(page).toHaveURL('/en/learn/recent');
  });
});

test('a code is asked for once on a device that is trusted', async ({ page, sandbox }) => {
  await page.goto('/en/learn/sign-in');
  await logIn(page, 'noor');
  const confirm = page.getByRole('button', { name: 'Confirm' });
  // A code of nothing but spaces counts as empty.
  await page.getByLabel('Code').fill('  ');
  await expect(confirm).toBeDisabled();
  await page.getByLabel('Code').fill('111111');
  await page.getByLabel('Trust this device').check();
  await confirm.click();
  await expect(page.getByText('This code is not correct')).toBeVisible();
  // The refused code stays in the field, and the button waits until it is changed.
  await expect(confirm).toBeDisabled();
  await page.getByLabel('Code').fill('123456');
  await confirm.click();
  await expect(page).toHaveURL('/en/learn/recent');

  const cookies = await page.context().cookies();
  const trust = cookies.find(({ name }) => name.includes('deviceTrustToken'));
  // `expires` is in seconds and `Date.now()` in milliseconds; 86,400,000 ms are one day. A
  // precision of 1 allows a difference of less than 0.05 day, or 72 minutes. A missing cookie
  // gives a large negative number, so it fails here too.
  expect(((trust?.expires ?? 0) * 1000 - Date.now()) / 86_400_000).toBeCloseTo(30, 1);
  expect(cookies.some(({ name }) => name.includes('mfaAccessToken'))).toBe(false);

  // The pattern ends the session but does not match `deviceTrustToken`, because it is
  // case-sensitive. The next log-in can thus show that the trust outlives the session.
  await page.context().clearCookies({ name: /-token|__Host-token/ });
  await page.goto('/en/learn/sign-in');
  await logIn(page, 'noor');
  await expect(page).toHaveURL('/en/learn/recent');
  const attempts = await sandbox.requests('auth/get_token');
  expect(attempts.map(({ headers }) => headers['x-mfa-trusted-device-token'])).toEqual([undefined, 'trusted-by-3']);
});

test('a second step is set up with a QR code, or on a phone with the secret itself', async ({
  page,
  browser,
  baseURL,
}) => {
  await page.goto('/en/learn/sign-in');
  await logIn(page, 'lotte');
  await expect(page.locator('.auth-picture .qr-code-img')).toHaveCSS('width', '152px');
  await page.getByRole('button', { name: 'Back' }).click();
  await expect(page.getByLabel('E-mail address')).toHaveValue('lotte@pelmora.test');
  // Going back keeps the e-mail address, but the password has to be typed again.
  await page.getByLabel('Password', { exact: true }).fill('welcome');
  await page.keyboard.press('Enter');
  // The spaces around the code must not lead to a refusal.
  await page.getByLabel('Verification code').fill(' 123456 ');
  await page.getByRole('button', { name: 'Confirm' }).click();
  await expect(page).toHaveURL(/\/recent$/);

  const phone = await browser.newContext({ baseURL: baseURL?.replace('//', '//phone-'), userAgent: 'iPhone' });
  const phonePage = await phone.newPage();
  await phonePage.goto('/en/learn/sign-in');
  await logIn(phonePage, 'lotte');
  await expect(phonePage.getByText('KATTENKWAADPELMORA234567')).toBeVisible();
  await expect(phonePage.locator('.qr-code')).toHaveCount(0);
  await phone.close();
});
