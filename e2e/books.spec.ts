/*
 * Follows the ways in which books become those of a user: from the page of a book, from the choice
 * of books for a subject, and by asking for one that is missing. What the pages show is compared
 * with the requests that the sandbox server has recorded, which tell what was really sent, how
 * often and in which form.
 */
import { button, expect, test } from './world.ts';

test('a book joins my books, stays out when the server refuses, and its editions leave no trail in the history', async ({
  page,
  sandbox,
}) => {
  await sandbox.signIn('emma');
  await page.goto('/en/learn/topics/3');
  await page.getByRole('link', { name: 'Word by Word 2' }).first().click();
  await expect(page.getByRole('heading', { name: 'Word by Word 2 · havo/vwo 2 · edition 4' })).toBeVisible();

  await button(page, 'edition 4').click();
  await button(page, 'edition 3').click();
  // Another edition has an address of its own, but takes the place of the previous one in the
  // history: going back once at the end leads to the topic.
  await expect(page).toHaveURL(/\/books\/2\/word-by-word-2-havo-vwo-2-edition-3$/);
  await expect(page.getByRole('heading', { name: /edition 3$/ })).toBeVisible();

  const collection = 'public/books/2/add_to_collection';
  await sandbox.set('faults', { path: collection, status: 500, times: 1 });
  await button(page, 'My books').click();
  await expect(page.getByText('Oops! Something went wrong!')).toBeVisible();
  await button(page, 'My books').click();
  await expect(page.getByText('Word by Word 2 has been added to your books')).toBeVisible();
  // One refused and one accepted. After the refusal the button must offer to add again, not to
  // remove.
  expect(await sandbox.requests(`PUT ${collection}`)).toHaveLength(2);

  await button(page, 'My books').click();
  await expect(page.getByRole('dialog').getByText('havo/vwo 2 · edition 4')).toBeVisible();
  await button(page, 'Remove from my books').click();
  await expect(page.getByText('Word by Word 2 has been removed from your books')).toBeVisible();
  await page.goBack();
  await expect(page.getByRole('heading', { name: 'Books with this topic' })).toBeVisible();
});

test('the address of former days leads to the book, every address gets its name, and a visitor is asked to sign up', async ({
  page,
  sandbox,
}) => {
  await page.goto('/en/learn/subjects/1/english/2/word-by-word');
  await expect(page).toHaveURL(/\/books\/2\/word-by-word-2-havo-vwo-2-edition-3$/);
  await button(page, 'havo/vwo 2').click();
  await button(page, 'vwo 3').click();
  await expect(page).toHaveURL(/\/word-by-word-3-vwo-3-edition-\d$/);
  await button(page, 'My books').click();
  await expect(page.getByRole('dialog')).toBeVisible();
  // For a visitor the press opens the dialog and sends nothing.
  expect(await sandbox.requests(/add_to_collection/)).toEqual([]);
});

test('choosing books keeps those that the user has, however late they arrive', async ({ page, sandbox }) => {
  await sandbox.signIn('emma');
  const release = await sandbox.holdBack('subjects/1/user_books');
  await page.goto('/en/learn/subject/1/english/select-book');
  // The server's choice for the user is in the address, and was asked for once.
  await expect(page).toHaveURL(/grade_number=3/);
  await page.getByRole('checkbox', { name: 'Word by Word 3 · vwo 3 · edition 4' }).check();
  // Saving replaces the whole collection of the subject. Going on before the user's own books are
  // known would drop them.
  await expect(button(page, 'Continue')).toBeDisabled();
  release();
  // The book ticked above and the one that has just arrived.
  await expect(button(page, '2 books selected')).toBeVisible();
  const searches = await sandbox.requests('GET search');
  // One entry: the filters written into the address afterwards must not cause a second search.
  expect(searches.map(({ query }) => query)).toEqual(['?type=books&subject_id=1&limit=24&apply_default_filters=true']);

  await button(page, '2 books selected').click();
  const chosen = page.getByRole('dialog', { name: 'My selection' });
  await chosen.getByRole('checkbox').first().uncheck();
  // An unticked book stays in the list, so it can be ticked again.
  await expect(chosen.getByRole('checkbox')).toHaveCount(2);
  await chosen.getByRole('checkbox').first().check();
  await page.keyboard.press('Escape');
  await expect(chosen).toBeHidden();
  await button(page, 'Continue').click();
  await expect(page.getByText('Books added')).toBeVisible();
  await expect(page).toHaveURL(/\/subjects\/1\/english$/);
  const [saved] = await sandbox.requests('PUT public/books/replace_subject_collection');
  // Exactly two books, the one with number 1 first; which number the other has does not matter.
  expect(saved?.body).toMatchObject({ book_ids: [1, expect.any(Number)] });
});

test('a missing book is asked for, for the education of the user', async ({ page, sandbox }) => {
  await sandbox.signIn('emma');
  await page.goto('/en/learn/subject/1/english/select-book');
  await button(page, "I can't find my book").click();
  const dialog = page.getByRole('dialog', { name: "I can't find my book" });
  await dialog.getByText('Request', { exact: true }).click();
  // Filled in from the account, before anything is typed.
  await expect(dialog.getByRole('button', { name: 'Vwo / gymnasium' })).toBeVisible();
  await dialog.getByLabel('Name of the method').fill('Spelling for Beginners');
  // A name is not enough; the edition is still missing.
  await expect(dialog.getByRole('button', { name: 'Submit' })).toBeDisabled();
  await dialog.getByRole('button', { name: 'Edition' }).click();
  await button(page, '7').click();
  await dialog.getByRole('button', { name: 'Submit' }).click();
  await expect(page.getByText('Your request has been submitted')).toBeVisible();
  await expect(dialog).toBeHidden();
  const [request] = await sandbox.requests('POST book_requests');
  // The three ids were never typed: they come from the education of the user. The edition is a
  // number, not the text of the button.
  expect(request?.body).toEqual({
    book_request: {
      name: 'Spelling for Beginners',
      school_track_id: 115,
      grade_id: 1152,
      education_type_id: 11,
      edition_number: 7,
    },
  });
});
