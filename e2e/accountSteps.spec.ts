/*
 * Follows accounts that lack a detail or a confirmation through the pages that ask for it, and
 * makes sure that these pages neither show up needlessly nor lead anybody astray. A test brings
 * the account into the wanted state on the sandbox server before it opens an address, and then
 * looks where the user ends up. Faults make a request fail, and a request that is held back waits
 * for the returned function to be called, so that a test decides what happens before the answer.
 */
import { button, expect, logIn, openByHistory, test } from './world.ts';

test('a user with complete details never sees the pages that ask for them', async ({ page, sandbox }) => {
  await sandbox.signIn('emma');
  // Runs before the scripts of the page on every load, so the list starts anew with each address
  // and also catches a page that shows for a moment only.
  await page.addInitScript(() => {
    const seen: string[] = ((window as { seenTitles?: string[] }).seenTitles = []);
    // A change with neither element in the page adds an empty string; filter(Boolean) drops these
    // below.
    const watch = () => seen.push(document.querySelector('.auth-page, .step-waiting h1')?.textContent ?? '');
    new MutationObserver(watch).observe(document, { childList: true, subtree: true });
  });
  for (const step of ['update-education-details', 'referrer-details', 'verify-email', 'update-personal-info']) {
    await page.goto(`/en/learn/${step}`);
    await expect(page).toHaveURL('/en/learn/recent');
    const seen = await page.evaluate(() => (window as { seenTitles?: string[] }).seenTitles?.filter(Boolean));
    // This heading is in the page while it waits, and invisible for the first half second.
    expect(seen?.filter((title) => title !== 'Verify your e-mail address')).toEqual([]);
  }
});

test('links into groups lead there after all questions, and at once for who is there already', async ({
  page,
  sandbox,
}) => {
  const tellYear = async () => {
    await page.getByRole('button', { name: 'School year' }).click();
    await button(page, '3').click();
    await button(page, 'Continue').click();
  };
  const owed = { needs_to_fill_education_details: true, needs_to_choose_referrer: true };
  await sandbox.set('accounts', { username: 'emma', ...owed });
  await page.goto('/en/learn/groups/5/join?key=join-5');
  // The visitor meets sign-in, the school year and the referrer before the group; the link has to
  // survive all three.
  await logIn(page, 'emma');
  await tellYear();
  await button(page, 'My teacher').click();
  await expect(page.getByText("You're now a member of this group")).toBeVisible();
  await expect(page.getByRole('heading', { name: 'Mentor hour' })).toBeVisible();

  // Both details are owed again, this time by a user who is signed in already.
  await sandbox.set('accounts', { username: 'emma', ...owed });
  await page.goto('/en/learn/groups/6/accept');
  await tellYear();
  await button(page, 'My teacher').click();
  await expect(page.getByText("You've accepted the invitation")).toBeVisible();

  // The account owes nothing now and belongs to both groups, so the same links must show the group
  // and raise no alert.
  for (const [link, group] of [
    ['5/join?key=join-5', 'Mentor hour'],
    ['6/accept', 'Friends of history'],
  ] as const) {
    await page.goto(`/en/learn/groups/${link}`);
    await expect(page.getByRole('heading', { name: group })).toBeVisible();
    await expect(page.getByRole('alert')).toBeHidden();
  }
});

test('another country has its own types of education, and clears the previous choice', async ({ page, sandbox }) => {
  await sandbox.signIn('fresh');
  await page.goto('/en/learn/recent');
  await page.getByRole('button', { name: 'Type of education' }).click();
  await page.getByRole('button', { name: 'Basisonderwijs' }).click();
  // With only one level there is nothing to choose.
  await expect(page.getByRole('button', { name: 'School year' })).toBeVisible();
  await expect(page.getByRole('button', { name: 'Level' })).toBeHidden();

  // Keeps the types of the new country away long enough to see the form without them: the old
  // choice is gone, and Continue waits.
  const release = await sandbox.holdBack('countries/3/education_types');
  await page.getByRole('button', { name: 'Country' }).click();
  await page.getByRole('button', { name: 'Deutschland' }).click();
  const next = page.getByRole('button', { name: 'Continue' });
  await expect(page.getByRole('button', { name: 'Type of education' })).toBeHidden();
  await expect(next).toBeDisabled();
  release();
  await page.getByRole('button', { name: 'Type of education' }).click();
  await page.getByRole('button', { name: 'University' }).click();
  // A click waits for an enabled button, so choosing the type is all that was left to do.
  await next.click();
  await expect(page).toHaveURL('/en/learn/referrer-details');
});

test('the user can go on when the server fails to save an answer', async ({ page, sandbox }) => {
  await sandbox.signIn('fresh');
  await sandbox.set('accounts', { username: 'fresh', needs_to_fill_education_details: false });
  await sandbox.set('faults', { path: 'motivations/1/select', status: 500 });
  await page.goto('/en/learn/recent');
  await page.getByRole('button', { name: 'My teacher' }).click();
  // This link shows once the user has loaded, whose record still asks for the answer.
  await expect(page.getByRole('link', { name: 'Lessons' })).toBeVisible();
  await expect(page).toHaveURL('/en/learn/recent');
});

test('a late answer leads nobody away who has gone on to something else', async ({ page, sandbox }) => {
  await sandbox.signIn('emma');
  await sandbox.set('accounts', { username: 'emma', needs_to_choose_referrer: true });
  const answerReferrer = await sandbox.holdBack('motivations/1/select');
  await page.goto('/en/learn/recent');
  await button(page, 'My teacher').click();
  await openByHistory(page, '/edit-lists/4');
  answerReferrer();
  // Tells that the late answer has been dealt with. Without this wait, the address would be
  // compared before the answer had a chance to change it.
  await expect.poll(() => page.evaluate(() => sessionStorage.referrerWaived)).toBe('true');
  await expect(page).toHaveURL('/en/learn/edit-lists/4');

  const refuseLink = await sandbox.holdBack('public/user_accounts/7/confirm_email');
  await page.goto('/en/learn/confirm-email?user_account_id=7&confirmation_token=old');
  await expect(page.getByRole('heading')).toBeVisible();
  await openByHistory(page, '/edit-lists/4');
  refuseLink();
  // Again the sign that the answer has come, this time a refusal; only then does the unchanged
  // address prove something.
  await expect(page.getByText('This link is no longer valid')).toBeVisible();
  await expect(page).toHaveURL('/en/learn/edit-lists/4');
});

test('a user whose birthday alone is missing is asked for it', async ({ page, sandbox }) => {
  await sandbox.signIn('milan');
  // The public profile cannot be loaded, and the form must get along without it.
  await sandbox.set('faults', { path: 'public/users/milan', status: 500 });
  await page.goto('/en/learn/recent');
  await expect(page.getByLabel('First name')).toHaveValue('Milan');
  const submit = page.getByRole('button', { name: 'Create free account' });
  await expect(submit).toBeDisabled();
  await page.getByLabel('Day').fill('5');
  await page.getByRole('button', { name: 'Month' }).click();
  await page.getByRole('button', { name: 'April' }).click();
  await page.getByLabel('Year').fill('2011');
  // Refuses the first attempt only. The form keeps its values, so a second press of the same
  // button is enough.
  await sandbox.set('faults', { path: 'users/6', method: 'PUT', status: 409, body: { field: 'email' }, times: 1 });
  await submit.click();
  await expect(page.getByText('This e-mail address is already in use')).toBeVisible();
  await submit.click();
  await expect(page).toHaveURL('/en/learn/recent');
  const saved = await sandbox.requests('PUT users/6');
  // The requests count from 0 and include the refused one, so 1 is the successful attempt. Day 5,
  // April and 2011 have become 2011-04-05, and no e-mail address is sent along.
  expect(saved[1]?.body).toEqual({
    first_name: 'Milan',
    last_name: 'Postma',
    marketing_email_preference: false,
    birthday: '2011-04-05',
  });
});

test.describe('a teacher whose address is not confirmed', () => {
  test('changes it with the password', async ({ page, sandbox }) => {
    await sandbox.signIn('tess');
    await page.goto('/en/learn/recent');
    await page.getByRole('button', { name: 'Change e-mail' }).click();
    const save = page.getByRole('button', { name: 'Save' });
    await page.getByLabel('New e-mail address').fill('emma@pelmora.test');
    await page.getByLabel('Current password').fill('wrong');
    // The address is judged before anything is saved, the password only on saving: the wrong one
    // typed above shows up after the first click on Save.
    await expect(page.getByText('This e-mail address is already in use')).toBeVisible();
    await expect(save).toBeDisabled();
    await page.getByLabel('New e-mail address').fill('tess.hendriks@pelmora.test');
    await save.click();
    await expect(page.locator('.error-msg', { hasText: 'This is not your password' })).toBeVisible();
    await page.getByLabel('Current password').fill('welcome');
    await save.click();
    await expect(page.getByText('Your e-mail has been changed')).toBeVisible();
    await expect(page.getByText("We've sent an e-mail to tess.hendriks@pelmora.test")).toBeVisible();
  });

  test('continues as a student; a failure brings the page back', async ({ page, sandbox }) => {
    await sandbox.signIn('tess');
    await sandbox.set('faults', { path: 'users/7/downgrade_teacher', status: 500, times: 1 });
    // The same request is held back and then fails once: the first press shows the waiting page
    // and then the error, the second goes through.
    const release = await sandbox.holdBack('users/7/downgrade_teacher');
    await page.goto('/en/learn/recent');
    await page.getByRole('button', { name: 'Then continue as a student.' }).click();
    await expect(page.getByText("We're converting your account")).toBeVisible();
    release();
    await expect(page.getByText('Oops! Something went wrong!')).toBeVisible();
    await page.getByRole('button', { name: 'Then continue as a student.' }).click();
    await expect(page).toHaveURL('/en/learn/update-education-details');
    await expect(page.getByRole('heading', { name: 'are you being taught' })).toBeVisible();
  });
});

test('a link with anything but an account number sends no request', async ({ page, sandbox }) => {
  await sandbox.signIn('emma');
  // Put unchecked between public/user_accounts/ and /confirm_email, this value would climb two
  // levels and end at users/1/downgrade_teacher, with the rest turned into a query.
  const path = encodeURIComponent('../../users/1/downgrade_teacher?x=');
  await page.goto(`/en/learn/confirm-email?user_account_id=${path}&confirmation_token=1`);
  await expect(page.getByText('This link is no longer valid')).toBeVisible();
  await expect(page).toHaveURL('/en/learn/recent');
  // Requests to send_event do not count. Any other POST, such as one to confirm an address, would
  // match.
  expect(await sandbox.requests(/^POST (?!send_event)/)).toEqual([]);
});

test('the link of an e-mail works after signing in, and its token never shows in the address', async ({ page }) => {
  await page.goto('/en/learn/confirm-email?user_account_id=7&confirmation_token=tess');
  // A string is compared with the whole address, query included, so a token left in it would fail
  // here.
  await expect(page).toHaveURL('/en/learn/sign-in');
  await logIn(page, 'tess');
  await expect(page).toHaveURL('/en/learn/success-email-verification');
});
