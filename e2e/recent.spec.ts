/*
 * Walks through the lists a user starts from: recent items, subjects, folders and copies in the
 * making. The tests sign in, open a page and judge by its rows, headings and address. Faults that
 * last for one request and requests that are held back create the moments between a click and its
 * answer. A hold is placed before the step it must catch, and released once the state in between
 * has been checked.
 */
import { button, expect, openByHistory, test } from './world.ts';

test('recent items load page by page; the server hides one and deletes a draft', async ({ page, sandbox }) => {
  await sandbox.signIn('emma');
  await page.goto('/en/learn/recent');
  const menus = page.getByRole('button', { name: 'Options' });
  // The filter leaves out list items without an Options button, so the counts cover real entries
  // and not, say, navigation. menuOf narrows the same rows by title.
  const rows = page.getByRole('main').getByRole('listitem').filter({ has: menus });
  const menuOf = (title: string) => rows.filter({ hasText: title }).getByRole('button', { name: 'Options' });
  // The first page holds ten rows; scrolling the last one into view must fetch the remaining
  // three. Hiding one later leaves 12.
  await expect(rows).toHaveCount(10);
  await rows.last().scrollIntoViewIfNeeded();
  await expect(rows).toHaveCount(13);

  await menuOf('Outdoors').click();
  await page.getByRole('button', { name: 'Add to folder' }).click();
  await page.getByRole('button', { name: 'Create new folder' }).click();
  await page.getByRole('textbox', { name: 'Name of your folder' }).fill('Holidays');
  await page.keyboard.press('Enter');
  await expect(page.getByRole('checkbox', { name: /Holidays/ })).toBeChecked();
  // Adding to a folder must neither reload the list nor throw away the scroll position, so the
  // last of the 13 rows still has to be on screen.
  await expect(rows.last()).toBeInViewport();
  await page.keyboard.press('Escape');

  await menuOf('Capitals of Europe').click();
  await page.getByRole('button', { name: 'Hide from this overview' }).click();
  await expect(rows).toHaveCount(12);
  await menuOf('Sommerferien').click();
  await page.getByRole('button', { name: 'Remove' }).click();
  // Held this way, the deletion lasts long enough for the row to be seen as busy. Without a value,
  // toHaveAttribute checks merely that the attribute is there.
  const release = await sandbox.holdBack('lists/*');
  await page.getByRole('dialog', { name: 'Are you sure?' }).getByRole('button', { name: 'Remove' }).click();
  await expect(menuOf('Sommerferien')).toHaveAttribute('aria-busy');
  release();
  await expect(page.getByText('Your draft has been deleted')).toBeVisible();
  await page.reload();
  // The heading is awaited first because a count of zero would also pass on a page that has not
  // loaded its items yet. After the reload the absence shows that the server keeps both changes.
  await expect(page.getByRole('heading', { name: 'Today' })).toBeVisible();
  await expect(page.getByText(/Capitals of Europe|Sommerferien/)).toHaveCount(0);
});

test('a subject shows its books whenever it is opened from the home page', async ({ page, sandbox }) => {
  await sandbox.signIn('emma');
  await page.goto('/en/learn/recent');
  // The second round matters most: the page then opens with whatever the first visit left behind,
  // and must show its books all the same.
  for (const _visit of [1, 2]) {
    await page.getByRole('link', { name: 'English', exact: true }).click();
    await expect(page.getByRole('heading', { name: 'Continue with chapter' })).toBeVisible();
    await page.goBack();
  }
});

test('the names of the subjects are in the language of the account', async ({ page, sandbox }) => {
  await sandbox.signIn('emma');
  // The account is changed before the page loads. The address still says /en/, yet the subject has
  // to be called 'Engels', so the account decides.
  await sandbox.set('accounts', { username: 'emma', locale: { code: 'nl-NL', language: { code: 'nl' } } });
  await page.goto('/en/learn/recent');
  await expect(page.getByRole('link', { name: 'Engels', exact: true })).toBeVisible();
});

test('folders that fail after their tab was left leave the next tab alone', async ({ page, sandbox }) => {
  await sandbox.signIn('emma');
  await page.goto('/en/learn/folders');
  await page.getByRole('link', { name: 'Start' }).click();
  // The folders have loaded once already; going back asks for them again, and that request is both
  // held and due to fail. It is released after the user has gone forward, so the failure arrives
  // on another tab.
  await sandbox.set('faults', { path: 'folders', status: 500, times: 1 });
  const release = await sandbox.holdBack('folders');
  await page.goBack();
  await expect(page.getByRole('heading', { name: 'Folders' })).toBeVisible();
  await page.goForward();
  await expect(page.getByRole('heading', { name: 'Today' })).toBeVisible();
  release();
  await expect(page.getByText('Oops! Something went wrong!')).toBeVisible();
  // Checked again after the message, because only then has the failure been handled; the same
  // check before release() proves nothing about it.
  await expect(page.getByRole('heading', { name: 'Today' })).toBeVisible();
});

test('a list that a teacher shares is copied after a question, and opens in the editor', async ({ page, sandbox }) => {
  await sandbox.signIn('emma');
  await page.goto('/en/learn/recent');
  await page.getByRole('listitem').filter({ hasText: 'Unit 3' }).getByRole('button', { name: 'Options' }).click();
  await page.getByRole('button', { name: 'Make a copy' }).click();
  await expect(page.getByText('shared by your teacher Noor in the group V3b Engels')).toBeVisible();
  await page.getByRole('button', { name: 'Copy', exact: true }).click();
  await expect(page).toHaveURL(/\/edit-lists\/11$/);
});

test('whoever looks for a copy while it is being made finds it once it is there', async ({ page, sandbox }) => {
  await sandbox.signIn('emma');
  await page.goto('/en/learn/recent');
  const main = page.getByRole('main');
  // The address of a quiz and the path of its copy request differ, so both are listed. The as
  // const keeps each entry a tuple of exact strings.
  for (const [title, address, path, tab] of [
    ['La playa', '/lists/5', 'lists/5/duplicate', '/created'],
    ['The Romans', '/quizzes/4', 'user_quizzes/4/duplicate', '/subjects/5/history/created'],
  ] as const) {
    await openByHistory(page, address);
    const release = await sandbox.holdBack(path);
    await main.getByRole('button', { name: 'More options', exact: true }).click();
    await button(page, 'Make a copy').click();
    await openByHistory(page, tab);
    const rows = main.getByRole('listitem').filter({ hasText: title });
    // One row while the copy is held shows that the list was loaded too early to contain it. The
    // second row must then appear without a reload or another visit.
    await expect(rows).toHaveCount(1);
    release();
    await expect(rows).toHaveCount(2);
  }
});

test('a new user can retry after a failure, and is invited to begin', async ({ page, sandbox }) => {
  await sandbox.signIn('fresh');
  const done = { needs_to_fill_education_details: false, needs_to_choose_referrer: false };
  await sandbox.set('accounts', { username: 'fresh', ...done });
  // The fault is used up by the first load, so the attempt that 'Back to home' starts can succeed.
  await sandbox.set('faults', { path: 'items_overview', status: 500, times: 1 });
  await page.goto('/en/learn/recent');
  await page.getByRole('button', { name: 'Back to home' }).click();
  await expect(page.getByRole('heading', { name: 'Start learning for your test' })).toBeVisible();
  await page.getByRole('button', { name: 'Create a set or quiz' }).click();
  await page.getByRole('link', { name: 'Study set' }).click();
  await expect(page).toHaveURL('/en/learn/create-list');
});
