/*
 * Follows the tests of a chapter from start to shared result, with users who press twice, leave
 * halfway or change their mind. Starting, restarting and finishing each send a POST, and the
 * recorded requests show what was sent and how often. The last group slows down the making of an
 * exercise: makeSlowly holds the answer back, lets the user do something else and then releases
 * it. The answer must then no longer take the user to the exercise.
 */
import type { Page } from 'playwright/test';
import { button, expect, test } from './world.ts';

/**
 * Shared by the first test and the one that closes the dialog.
 */
const path = '/en/learn/chapters/1/meeting-people/test';

test("a chapter's test is started, goes on after a break, and can begin again", async ({ page, sandbox }) => {
  await sandbox.signIn('emma');
  await page.goto(path);
  await button(page, /^Start the test/).click();
  const dialog = page.getByRole('dialog');
  // With this one press the request below holds one paragraph. The restart further on leaves the
  // boxes alone and sends two.
  await dialog.getByRole('checkbox', { name: '1.1 Who are you?' }).click();
  // Somebody in a hurry presses twice.
  await dialog.getByRole('button', { name: /^Start test/ }).dblclick();
  await expect(page).toHaveURL(/\/exercise\/1\/diagnostic$/);
  // One entry in spite of the double click, so the second press did not make a second exercise.
  const started = await sandbox.requests('POST stage_exercises');
  expect(started.map(({ body }) => body)).toEqual([
    { exercise: { paragraph_ids: [expect.any(String)], is_short: false, target_grade: 7, stage: 'diagnostic' } },
  ]);

  await page.goBack();
  await button(page, 'Restart the test').click();
  await dialog.getByRole('button', { name: /^Start test/ }).click();
  // A restart makes a new exercise: the request goes to number 1, and the page that opens is
  // number 2.
  await expect(page).toHaveURL(/\/exercise\/2\/diagnostic$/);
  const [restarted] = await sandbox.requests('POST stage_exercises/1/restart');
  expect(restarted?.body).toEqual({
    exercise: { paragraph_ids: [expect.any(String), expect.any(String)], is_short: false, target_grade: 7 },
  });
  await page.goBack();
  await button(page, 'Resume').click();
  // Resuming leads to the newest exercise, 2, and not back to the one that was replaced.
  await expect(page).toHaveURL(/\/exercise\/2\/diagnostic$/);
});

test('what a test has left to practise is declared mastered, and its result is shared with a visitor', async ({
  page,
  sandbox,
  browser,
}) => {
  await sandbox.signIn('emma');
  await page.goto('/en/learn/chapters/5/at-the-table/test');
  await expect(page.getByRole('heading', { name: '0 of 1 practised' })).toBeVisible();
  await button(page, /^Finish/).dblclick();
  await expect(page.getByText('Good luck with your school test!')).toBeVisible();
  // Finished with a double click, but sent once.
  expect(await sandbox.requests('POST exercises/1006/terminated_exercises')).toHaveLength(1);

  // The wait starts before the presses that lead to the request, since a fast answer could
  // otherwise be over before anyone listens for it.
  const share = page.waitForResponse(/results_sharing_options/);
  await button(page, 'Result').click();
  await button(page, 'Share this result').click();
  const { shared_url } = await (await share).json();
  // A new context has no cookies of emma, so the shared address is opened by somebody who is not
  // signed in.
  const visitor = await (await browser.newContext()).newPage();
  await visitor.goto(shared_url);
  await expect(visitor.getByText('5.1 · The menu')).toBeVisible();
  await visitor.getByRole('button', { name: /Ordering in a restaurant/ }).click();
  await expect(visitor.getByText('Who says it?')).toBeVisible();
  await visitor.getByRole('link', { name: 'All questions' }).click();
  // The list of all questions has to come back by itself after a reload, without unfolding a
  // paragraph again.
  await visitor.reload();
  await expect(visitor.getByText('Who says it?')).toBeVisible();
});

test.describe('whoever has gone on while an exercise is made stays there', () => {
  /** Makes one, which is there only after the acts. */
  async function makeSlowly(
    page: Page,
    sandbox: { holdBack: (path: string) => Promise<() => void> },
    act: () => Promise<void>,
  ) {
    // Both this and the wait for the response come before the acts, because the request may leave
    // during the first press.
    const release = await sandbox.holdBack('stage_exercises');
    const made = page.waitForResponse(/stage_exercises$/);
    await act();
    release();
    // A response event comes with the headers; finished waits for the body too. Without it the
    // checks could run before the page has the answer, and pass too early.
    await (await made).finished();
  }

  test('on another page', async ({ page, sandbox }) => {
    await sandbox.signIn('emma');
    await page.goto('/en/learn/exams/set/2');
    await makeSlowly(page, sandbox, async () => {
      await page
        .getByRole('main')
        .getByRole('button', { name: /^Practise/ })
        .click();
      // The user moves to another page while the exercise is still being made.
      await page.getByRole('link', { name: 'Climate' }).click();
      await expect(page.getByRole('heading', { name: 'Climate' })).toBeVisible();
    });
    // If the late answer had opened the exercise, this link would be gone or the address would be
    // another one.
    await page.getByRole('link', { name: 'Plates in motion' }).click();
    await expect(page).toHaveURL(/\/exams\/set\/2/);
  });

  test('after closing the dialog', async ({ page, sandbox }) => {
    await sandbox.signIn('emma');
    await page.goto(path);
    await makeSlowly(page, sandbox, async () => {
      await button(page, /^Start the test/).click();
      await page.getByRole('button', { name: /^Start test/ }).click();
      // The request has left by now, so Escape closes the dialog but cannot take the exercise
      // back.
      await page.keyboard.press('Escape');
      await expect(page.getByRole('dialog')).toHaveCount(0);
    });
    await page.getByRole('link', { name: 'Summary' }).click();
    await expect(page).toHaveURL(/\/chapters\/1\/meeting-people\/summary/);
  });
});
