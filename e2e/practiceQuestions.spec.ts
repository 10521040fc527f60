import { test } from './practiceWorld.ts';
import { expect } from './world.ts';

test('a dictated word is spoken once, in its language, also after a restart', async ({ page, practice, sandbox }) => {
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
  await page.clock.install();
  await practice.open('timed', { flash_word_speed: 5000 });
  const word = page.getByRole('heading').getByText('tree');
  await expect(word).toBeVisible();
  await expect(page.getByRole('textbox')).toBeDisabled();
  await expect(page.getByRole('textbox')).toBeFocused();
  await page.clock.runFor(5000);
  await expect(word).toBeHidden();
});

test('"Back" leads home when the application was opened on an exercise', async ({ page, practice }) => {
  await practice.open('full_word');
  await page.getByRole('button', { name: 'Back' }).click();
  await expect(page).toHaveURL('/en/learn/recent');
});
