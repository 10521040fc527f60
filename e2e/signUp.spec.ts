/*
 * Takes newcomers from the sign-up form, by way of the questions about school and referrer, to the
 * home page or the group that brought them. The helpers fill in forms but leave sending the
 * account form to the test, so that a test can first hold back a reply, set a fault or send the
 * form in another way. What has to survive on the way, such as a group, an origin or details from
 * Apple, is checked in the page and in the recorded requests. Some tests also check that such data
 * does not survive when somebody else signs up, or when the visitor turns back.
 */
import type { Page } from 'playwright/test';
import { expect, test } from './world.ts';

/**
 * The default year makes a student with a birthday on 30 April 2010. A test about age or teachers
 * passes its own year.
 */
async function fillIn(page: Page, values: { email: string; year?: string }) {
  await page.getByLabel('Day').fill('30');
  // The month is chosen from a menu, while the day and the year are typed.
  await page.getByRole('button', { name: 'Month' }).click();
  await page.getByRole('button', { name: 'April' }).click();
  await page.getByLabel('Year').fill(values.year ?? '2010');
  await page.getByLabel('First name').fill('Jip');
  await page.getByLabel('Last name').fill('Smit');
  // Labels match in part and regardless of case, so this also finds "E-mail address of your
  // parent". The year is filled in earlier because the label depends on the age.
  await page.getByLabel('e-mail address').fill(values.email);
  await page.getByLabel('Password', { exact: true }).fill('kattenkwaad');
}
/**
 * The option is matched exactly, because a short name such as "3" could also be part of the name
 * of another button.
 */
async function pick(page: Page, field: string, option: string) {
  await page.getByRole('button', { name: field }).click();
  await page.getByRole('button', { name: option, exact: true }).click();
}
/**
 * The school is left open, so these answers also show that "Continue" does not depend on it. The
 * last click, on the referrer, completes the sign-up.
 */
async function answerQuestions(page: Page) {
  await pick(page, 'Type of education', 'Voortgezet onderwijs');
  await pick(page, 'Level', 'Havo');
  await pick(page, 'School year', '3');
  await page.getByRole('button', { name: 'Continue' }).click();
  await page.getByRole('button', { name: 'My teacher' }).click();
}
async function comeFromApple(page: Page) {
  await page.goto('/en/learn/sign-in');
  // The wait for the popup starts before the click that opens it, or a quick popup would be
  // missed.
  const opening = page.waitForEvent('popup');
  await page.getByRole('button', { name: 'Apple' }).click();
  await (await opening).getByRole('button', { name: 'Somebody new' }).click();
  // A filled last name proves that the details have come back from the popup to the page, so
  // callers can go on from there.
  await expect(page.getByLabel('Last name')).toHaveValue('from Apple');
}

test('a student creates one account, fills in school and referrer, and gets to the home page', async ({
  page,
  sandbox,
}) => {
  // The list keeps the order of arrival, which the count of home pages at the end needs. `/recent`
  // directly after the same entry is dropped, but `/recent`, another entry and `/recent` again
  // would count as two.
  const heard: string[] = [];
  page.on('console', (message) => heard.push(message.text()));
  page.on('framenavigated', (frame) => heard.push(frame.url()));
  // The double click and the Enter must fall while the first request is still pending, or they
  // could not show that one account is made.
  const release = await sandbox.holdBack('public/user_accounts');
  await page.goto('/en/learn/sign-up?type=quizzes&id=7&utm_source=flyer');
  await fillIn(page, { email: 'jip@pelmora.test' });
  await page.getByRole('button', { name: 'Create free account' }).dblclick();
  await page.keyboard.press('Enter');
  release();
  await expect(page).toHaveURL('/en/learn/sign-up/education-details');

  await expect(page.getByRole('heading', { name: 'Welcome! At what level are you being taught?' })).toBeVisible();
  const next = page.getByRole('button', { name: 'Continue' });
  await pick(page, 'Type of education', 'Voortgezet onderwijs');
  await pick(page, 'Level', 'Havo');
  // A type and a level are not enough; the school year is still missing.
  await expect(next).toBeDisabled();
  await pick(page, 'School year', '3');
  await page.getByLabel('School', { exact: true }).fill('lyc');
  await page.getByRole('option', { name: 'Lyceum Zwolle' }).click();
  await next.click();
  await page.getByRole('button', { name: 'My teacher' }).click();
  await expect(page).toHaveURL('/en/learn/recent');

  // `toEqual` on the whole list checks the number of requests as well as the body. Day 30, April
  // and 2010 have become `2010-04-30`, and `type=quizzes&id=7` from the address has become a
  // source of type `user_quiz`.
  expect((await sandbox.requests('public/user_accounts')).map(({ body }) => body)).toEqual([
    {
      user_account: {
        first_name: 'Jip',
        last_name: 'Smit',
        is_teacher: false,
        birthday: '2010-04-30',
        locale_code: 'en-GB',
        email: 'jip@pelmora.test',
        password: 'kattenkwaad',
      },
      marketing_email_preference: true,
      utm_tags: { utm_source: 'flyer' },
      source: { type: 'user_quiz', id: '7' },
    },
  ]);
  // The pattern is matched against the method and the path together, so `^PUT users` leaves out
  // requests that merely read a user.
  const [education] = await sandbox.requests(/^PUT users/);
  expect(education?.body).toMatchObject({ user: { country_id: 1, education_type_id: 11, school_id: 11 } });
  // The home page opened once: the sign-up page did not redirect as well. A note in the page's entry is heard, too.
  expect(heard.filter((text, index) => text.endsWith('/recent') && text !== heard[index - 1])).toHaveLength(1);
  expect(heard.join()).not.toContain('kattenkwaad');
});

test('a newcomer gets into the group whose link has brought them, and is signed in everywhere', async ({ page }) => {
  // Both tabs share one context and its cookies. This one is opened on the log-in form beforehand
  // and must leave it without being touched.
  const otherTab = await page.context().newPage();
  await otherTab.goto('/en/learn/sign-in');
  await page.goto('/en/learn/groups/5/join?key=join-5');
  await page.getByRole('link', { name: "I don't have an account yet" }).click();
  // A look at the other form, and back, loses nothing.
  await page.getByRole('link', { name: 'I already have an account' }).click();
  await page.getByRole('link', { name: "I don't have an account yet" }).click();
  await fillIn(page, { email: 'jip@pelmora.test' });
  await page.getByRole('button', { name: 'Create free account' }).click();
  await expect(otherTab).not.toHaveURL(/sign-in/);
  // The group is joined after these questions, so the path to it has to survive the steps in
  // between.
  await answerQuestions(page);
  await expect(page.getByText("You're now a member of this group")).toBeVisible();
  await expect(page.getByRole('heading', { name: 'Mentor hour' })).toBeVisible();
});

test('the group of a newcomer who has stopped half-way is not for the next one', async ({ page, context, sandbox }) => {
  // Anna arrives by way of a group and stops at the questions; Bob then signs up in the same
  // browser without a group.
  for (const [email, address] of [
    ['anna@pelmora.test', 'groups/5/join?key=join-5'],
    ['bob@pelmora.test', 'sign-up'],
  ] as const) {
    // This removes the cookies and nothing else. Whatever the browser has stored in other ways is
    // still there for Bob, which is what makes the test meaningful.
    await context.clearCookies();
    await page.goto(`/en/learn/${address}`);
    if (address !== 'sign-up') await page.getByRole('link', { name: "I don't have an account yet" }).click();
    await fillIn(page, { email });
    await page.getByRole('button', { name: 'Create free account' }).click();
    await expect(page).toHaveURL('/en/learn/sign-up/education-details');
  }
  await answerQuestions(page);
  await expect(page).toHaveURL('/en/learn/recent');
  // Bob has answered the questions to the end, so a group left over from Anna would have shown up
  // here as a request to join.
  expect(await sandbox.requests(/request_to_join/)).toEqual([]);
});

test('a teacher fills in no level, confirms the address by the link of an e-mail, and is in the group', async ({
  page,
  context,
  sandbox,
}) => {
  await page.goto('/en/learn/groups/5/join?key=join-5');
  await page.getByRole('link', { name: "I don't have an account yet" }).click();
  await page.getByRole('button', { name: "I'm a teacher" }).click();
  // The advice about a school address appears, but does not block the form: the Enter below still
  // sends it.
  await fillIn(page, { email: 'jip@gmail.com', year: '1980' });
  await expect(page.getByText('Use the e-mail address of your school')).toBeVisible();
  // Without a focused field, Enter is handled by the page.
  await page.evaluate(() => (document.activeElement as HTMLElement).blur());
  await page.keyboard.press('Enter');
  await pick(page, 'Type of education', 'Voortgezet onderwijs');
  await expect(page.getByRole('button', { name: 'Level' })).toBeHidden();
  await page.getByRole('button', { name: 'Continue' }).click();
  await page.getByRole('button', { name: 'My teacher' }).click();
  await expect(page.getByText('jip@gmail.com')).toBeVisible();

  // The link opens in a second tab of the same context, as it would from a mail program, and
  // shares the cookies of the first. The group has to be found again from there.
  const otherTab = await context.newPage();
  await otherTab.goto('/en/learn/confirm-email?user_account_id=9&confirmation_token=newcomer9');
  await expect(otherTab.getByRole('heading', { name: 'Your e-mail has been verified!' })).toBeVisible();
  await otherTab.getByRole('button', { name: 'Get started' }).click();
  await expect(otherTab.getByRole('heading', { name: 'Mentor hour' })).toBeVisible();
  expect(await sandbox.requests('public/user_accounts')).toHaveLength(1);
});

test('the texts of the form follow the age, and a day that does not exist is refused', async ({ page }) => {
  await page.goto('/en/learn/sign-up');
  // The years are counted from today, so that the ages stay about 10 and 25 in whichever year the
  // test runs.
  const thisYear = new Date().getFullYear();
  await fillIn(page, { email: 'jip@pelmora.test', year: String(thisYear - 10) });
  await expect(page.getByLabel('E-mail address of your parent')).toBeVisible();
  await page.getByLabel('Year').fill(String(thisYear - 25));
  const submit = page.getByRole('button', { name: 'Create account' });
  await expect(submit).toBeEnabled();
  await expect(page.getByRole('heading', { name: 'Create your Pelmora account' })).toBeVisible();
  // `fillIn` has chosen April, which has 30 days. The day is refused although 31 is valid in other
  // months.
  await page.getByLabel('Day').fill('31');
  await expect(page.getByText('Enter a valid day')).toBeVisible();
  await expect(submit).toBeDisabled();
});

test('an e-mail address that has an account gets a link to reset its password, until another one is typed', async ({
  page,
  sandbox,
}) => {
  await page.goto('/en/learn/sign-up');
  await fillIn(page, { email: 'emma@pelmora.test' });
  const submit = page.getByRole('button', { name: 'Create free account' });
  const hint = page.getByRole('link', { name: 'did you forget your password' });
  // The hint appears before anything is sent, so the address is looked up while the form is being
  // filled in.
  await expect(hint).toBeVisible();
  await expect(submit).toBeDisabled();

  // The reply about one address arrives after another one was typed.
  const release = await sandbox.holdBack('public/user_accounts/find_by_email');
  await page.getByLabel('e-mail address').fill('sem@pelmora.test');
  const late = page.waitForResponse(/find_by_email/);
  await page.getByLabel('Last name').focus();
  await page.getByLabel('e-mail address').fill('jip@pelmora.test');
  release();
  await late;
  // An outdated reply must not block the form or show the hint for an address it was not about.
  await expect(submit).toBeEnabled();
  await expect(hint).toBeHidden();

  // The lookup found no account for this address, but the server can still refuse it on sending. A
  // 409 that names the field `email` must lead to the same hint.
  await sandbox.set('faults', { path: 'public/user_accounts', status: 409, body: { field: 'email' }, times: 1 });
  await submit.click();
  await expect(hint).toBeVisible();
  await page.getByLabel('e-mail address').fill('jip2@pelmora.test');
  // A 422 that names no field gives the general message as well as the hint.
  await sandbox.set('faults', { path: 'public/user_accounts', status: 422, times: 1 });
  await submit.click();
  await expect(page.getByText('Oops! Something went wrong!')).toBeVisible();
  await expect(hint).toBeVisible();
});

test('too many attempts end in a message and a form that can be sent again', async ({ page, sandbox }) => {
  // Four refusals use up one round: an attempt without a captcha and three with one. The fifth
  // request starts a new round, so it has no token again.
  await sandbox.set('faults', { path: 'public/user_accounts', status: 429, times: 4 });
  await page.goto('/en/learn/sign-up');
  await fillIn(page, { email: 'jip@pelmora.test' });
  await page.getByRole('button', { name: 'Create free account' }).click();
  await expect(page.getByText('Too many attempts')).toBeVisible();
  await page.getByRole('button', { name: 'Create free account' }).click();
  await expect(page).toHaveURL('/en/learn/sign-up/education-details');
  const attempts = await sandbox.requests('public/user_accounts');
  expect(attempts.map(({ body }) => (body as { recaptcha_token?: string }).recaptcha_token)).toEqual([
    undefined,
    'sandbox-captcha',
    'sandbox-captcha',
    'sandbox-captcha',
    undefined,
  ]);
});

test('a new user from Apple is asked only for what is missing', async ({ page, sandbox }) => {
  await comeFromApple(page);
  // The names from Apple must survive a reload, so they cannot live in the memory of the page
  // alone.
  await page.reload();
  await expect(page.getByLabel('First name')).toHaveValue('Robin');
  await expect(page.getByLabel('Password', { exact: true })).toBeHidden();
  await expect(page.getByRole('button', { name: "I'm a teacher" })).toBeHidden();
  await page.getByLabel('Day').fill('30');
  await pick(page, 'Month', 'April');
  await page.getByLabel('Year').fill('2010');
  await page.getByLabel('E-mail address').fill('robin@pelmora.test');
  // The delay gives a page that moves on without waiting for the new token the time to do so,
  // which the checks of the calls and cookies could then reveal.
  await sandbox.set('faults', { path: 'users/access_token', delayMs: 300 });
  await page.getByRole('button', { name: 'Create free account' }).click();
  await expect(page).toHaveURL('/en/learn/sign-up/education-details');

  // The space in the pattern separates the method from the path, so `public/user_accounts` does
  // not match. Just the first two calls are compared, since their order matters: the profile is
  // saved before a token is fetched.
  const calls = await sandbox.requests(/ users\/(9|access_token)$/);
  expect(calls.slice(0, 2).map(({ method, path }) => `${method} ${path}`)).toEqual([
    'PUT users/9',
    'GET users/access_token',
  ]);
  expect(calls[0]?.body).toMatchObject({ user: { birthday: '2010-04-30', account: { email: 'robin@pelmora.test' } } });
  const cookies = (await page.context().cookies()).map(({ name }) => name);
  // The list must match exactly, so a temporary cookie left over from the Apple steps would fail
  // here.
  expect(cookies).toEqual(['__Host-token-master']);
});

test('whoever goes back from Apple gets an account with a password', async ({ page, sandbox }) => {
  await comeFromApple(page);
  await page.goBack();
  await page.getByRole('link', { name: "I don't have an account yet" }).click();
  // An empty first name shows that the details from Apple were dropped on the way back.
  await expect(page.getByLabel('First name')).toHaveValue('');
  await fillIn(page, { email: 'jip@pelmora.test' });
  await page.getByRole('button', { name: 'Create free account' }).click();
  await expect(page).toHaveURL('/en/learn/sign-up/education-details');
  // A POST creates a new account with a password, whereas somebody from Apple has an existing user
  // completed with a PUT.
  expect(await sandbox.requests('POST public/user_accounts')).toHaveLength(1);
});
