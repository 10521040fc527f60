/*
 * Plays social sign-in from the buttons of the sign-in screen to the request, the cookies and the
 * page that follow. In a browser the choice is made in a popup, through signInWith; on a phone
 * playPhoneShell gives the provider's answer instead, and it has to be in place before the page
 * opens. The sandbox stands for the server: it records requests, can make a path fail and can keep
 * an answer waiting. The last tests come from a table, one for each pair of phone and provider.
 */
import type { Page } from 'playwright/test';
import { playPhoneShell } from './phoneShell.ts';
import { expect, test } from './world.ts';

/** Presses a provider's button and picks a person in its window. */
async function signInWith(page: Page, provider: 'Facebook' | 'Apple', person?: string) {
  // The wait has to begin before the press: a popup that opens during the click would otherwise be
  // missed, and the test would hang until its timeout.
  const opening = page.waitForEvent('popup');
  await page.getByRole('button', { name: provider }).click();
  const popup = await opening;
  // Without a person the window is closed, which plays a user who changes their mind.
  if (person) await popup.getByRole('button', { name: person }).click();
  else await popup.close();
}

test('a user signs in with Facebook for the page that was asked for; closing its window changes nothing', async ({
  page,
  sandbox,
}) => {
  await page.goto('/en/learn/folders/3?utm_source=flyer&last_page_slug=/nl/learn/lists/1');
  await signInWith(page, 'Facebook');
  await signInWith(page, 'Apple');
  await expect(page.getByRole('button', { name: 'Log in' })).toBeVisible();
  await expect(page.getByText('Oops')).toBeHidden();

  await signInWith(page, 'Facebook', 'Emma de Vries');
  await expect(page).toHaveURL(/\/en\/learn\/folders\/3/);
  // The whole list is compared, so the two windows that were closed earlier must not have sent a
  // request. The address supplies the rest: utm_source=flyer becomes an entry of utm_tags, and
  // last_page_slug is passed on as it was.
  const sent = await sandbox.requests('public/social_authentications');
  expect(sent.map(({ body }) => body)).toEqual([
    {
      social_authentication: {
        provider: 'facebook',
        access_token: 'emma',
        signed_request: 'emma',
        utm_tags: { utm_source: 'flyer' },
        last_page_slug: '/nl/learn/lists/1',
      },
    },
  ]);
  // An exact list: besides the token, no cookie for the campaign or for a half-finished sign-up
  // may be there.
  const cookies = (await page.context().cookies()).map(({ name }) => name);
  expect(cookies).toEqual(['__Host-token-master']);
});

test('a new user from Apple gets to the sign-up page', async ({ page }) => {
  await page.goto('/en/learn/sign-in?utm_source=flyer');
  await signInWith(page, 'Apple', 'Somebody new');
  await expect(page).toHaveURL('/en/learn/sign-up');
  // Sorted, because the order in which the browser lists its cookies is not what is tested.
  const cookies = (await page.context().cookies()).map(({ name }) => name).sort();
  expect(cookies).toEqual(['__Host-temporaryToken-master', '__Host-utm_source-master']);
});

test('a refused social sign-in brings the buttons back with a message', async ({ page, sandbox }) => {
  await sandbox.set('faults', { path: 'public/social_authentications', status: 500 });
  // Holding the answer back gives the test time to look at the page while the sign-in is under
  // way; the failure arrives only after release.
  const release = await sandbox.holdBack('public/social_authentications');
  await page.goto('/en/learn/sign-in');
  await signInWith(page, 'Apple', 'Emma de Vries');
  // This must be checked before release, since the failure brings the sign-in buttons back.
  await expect(page.getByLabel('Password')).toBeHidden();
  release();
  await expect(page.getByText('Oops! Something went wrong!')).toBeVisible();
  await expect(page.getByRole('button', { name: 'Apple' })).toBeVisible();
});

test('the name that the server knows stays when the phone sends none', async ({ page }) => {
  // Both names are null, so the 'Robin' expected in the form cannot come from the phone.
  const response = { authorizationCode: 'newcomer', identityToken: 'proof', givenName: null, familyName: null };
  await playPhoneShell(page, 'ios', { 'SignInWithApple.authorize': { response } });
  await page.goto('/en/learn/sign-in');
  await page.getByRole('button', { name: 'Apple' }).click();
  await expect(page.getByLabel('First name')).toHaveValue('Robin');
});

// The same Facebook token 'emma' travels under another name on each phone: as jwt_token with
// is_limited_login on ios, as access_token on android. The const assertion keeps values such as
// 'ios' as literal types instead of widening them to string.
for (const { phone, provider, answers, sent } of [
  {
    phone: 'ios',
    provider: 'Facebook',
    answers: { 'FacebookLogin.login': { accessToken: { token: 'emma' } } },
    sent: { provider: 'facebook', jwt_token: 'emma', is_limited_login: true, utm_tags: {} },
  },
  {
    phone: 'android',
    provider: 'Facebook',
    answers: { 'FacebookLogin.login': { accessToken: { token: 'emma' } } },
    sent: { provider: 'facebook', access_token: 'emma', utm_tags: {} },
  },
  {
    phone: 'ios',
    provider: 'Apple',
    answers: { 'SignInWithApple.authorize': { response: { authorizationCode: 'emma', identityToken: 'proof' } } },
    sent: { provider: 'apple', code: 'emma', id_token: 'proof', utm_tags: {} },
  },
] as const)
  test(`${provider} on ${phone} signs in through the phone`, async ({ page, sandbox }) => {
    await playPhoneShell(page, phone, answers);
    await page.goto('/en/learn/sign-in');
    // The Apple button is expected once on ios and not at all on android, which is why the table
    // has no row for Apple on android.
    await expect(page.getByRole('button', { name: 'Apple' })).toHaveCount(phone === 'ios' ? 1 : 0);
    await page.getByRole('button', { name: provider }).click();
    await expect(page.getByRole('button', { name: provider })).toBeHidden();
    // Until the request has arrived, the first entry is undefined and the poll tries again.
    await expect
      .poll(async () => (await sandbox.requests('public/social_authentications'))[0]?.body)
      .toEqual({ social_authentication: sent });
  });
