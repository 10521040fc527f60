/*
 * Checks who is signed in, for how long, and where signing in leads, often with two tabs of one
 * browser. Tabs share cookies and storage, so signing in or out in one has to reach the other. The
 * device also remembers the id of its last user, and the tests set that against whoever signs in
 * next: the same user gets the former page back, another one starts at the home page. A link to a
 * group is the exception, as it waits for whoever signs in. Sessions end in several ways here: by
 * signing out, by lost cookies, or by a refusal of the server.
 */
import { cell } from './listWorld.ts';
import { playPhoneShell } from './phoneShell.ts';
import { expect, logIn, test } from './world.ts';

test('a user stays signed in for a year, on this host only', async ({ page, context }) => {
  await page.goto('/en/learn/folders/3?sort=asc');
  await logIn(page, 'emma');
  await expect(page).toHaveURL('/en/learn/folders/3?sort=asc');
  const [cookie, ...others] = await context.cookies();
  // Cookies count their expiry in seconds, hence the division. A year is 365 × 86,400 = 31,536,000
  // seconds, and the check below allows a minute for the time that signing in takes.
  const yearFromNow = Date.now() / 1000 + 365 * 86_400;
  expect(others).toEqual([]);
  // Browsers accept the prefix "__Host-" only on a secure cookie with the path "/" and without a
  // domain, which ties it to this one host.
  expect(cookie).toMatchObject({ name: '__Host-token-master', path: '/', secure: true, sameSite: 'Strict' });
  expect(Math.abs((cookie?.expires ?? 0) - yearFromNow)).toBeLessThan(60);
});

test('an expired token is renewed, and the user stays signed in', async ({ page, sandbox }) => {
  await sandbox.signIn('emma');
  await sandbox.set('expire-tokens');
  await page.goto('/en/learn/recent');
  // The first call is refused, the token is renewed once, and the same call is made again. A
  // longer list would mean needless renewals.
  await expect
    .poll(async () => (await sandbox.requests(/ (get_user|auth)/)).map(({ path }) => path))
    .toEqual(['get_user_data', 'auth/refresh_token', 'get_user_data']);
  await expect(page).toHaveURL('/en/learn/recent');
});

test('a session that the server has ended leaves no cookies', async ({ page, sandbox, context }) => {
  await sandbox.signIn('emma');
  await sandbox.set('faults', {
    path: 'get_user_data',
    status: 401,
    body: { error_type: 'invalid_token', error_code: null },
  });
  await page.goto('/en/learn/recent');
  // The address is awaited before the cookies are read, so that the page has had time to react to
  // the refusal.
  await expect(page).toHaveURL('/en/learn/sign-in');
  expect(await context.cookies()).toEqual([]);
});

test('signing out in one tab signs out in all', async ({ page, sandbox, context }) => {
  await sandbox.signIn('emma');
  await page.goto('/en/learn/recent');
  await expect(page.getByText('Unit 3: travelling')).toBeVisible();
  const other = await context.newPage();
  await other.setViewportSize({ width: 400, height: 800 });
  await other.goto('/en/learn/more-menu');
  await other.getByRole('button', { name: 'Logout' }).click();
  // Nothing is done in this tab: it must notice by itself that the other one has signed out.
  await expect(page).toHaveURL('/en/learn/sign-in');
});

for (const [username, address] of [
  ['noor', '/en/learn/recent'],
  ['emma', '/en/learn/folders/3'],
] as const)
  test(`after signing out in another tab, ${username} signs in and lands on ${address}`, async ({
    page,
    sandbox,
    context,
  }) => {
    await sandbox.signIn('emma');
    await page.goto('/en/learn/folders/3');
    // The id of Emma must be stored before she signs out, since it decides whether the next user
    // may return to the folder.
    await expect.poll(() => page.evaluate(() => localStorage.userId)).toBe('1');
    const other = await context.newPage();
    await other.setViewportSize({ width: 400, height: 800 });
    await other.goto('/en/learn/more-menu');
    await other.getByRole('button', { name: 'Logout' }).click();
    await expect(page).toHaveURL(/sign-in/);
    // Somebody has begun to sign up with Apple, and left it at that.
    const cookie = { domain: new URL(page.url()).hostname, path: '/', secure: true };
    // This leftover must not get in the way: whoever signs in below has to end up in their own
    // account.
    await context.addCookies([{ ...cookie, name: '__Host-temporaryToken-master', value: 'lotte-token' }]);
    await logIn(page, username);
    // Noor is asked for a code after her password, and Emma is not.
    if (username === 'noor')
      await page
        .getByLabel('Code')
        .fill('123456')
        .then(() => page.keyboard.press('Enter'));
    await expect(page).toHaveURL(address);
    // Signing in reaches the other tab too.
    await expect(other).toHaveURL('/en/learn/recent');
  });

test('somebody signs in where another user was before: a link waits for them in any tab, what that user had open stays closed', async ({
  page,
  sandbox,
  context,
}) => {
  // Noor leaves two entries in the history of this tab, her privacy settings and the menu. Going
  // back further down must not open the first of them for Emma.
  await sandbox.signIn('noor');
  await page.setViewportSize({ width: 400, height: 800 });
  await page.goto('/en/learn/settings-account/privacy');
  await expect.poll(() => page.evaluate(() => localStorage.userId)).toBe('3');
  await page.getByRole('link', { name: 'More' }).click();
  await expect(page).toHaveURL('/en/learn/more-menu');
  // The browser has thrown away her session, and nobody has signed out.
  await context.clearCookies();
  const tabOfLink = await context.newPage();
  // Opened after the cookies are gone, so this tab has to remember the link while it shows the
  // sign-in page.
  await tabOfLink.goto('/en/learn/groups/5/join?key=join-5');
  await expect(tabOfLink).toHaveURL(/sign-in/);
  await page.reload();
  await logIn(page, 'emma');
  // Emma has signed in on the other tab, and this one goes on to the group without being touched.
  await expect(tabOfLink.getByRole('heading', { name: 'Mentor hour' })).toBeVisible();
  await expect(page).toHaveURL('/en/learn/recent');
  await page.goBack();
  await expect(page).toHaveURL('/en/learn/recent');
  // Two tabs have seen her sign in, yet the group is joined once.
  expect(await sandbox.requests(/request_to_join$/)).toHaveLength(1);
});

test('where the browser has thrown away a session, an open tab shows nothing of it to whoever signs in next', async ({
  page,
  sandbox,
  context,
}) => {
  await sandbox.signIn('noor');
  await page.setViewportSize({ width: 400, height: 800 });
  await page.goto('/en/learn/more-menu');
  await expect(page.getByText('noor@pelmora.test')).toBeVisible();
  await context.clearCookies();
  await page.getByRole('link', { name: 'Settings' }).click();
  await expect(page).toHaveURL(/sign-in/);
  // The first call finds out whose page it was; the others stay without an answer.
  await page.route('**/api/v3/get_user_data', () => {});
  // The route added last is tried first, so the order matters: this one lets a single call
  // through, and later ones fall to the handler above, which never replies.
  await page.route('**/api/v3/get_user_data', (route) => route.continue(), { times: 1 });
  await logIn(page, 'emma');
  await expect(page).toHaveURL('/en/learn/recent');
  await page.getByRole('link', { name: 'More' }).click();
  // The menu has to be drawn first, or the absence of the old address would prove nothing.
  await expect(page.getByRole('button', { name: 'Logout' })).toBeVisible();
  await expect(page.getByText('noor@pelmora.test')).toHaveCount(0);
});

test('a link leads into the class where another user was signed in last, and Back leads nobody else there', async ({
  page,
  sandbox,
}) => {
  await page.setViewportSize({ width: 400, height: 800 });
  // Runs before the scripts of the page on each load. It makes Noor, whose id is 3, the last user,
  // but only where no id is stored, so it does not overwrite that of Emma later.
  await page.addInitScript(() => (localStorage.userId ??= '3'));
  await page.goto('/en/learn/groups/6/accept');
  await page.getByRole('link', { name: 'Forgotten your password?' }).click();
  const back = page.getByRole('link', { name: 'Back to login' });
  await back.click();
  await logIn(page, 'emma');
  // The link outlasts both the detour over the forgotten password and the fact that Noor was here
  // last.
  await expect(page.getByRole('heading', { name: 'Friends of history' })).toBeVisible();
  await page.getByRole('link', { name: 'More' }).click();
  await page.getByRole('button', { name: 'Logout' }).click();
  await expect(page).toHaveURL('/en/learn/sign-in');

  // From her group, over the page for a forgotten password, to the one on which she has signed in.
  for (let step = 0; step < 3; step++) await page.goBack();
  // Makes sure that the steps back have ended on the sign-in page and not on the one for a
  // forgotten password.
  await expect(back).toBeHidden();
  await logIn(page, 'noor');
  await page.getByLabel('Code').fill('123456');
  await page.keyboard.press('Enter');
  await expect(page).toHaveURL('/en/learn/recent');
  // The one invitation accepted is that of Emma. Noor came by the same entry of the history and is
  // not led into the group.
  expect(await sandbox.requests(/accept_invite$/)).toHaveLength(1);
});

test.describe('where the servers have ended a session that the device still knows', () => {
  test.beforeEach(async ({ page, sandbox }) => {
    await sandbox.signIn('emma');
    // The id of Emma is stored before the page starts, so that the device knows her even if the
    // very first call ends the session.
    await page.addInitScript(() => (localStorage.userId ??= '1'));
  });

  test('the editor that its user had open opens for nobody else', async ({ page, sandbox }) => {
    await page.goto('/en/learn/edit-lists/4');
    // Any character will do: a filled cell shows that the list has loaded and can be changed.
    await expect(cell(page, 'original', 0)).toHaveValue(/./);
    // The session ends at the moment the change is saved, with the editor still open. Daan, who
    // signs in next, must not find it.
    await sandbox.set('faults', { path: 'lists/4', method: 'PATCH', endsSessions: true, times: 1 });
    await cell(page, 'original', 0).fill('changed');
    await cell(page, 'original', 1).focus();
    await logIn(page, 'daan');
    await expect(page).toHaveURL('/en/learn/recent');
  });

  test('a link leads whoever has opened it into the class', async ({ page, sandbox }) => {
    // Here the session ends as the link is opened. Unlike the editor above, the link does not
    // belong to the former user, so Daan is let through.
    await sandbox.set('faults', { path: 'get_user_data', endsSessions: true, times: 1 });
    await page.goto('/en/learn/groups/5/join?key=join-5');
    await logIn(page, 'daan');
    await expect(page.getByRole('heading', { name: 'Mentor hour' })).toBeVisible();
  });
});

test('a phone application that the server has retired shows where to get the new one', async ({ page, sandbox }) => {
  await playPhoneShell(page, 'android');
  await sandbox.signIn('emma');
  // The header alone has to be enough: the page shows the notice and not its general error.
  await sandbox.set('faults', { path: 'get_user_data', headers: { 'x-force-update-intl-app': '1' } });
  await page.goto('/');
  await expect(page.getByText('Update available!')).toBeVisible();
  await expect(page.getByText('Oops!')).toHaveCount(0);
});

test('a user with incomplete details is sent to the page that asks for them', async ({ page, sandbox }) => {
  await sandbox.signIn('emma');
  // Both details are missing at once, and the page for education comes first.
  await sandbox.set('accounts', {
    username: 'emma',
    needs_to_fill_education_details: true,
    needs_to_verify_email: true,
  });
  await page.goto('/en/learn/recent');
  await expect(page).toHaveURL('/en/learn/update-education-details');
});
