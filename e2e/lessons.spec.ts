/*
 * Follows a pupil through the lessons: finding one and registering, requesting one that does not
 * exist yet, and leaving a class with feedback. The sandbox can let a chosen request fail, so that
 * the tests see what the page keeps or shows after an error. What was sent is compared as well,
 * since a double click or a second choice may show on the page just like a single one.
 */
import { button, expect, test } from './world.ts';

test('a pupil finds a lesson, registers for a time and takes it back', async ({ page, sandbox }) => {
  await sandbox.signIn('emma');
  await page.goto('/en/learn/lessons');
  // The server begins with the pupil's own year, and is asked once for it.
  await expect(page).toHaveURL(/\/lessons\?grade_number=3$/);
  // Waits for the lessons themselves, so that the requests are counted after the answer and not
  // before it.
  await expect(page.getByRole('link', { name: /^News/ })).toBeVisible();
  expect(await sandbox.requests('GET tutoring/public/lessons')).toHaveLength(1);

  await button(page, 'Clear filters').click();
  await expect(page).toHaveURL(/\/lessons$/);
  await page.getByPlaceholder('Find a lesson').fill('marché');
  // The pattern stops before the last letter, because an address has "é" in its encoded form:
  // "marché" becomes "march%C3%A9".
  await expect(page).toHaveURL(/search_terms=march/);
  await page.getByRole('link', { name: /^Au marché/ }).click();

  await page.getByRole('radio').last().check();
  await button(page, 'Register').click();
  await expect(page.getByRole('heading', { name: 'You are registered for class' })).toBeVisible();
  await expect(button(page, 'To the lesson')).toBeDisabled();
  const [sent] = await sandbox.requests('POST tutoring/scheduled_lesson_users');
  expect(sent?.body).toMatchObject({ scheduled_lesson_user: { pelmora_user_id: '1' } });

  // As if it had just been done in another tab.
  await sandbox.set('faults', { path: 'tutoring/scheduled_lesson_users/3', status: 404, isCarriedOut: true });
  await button(page, 'Deregister').click();
  await page.getByRole('dialog').getByRole('button', { name: 'Deregister' }).click();
  // The 404 means that the registration is gone, which is what the pupil wanted. So the page
  // offers the times again instead of an error.
  await expect(page.getByRole('heading', { name: 'Choose a time' })).toBeVisible();
});

test('a request for a lesson keeps its form until the server has it', async ({ page, sandbox }) => {
  // Fails one time only: the first press of "Request" gets the 500, and the second gets through.
  await sandbox.set('faults', { path: 'tutoring/lesson_requests', method: 'POST', status: 500, times: 1 });
  await sandbox.signIn('emma');
  await page.goto('/en/learn/chapters/5');
  await button(page, 'Request a lesson').click();
  // A locator is looked up anew at each use, so this one and those made from it also serve for the
  // dialog after it is closed and opened again.
  const dialog = page.getByRole('dialog', { name: 'Request a lesson' });
  await expect(dialog.getByRole('heading', { name: 'Request a lesson for At the table' })).toBeVisible();
  await dialog.getByPlaceholder('Choose a date').click();
  await page.locator('.date-picker-header button').last().click();
  await page.getByRole('gridcell', { name: /15/ }).click();
  const time = dialog.getByRole('checkbox').first();
  await time.check();
  // Escape puts the dialog away without giving up the form: the chosen time is still checked when
  // it opens again.
  await page.keyboard.press('Escape');
  await expect(dialog).toHaveCount(0);
  await button(page, 'Request a lesson').click();
  await expect(time).toBeChecked();
  await dialog.getByRole('button', { name: 'Request', exact: true }).click();
  await expect(page.getByText('Oops! Something went wrong!')).toBeVisible();
  await expect(time).toBeChecked();

  await dialog.getByRole('button', { name: 'Request', exact: true }).click();
  await expect(dialog.getByText('Your lesson has been requested for At the table!')).toBeVisible();
  await dialog.getByRole('button', { name: 'Okay' }).click();
  await expect(button(page, 'Request another lesson')).toBeVisible();

  const wish = dialog.getByLabel('Which lesson are you looking for within this subject?');
  // Opens the request from the "New" menu, where no chapter is given and the pupil describes the
  // lesson in words.
  const describe = async () => {
    await button(page, 'New').click();
    await button(page, 'Request a lesson').click();
  };
  await describe();
  await dialog.getByText('Choose your book').click();
  await button(page, 'My book is not listed').click();
  await wish.fill('Mitosis');
  await page.keyboard.press('Escape');
  await expect(dialog).toHaveCount(0);
  await describe();
  await expect(wish).toHaveValue('Mitosis');
  // Unlike Escape, "Cancel" throws the form away, so the next dialog begins without the wish.
  await dialog.getByRole('button', { name: 'Cancel' }).click();
  await expect(dialog).toHaveCount(0);
  await describe();
  // Waits for the open dialog first. Without this the count of zero below would already hold while
  // no dialog is there.
  await expect(dialog.getByRole('heading').first()).toBeVisible();
  await expect(wish).toHaveCount(0);
});

test('whoever is removed from a class is asked how it was, and cannot come back', async ({ page, sandbox }) => {
  await sandbox.signIn('emma');
  await page.goto('/en/learn/lesson/attend/401');
  await expect(page.getByText('The lesson is already in progress.')).toBeVisible();
  await button(page, 'Enter the classroom').click();
  await button(page, 'Join').click();
  await button(page, 'Be removed').click();

  await expect(page.getByRole('heading', { name: 'Thank you for participating!' })).toBeVisible();
  await page.getByRole('radio', { name: '4/5' }).check();
  await page.getByRole('radio', { name: '2/5' }).check();
  await button(page, 'Submit').dblclick();
  await expect(page.getByText('Thanks for sharing your opinion!')).toBeVisible();
  // Two choices make two requests, in the order in which they were made, and the double click on
  // "Submit" adds no third.
  const feedback = await sandbox.requests('POST tutoring/scheduled_lesson_feedbacks');
  const about = { scheduled_lesson_id: 401, pelmora_user_id: 1 };
  expect(feedback.map(({ body }) => body)).toEqual([
    { rating: '4', ...about },
    { rating: '2', ...about },
  ]);

  // The removal has to outlast the state of the page, so the same address is loaded afresh.
  await page.reload();
  await expect(page.getByRole('heading', { name: 'You cannot go back to this class' })).toBeVisible();
  await expect(button(page, 'Enter the classroom')).toBeHidden();
});
