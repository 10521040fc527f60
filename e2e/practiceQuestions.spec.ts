/*
 * Follows a learner who types answers in the browser: what is spoken, when the field takes input,
 * where "Back" leads, and whether a phone's field keeps the focus. Each test opens an exercise
 * through the practice fixture, acts by keyboard, mouse or tap, and waits for the page or the
 * sandbox's request log to agree. The tests count on the word order tree, sun, bicycle.
 */
import { test } from './practiceWorld.ts';
import { expect } from './world.ts';

test('a dictated word is spoken once, in its language, also after a restart', async ({ page, practice, sandbox }) => {
  // Keeps the log's order and its repeats, so a word that is requested twice shows up as an extra
  // entry.
  const spoken = async () =>
    (await sandbox.requests(/\/speak$/)).map(({ query }) => Object.fromEntries(new URLSearchParams(query)));
  await practice.open('dictate');
  await expect(page.getByRole('textbox')).toBeFocused();
  await expect(page.getByRole('heading')).toHaveText('');
  await page.keyboard.type('tree');
  await page.keyboard.press('Enter');
  const sun = { lang: 'en-GB', word: 'sun' };
  const tree = { lang: 'en-GB', word: 'tree' };
  await expect.poll(spoken).toEqual([tree, sun]);
  await page.getByRole('button', { name: 'Settings' }).click();
  await page.getByRole('button', { name: 'Restart' }).click();
  await expect.poll(spoken).toEqual([tree, sun, tree]);
});

test('a word to spell is hidden before the answer can be typed', async ({ page, practice }) => {
  // Installed before the page loads, so that its timers run on a clock that runFor can push past
  // the 60,000 ms.
  await page.clock.install();
  // Longer than a busy machine needs to get there.
  await practice.open('timed', { flash_word_speed: 60_000 });
  const word = page.getByRole('heading').getByText('tree');
  await expect(word).toBeVisible();
  const field = page.getByRole('textbox');
  await expect(field).toHaveAttribute('aria-readonly');
  // The first letter may come as soon as it opens.
  await field.evaluate((input) => {
    // Records the focus at the moment the attribute changes. Asking from the test afterwards would
    // also accept a field that is focused too late.
    const look = () => input.toggleAttribute('data-is-ready', document.activeElement === input);
    new MutationObserver(look).observe(input, { attributeFilter: ['aria-readonly'] });
  });
  await page.clock.runFor(60_000);
  await expect(word).toBeHidden();
  await expect(field).not.toHaveAttribute('aria-readonly');
  await expect(field).toHaveAttribute('data-is-ready');
});

test('"Back" leads home when the application was opened on an exercise', async ({ page, practice }) => {
  await practice.open('full_word');
  await page.getByRole('button', { name: 'Back' }).click();
  await expect(page).toHaveURL('/en/learn/recent');
});

test.describe('on a phone', () => {
  test.use({ hasTouch: true, isMobile: true, viewport: { width: 390, height: 460 } });

  test('the keyboard stays open from word to word, and Enter goes on', async ({ page, practice }) => {
    await practice.open('full_word', { stop_timer: true });
    const field = page.getByRole('textbox');
    await field.tap();
    // focusout bubbles, so one listener on the document hears every field. Nothing removes the
    // mark, so even a short loss of focus between two words fails the last check.
    await page.evaluate(() =>
      document.addEventListener('focusout', () => document.body.setAttribute('data-has-closed', '')),
    );
    await page.keyboard.type('tree');
    await page.keyboard.press('Enter');
    await expect(page.getByText('de boom')).toBeVisible();
    await page.keyboard.press('Enter');
    await expect(page.getByText('de zon')).toBeVisible();
    await page.keyboard.type('sun, the one star that everybody can see by day');
    await page.getByRole('button', { name: 'Check' }).tap();
    // A long answer is read from its beginning.
    await expect.poll(() => field.evaluate((input) => input.scrollLeft)).toBe(0);
    await page.getByRole('button', { name: 'Next' }).tap();
    await expect(page.getByText('de fiets')).toBeVisible();
    await expect(field).toBeFocused();
    await expect(page.locator('body')).not.toHaveAttribute('data-has-closed');
  });
});
