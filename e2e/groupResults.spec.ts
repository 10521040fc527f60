/*
 * Checks what a teacher sees of the results of a group, by exercise and by member, and that a
 * pupil who opens the same address is sent to the exercises. In the first two tests a dialog stays
 * open while one steps from entry to entry, so they check what is kept and what starts afresh on
 * the way. The recorded requests show which periods were loaded.
 */
import { button, expect, test } from './world.ts';

test('a teacher steps through the exercises of a group and sees who needs help', async ({ page, sandbox }) => {
  await sandbox.signIn('noor');
  await page.goto('/en/learn/groups/1/exercises');
  await page.getByRole('link', { name: 'Results', exact: true }).click();
  await expect(page).toHaveURL(/\/groups\/1\/results\/per-exercises$/);
  await button(page, /^Unit 3: travelling/).click();
  const dialog = page.getByRole('dialog');
  await dialog.getByText('Emma de Vries').click();
  // The link is read and not followed. It has to carry the group along, so `groupId` is part of
  // the pattern.
  await expect(dialog.getByRole('link', { name: /Multiple choice/ })).toHaveAttribute(
    'href',
    /\/exercise-results\/\d+\?groupId=1$/,
  );
  await dialog.getByRole('button', { name: 'Difficult words', exact: true }).click();
  await expect(dialog.getByText('de douane')).toBeVisible();

  // Each exercise begins with its results, also after an empty one.
  await expect(dialog.getByRole('button', { name: 'Previous', exact: true })).toBeDisabled();
  await page.keyboard.press('ArrowRight');
  await expect(dialog.getByRole('heading', { name: 'Food and drink' })).toBeVisible();
  await expect(dialog.getByText('avg. grade')).toBeVisible();
  await page.keyboard.press('ArrowRight');
  await expect(dialog.getByText('There are no results for this exercise yet')).toBeVisible();
  // The arrow key did the same as this button up to here. Going on from an exercise without
  // results must work too, and the next one opens with its own tabs.
  await dialog.getByRole('button', { name: 'Next', exact: true }).click();
  await dialog.getByRole('button', { name: 'Questions', exact: true }).click();
  await dialog.getByText('He … in a bakery and … at four.').click();
  await expect(dialog.getByRole('link', { name: /Sem Bakker/ })).toHaveAttribute(
    'href',
    /\/quiz-results\/\d+\?groupId=1$/,
  );
});

test('the period of a student’s results holds for the page and for the next student', async ({ page, sandbox }) => {
  await sandbox.signIn('noor');
  await page.goto('/en/learn/groups/1/results/per-members');
  await page.getByRole('searchbox', { name: 'Filter members' }).fill('e');
  await page.getByRole('main').getByRole('listitem').getByRole('button').first().click();
  // The menu of periods is a dialog too, and takes a moment to go.
  const dialog = page.getByRole('dialog').filter({ has: button(page, 'Next') });
  await dialog.getByRole('button', { name: 'Last week', exact: true }).click();
  await button(page, 'Last year').click();
  await expect(dialog.getByRole('button', { name: 'Last year', exact: true })).toBeVisible();
  await dialog.getByRole('button', { name: 'Next', exact: true }).click();
  await expect(dialog.getByRole('button', { name: 'Last year', exact: true })).toBeVisible();
  // While the menu fades away, nothing closes the dialog below it.
  await expect(async () => {
    await page.keyboard.press('Escape');
    // The short limit lets `toPass` press Escape again after a second if the first press had no
    // effect on the dialog.
    await expect(dialog).toBeHidden({ timeout: 1000 });
  }).toPass();
  await expect(page.getByRole('main').getByRole('button', { name: 'Last year', exact: true })).toBeVisible();
  // One request for each period, in this order: the next student was shown without a third, and
  // the chosen year was not set back to a week.
  expect((await sandbox.requests('groups/1/users')).map(({ query }) => query)).toEqual(['?range=week', '?range=year']);
});

test('results are for those who lead the group', async ({ page, sandbox }) => {
  await sandbox.signIn('emma');
  await page.goto('/en/learn/groups/1/results');
  await expect(page).toHaveURL(/\/groups\/1\/exercises$/);
  // `toBeHidden` also passes for a link that does not exist yet, so the tabs have to be there
  // before 'Results' is looked for.
  await expect(page.getByRole('link', { name: 'Members', exact: true })).toBeVisible();
  await expect(page.getByRole('link', { name: 'Results', exact: true })).toBeHidden();
});
