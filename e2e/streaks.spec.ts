/*
 * Follows the rewards and questions that come between a user and their work: a streak after an
 * exercise, an achievement behind a notification, and a survey. Each test first writes the state
 * of the account into the sandbox, then walks through the screens as a user would. The streak test
 * uses the practice world, which opens an exercise directly; the others sign in and start from the
 * recent page. The survey test also controls when the server answers, to see what happens to the
 * keyboard meanwhile.
 */
import { test as practiceTest } from './practiceWorld.ts';
import { button, expect, openByHistory, test } from './world.ts';

practiceTest(
  'the first exercise of the day shows the streak and the freeze before its results',
  async ({ page, practice, sandbox }) => {
    // A count of 6 that is not active yet: finishing this exercise has to make it 7, as the
    // heading below says.
    await sandbox.set('accounts', { username: 'emma', streak: { count: 6, is_active: false } });
    // Two days are marked before the exercise, and three are expected to be active after it.
    await sandbox.set('practised-days', { username: 'emma', week: [1, 0, 1, 0, 0, 0, 0] });
    await practice.open('multiple_choice');
    for (const [question, answer] of [
      ['de boom', 'tree'],
      ['de zon', 'sun'],
      ['de fiets', 'bike'],
    ] as const) {
      // Waiting for the question keeps an answer from being pressed while the question before it
      // is still on the screen.
      await expect(page.getByText(question)).toBeVisible();
      await page.getByRole('button', { name: answer }).click();
    }
    await expect(page.getByRole('heading', { name: 'You have a streak of 7 weeks' })).toBeVisible();
    await expect(page.locator('.lottie-animation svg')).toBeVisible();
    await button(page, 'What is a streak?').click();
    await button(page, 'Okay').click();
    // The second press of a double click must not carry over to the next screen, or the freeze
    // would be skipped.
    await button(page, 'Next').dblclick();
    await expect(page.getByRole('heading', { name: 'This freeze is yours!' })).toBeVisible();
    await expect(page.locator('.week-block-day .active')).toHaveCount(3);
    await page.keyboard.press('Enter');
    await expect(page).toHaveURL(/\/en\/learn\/exercise-results\/\d+$/);
  },
);

test('an achievement opens from a notification, and its owner features it', async ({ page, sandbox }) => {
  await sandbox.signIn('emma');
  // The achievement_id ties the notification to the achievement whose dialog opens.
  await sandbox.set('notifications', { message: 'You are on a roll', achievement_id: 2 });
  await page.goto('/en/learn/recent');
  await button(page, /Notifications/).click();
  await page.getByRole('button', { name: 'You are on a roll' }).click();
  const dialog = page.getByRole('dialog', { name: 'On a roll' });
  await expect(dialog.getByText('Earned on 18 October 2026')).toBeVisible();
  await dialog.getByRole('button', { name: 'Highlight' }).click();
  await expect(page.getByText('The On a roll achievement is now featured in your profile')).toBeVisible();
  await expect(dialog).toBeHidden();
});

test('the survey takes a score and a comment, but not the keyboard, and does not come back', async ({
  page,
  sandbox,
}) => {
  await sandbox.signIn('noor');
  await sandbox.set('accounts', { username: 'noor', nps_feedback_id: 31 });
  await page.goto('/en/learn/recent');
  const survey = page.getByRole('complementary', { name: 'How likely are you to recommend Pelmora to a colleague?' });
  // With times at 1 only the first score fails. The survey has to stay after that, so that a
  // second score can be given.
  await sandbox.set('faults', { path: 'nps_feedbacks/31', status: 500, times: 1 });
  await survey.getByRole('button', { name: '7' }).click();
  await expect(page.getByText('Oops')).toBeVisible();
  await openByHistory(page, '/create-list');
  // The second answer is held back so that the user can be in the middle of a word when the survey
  // changes.
  const release = await sandbox.holdBack('nps_feedbacks/31');
  await survey.getByRole('button', { name: '9' }).click();
  const title = page.getByLabel('Give your study set a title');
  await title.click();
  await page.keyboard.type('Bir');
  release();
  // Found by its text field, because the survey asks for a comment once the score is in.
  const thanks = page.getByRole('complementary').filter({ has: page.getByRole('textbox') });
  await expect(thanks).toBeVisible();
  // 'Bir' was typed before the answer and 'ds' after it. The title reads 'Birds' only if the new
  // text field did not take the focus.
  await page.keyboard.type('ds');
  await expect(title).toHaveValue('Birds');
  // The next record of the user names no survey any more.
  await sandbox.set('accounts', { username: 'noor', profile_image: { profile_letter: 'Z' } });
  await openByHistory(page, '/recent');
  // The letter Z shows that the new record is in use, so the comment field below has outlived it.
  await expect(button(page, 'My account')).toContainText('Z');
  await thanks.getByRole('textbox').pressSequentially('The birds!', { delay: 50 });
  await button(page, 'Send').click();
  await expect(page.getByText('Thank you for your feedback!')).toBeVisible();
  // The score of 7 was refused but still counts as a request, hence three entries.
  expect((await sandbox.requests('PUT nps_feedbacks/31')).map(({ body }) => body)).toEqual([
    { score: 7 },
    { score: 9 },
    { message: 'The birds!' },
  ]);
  await page.reload();
  await expect(page.getByRole('heading', { name: 'Recent' })).toBeVisible();
  await expect(page.getByText('How likely')).toBeHidden();
});
