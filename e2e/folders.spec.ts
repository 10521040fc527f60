/*
 * Drives folders, combined practice and the greeting of a new user in the browser, while `sandbox`
 * supplies the account, makes requests fail and keeps what was sent. A test signs in before it
 * opens its page, so the page loads for that user. What the user sees is checked on the page, and
 * what the server was asked is read back from the recorded requests. A fault or an account setting
 * has to be in place before the step that meets it.
 */
import { button, expect, test } from './world.ts';

test('a folder is made, filled from several places, and shared only as long as the server agrees', async ({
  page,
  sandbox,
}) => {
  await sandbox.signIn('emma');
  await page.goto('/en/learn/folders');
  await button(page, 'Add a folder').click();
  await page.getByLabel('Name of your folder').fill('Finals');
  await page.keyboard.press('Enter');
  await expect(page.getByRole('heading', { name: 'Finals' })).toBeVisible();

  await button(page, 'Add exercises').last().click();
  const dialog = page.getByRole('dialog', { name: 'Add exercises' });
  await dialog.getByRole('button', { name: 'Choose a location' }).click();
  await button(page, 'Created').click();
  await expect(dialog.getByText('Sommerferien')).toHaveCount(0);
  await dialog.getByRole('checkbox', { name: /La playa/ }).check();
  // The picker's button now bears the name of the chosen place, so it is opened again through
  // 'Created' and no longer through 'Choose a location'. Its options are looked for on the whole
  // page, not inside the dialog.
  await dialog.getByRole('button', { name: 'Created' }).click();
  await page.getByRole('button', { name: /Word by Word 2/ }).click();
  await dialog.getByRole('button', { name: 'Topics' }).click();
  await dialog
    .getByRole('checkbox', { name: /The present simple/ })
    .first()
    .check();
  await dialog.getByRole('button', { name: '2 exercises selected' }).click();
  // In the overview of the selection the topic stands once, so no `first()` is needed as above.
  // Taking it out and putting it back must leave the selection at two.
  await dialog.getByRole('checkbox', { name: /The present simple/ }).uncheck();
  await dialog.getByRole('checkbox', { name: /The present simple/ }).check();
  // Without `exact` the name would also match longer ones that contain 'Add', and Playwright
  // refuses to click when several elements match.
  await dialog.getByRole('button', { name: 'Add', exact: true }).click();
  await expect(page.getByText('2 exercises successfully added to the folder')).toBeVisible();
  const [added] = await sandbox.requests(/add_practiceable_items$/);
  // The list goes by its id alone, while the topic also names its book. If no request was made,
  // `added` is undefined and the comparison fails instead of throwing.
  expect(added?.body).toEqual({
    practiceable_items: [
      { type: 'list', id: 5 },
      { type: 'topic', id: expect.any(Number), book_id: 1 },
    ],
  });

  const rows = page.getByRole('main').getByRole('listitem');
  for (const item of ['La playa', 'The present simple']) {
    await rows.filter({ hasText: item }).getByRole('button', { name: 'Options' }).click();
    await button(page, 'Delete from folder').click();
    await expect(rows.filter({ hasText: item })).toHaveCount(0);
  }

  // The folder was made just now, so its number comes from the address: '/en/learn/folders/12'
  // becomes 'folders/12'. With `times: 1` a single PATCH fails.
  await sandbox.set('faults', { path: page.url().replace(/.*learn\//, ''), method: 'PATCH', status: 500, times: 1 });
  await button(page, 'More options').click();
  const isShared = page.getByRole('switch', { name: 'Visible to others' });
  await isShared.click();
  // The switch was on before the click, so checking it at once could pass on the old state. Once
  // the PATCH has been sent, a checked switch means that the refused change was taken back.
  await expect.poll(() => sandbox.requests(/^PATCH/)).toHaveLength(1);
  await expect(isShared).toBeChecked();

  await button(page, 'Remove').click();
  await page.getByRole('dialog', { name: 'Are you sure?' }).getByRole('button', { name: 'Remove' }).click();
  await expect(page).toHaveURL('/en/learn/folders');
  // A folder that is still there shows that the overview has loaded; on an empty page the absence
  // of 'Finals' would prove nothing.
  await expect(page.getByRole('heading', { name: 'Test week' })).toBeVisible();
  await expect(page.getByText('Finals')).toHaveCount(0);
});

test('of another user, a shared folder can be read, and a private one not', async ({ page, sandbox }) => {
  await sandbox.signIn('emma');
  await page.goto('/en/learn/folders/3');
  await expect(page.getByText('Begrippen: water')).toBeVisible();
  await expect(button(page, 'More options')).toHaveCount(0);
  await expect(button(page, 'Add exercises')).toHaveCount(0);
  await page.goto('/en/learn/folders/4');
  await expect(page.getByRole('heading', { name: "You can't access this page" })).toBeVisible();
  await button(page, 'Back to home').click();
  await expect(page).toHaveURL('/en/learn/recent');
});

test('two lists are practised together, the one first from whose menu it began', async ({ page, sandbox }) => {
  await sandbox.signIn('emma');
  await page.goto('/en/learn/created');
  await page.getByPlaceholder('Filter').fill('LA PL');
  const rows = page.getByRole('main').getByRole('listitem');
  await expect(rows).toHaveCount(1);
  await rows.getByRole('button', { name: 'Options' }).click();
  await button(page, 'Practise combined').click();
  const dialog = page.getByRole('dialog', { name: 'Practise combined' });
  // One list is nothing to combine, so the button stays disabled until a second one is checked.
  await expect(dialog.getByRole('button', { name: 'Practise', exact: true })).toBeDisabled();
  await dialog.getByRole('button', { name: 'Choose a location' }).click();
  await button(page, 'Recent').click();
  await expect(dialog.getByText('Capitals of Europe')).toHaveCount(0);
  await dialog.getByRole('checkbox', { name: /Unit 3/ }).check();
  await dialog.getByRole('button', { name: 'Practise', exact: true }).click();
  await button(page, 'Full word').click();
  await expect(page).toHaveURL(/\/exercise\/\d+$/);
  // List 5, from whose menu it began, comes before list 1, which was picked in the dialog.
  // `toMatchObject` lets the body hold other fields too.
  expect((await sandbox.requests('POST exercises'))[0]?.body).toMatchObject({ list_ids: [5, 1] });
});

test('a new user is greeted once, and hides the first steps for good', async ({ page, sandbox }) => {
  await sandbox.signIn('fresh');
  await sandbox.set('accounts', {
    username: 'fresh',
    needs_to_fill_education_details: false,
    needs_to_choose_referrer: false,
    onboarding_user_modal: 'onboarding_user',
    viewed_one_off_explanation_blocks: [],
  });
  await page.goto('/en/learn/recent');
  // The click waits for a button of the given name, so the loop follows the greeting through its
  // three steps.
  for (const name of ['Next', 'Next', 'Ready']) await page.getByRole('dialog').getByRole('button', { name }).click();
  const steps = page.getByRole('region', { name: 'Getting started' });
  await steps.getByRole('button', { name: 'Close' }).click();
  await button(page, 'Never show again').click();
  await expect(steps).toHaveCount(0);
  // The choice must have been sent before the reload, which could otherwise cut the request off
  // and bring the steps back.
  await expect.poll(async () => (await sandbox.requests(/^PUT users/)).length).toBe(1);
  await page.reload();
  await expect(page.getByRole('heading', { name: 'Start learning for your test' })).toBeVisible();
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await expect(steps).toHaveCount(0);
});
