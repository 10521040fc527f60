/*
 * Covers topics, the learning paths in them and the chapters they belong to, mostly by moving
 * between tabs and back. What the user chose or did has to survive these moves: the level in the
 * address, and the steps that are finished or skipped. Recorded queries show that a topic is
 * fetched once for each level. The learning path test installs a clock, to get past the page's own
 * scrolling without real waiting.
 */
import { button, expect, test } from './world.ts';

// For search engines, everything that folds is open.
test.use({ userAgent: 'Mozilla/5.0 Chrome/140.0.0.0' });

test('a topic loads once, and is practised at the level that was chosen', async ({ page, sandbox }) => {
  await sandbox.signIn('emma');
  await page.goto('/en/learn/topics/1');
  // The name and the level are added after loading, although the test opened the bare number.
  await expect(page).toHaveURL(/\/topics\/1\/photosynthesis\?stream=115$/);
  await expect(page.getByRole('heading', { name: 'Photosynthesis', level: 1 })).toBeVisible();
  await button(page, /^Vwo/).click();
  await button(page, 'Havo').click();
  await expect(page).toHaveURL(/stream=114$/);
  await expect(button(page, 'Havo')).toBeVisible();
  // The first query has no level, and the address gets stream=115 from its answer. That addition
  // must not fetch the topic again, so the second entry belongs to the choice of Havo, 114.
  expect((await sandbox.requests('GET public/topics/1')).map(({ query }) => query)).toEqual([
    '?source=topic_detail',
    '?source=topic_detail&stream_id=114',
  ]);

  await page.getByRole('link', { name: 'Result' }).click();
  await expect(page).toHaveURL(/\/photosynthesis\/results\/\d+$/);
  await expect(page.getByText('What does a leaf do with light?')).toBeVisible();
  await page.getByRole('link', { name: 'Overview' }).click();
  // The way back from the results keeps 114 and does not fall back to 115.
  await expect(page).toHaveURL(/stream=114$/);
});

test('a learning path is made and walked, and what was skipped can be done later', async ({ page, sandbox }) => {
  await sandbox.signIn('emma');
  await page.setViewportSize({ width: 390, height: 844 });
  // Less motion means fewer animations that could move a button away from a press.
  await page.emulateMedia({ reducedMotion: 'reduce' });
  await page.clock.install();
  /** After each step the page scrolls by itself, and a press at that moment would miss. */
  const untilScrolled = () => page.clock.runFor(400);
  await page.goto('/en/learn/topics/15');
  await page.locator('[data-name="startTopic"]').click();
  await button(page, /^With a learning path/).click();
  await page.getByText('The short way').click();
  await button(page, 'Create the learning path').click();

  // A locator is looked up anew at each use, so the same step can be followed while its state
  // changes.
  const step = (name: string) => page.locator('.learning-path-item.task', { hasText: name }).first();
  const remaining = page.getByText(/^practice \d+ more minutes$/);
  await expect(remaining).toBeVisible();
  // The number of minutes is not fixed in the test; it is compared with itself before and after
  // the skip.
  const before = await remaining.textContent();
  await step('Read the summary').getByRole('button', { name: 'Skip', exact: true }).click();
  await untilScrolled();
  await expect(step('Watch the explanation video')).toHaveClass(/active/);
  // Skipping takes the step's minutes off the remaining time.
  await expect(remaining).not.toHaveText(before ?? '');
  const afterwards = (await remaining.textContent()) ?? '';

  const summary = step('Read the summary');
  await expect(summary).toContainText('Skipped');
  // A skipped step is folded and has to be opened before it can be done.
  await summary.locator('.vorp-accordion-chevron').click();
  await summary.getByRole('button', { name: 'Show full summary' }).click();
  await summary.getByRole('button', { name: 'Next step', exact: true }).click();
  await untilScrolled();
  await expect(summary).toHaveClass(/finished/);
  // Doing the skipped step later must not move the user back: the video stays the active step.
  await expect(step('Watch the explanation video')).toHaveClass(/active/);
  // The minutes were already taken off by the skip, so finishing the step must not take them off
  // twice.
  await expect(remaining).toHaveText(afterwards);

  await page.getByRole('link', { name: 'Result' }).click();
  await page.getByRole('link', { name: 'Overview' }).click();
  // The path is left and opened again, so the finished step must be remembered outside the tab
  // itself.
  await expect(summary).toHaveClass(/finished/);
});

test('a chapter leads to its topics and its summary; a tab that cannot load leaves the others', async ({
  page,
  sandbox,
}) => {
  // Only the summary fails; the chapter and its other tabs get normal answers.
  await sandbox.set('faults', { path: 'public/chapters/3/summary', status: 500 });
  await page.goto('/en/learn/chapters/3');
  await expect(page).toHaveURL(/\/chapters\/3\/travelling$/);
  await page.getByRole('heading', { name: 'Tickets' }).click();
  await page.getByRole('link', { name: 'Travelling by train' }).click();
  await expect(page).toHaveURL(/\/topics\/3\/travelling-by-train/);
  await page.goBack();

  await page.getByRole('link', { name: 'Summary', exact: true }).click();
  // The heading of the chapter stays, and the failure is shown in the place of the tab's content.
  await expect(page.getByRole('heading', { name: '3 · Travelling', level: 1 })).toBeVisible();
  await expect(page.locator('.content-blocking')).toBeVisible();
  // Moving on from the failed tab works without a reload.
  await page.getByRole('link', { name: 'Practice', exact: true }).click();
  await expect(page.getByRole('heading', { name: 'Tickets' })).toBeVisible();
});
