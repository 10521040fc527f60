/*
 * Takes a Study Song from the choice of words to the saved song, and shows what visitors and wrong
 * addresses get. The words selected in a list go to the server as their translations, and the song
 * that comes back is played line by line. The lyrics and the audio element are checked separately,
 * since one could move without the other.
 */
import { button, expect, test } from './world.ts';

test('a song is made of selected words, plays with its lyrics, and is kept with the list', async ({
  page,
  sandbox,
}) => {
  await sandbox.signIn('emma');
  await page.goto('/en/learn/lists/9');
  await expect(page.getByText('Practice this list with a Study Song!')).toBeVisible();
  // On this first try no words are selected, so an explanation opens instead of a song.
  await page.locator('[data-name=start-exercise]').click();
  await page.getByRole('button', { name: 'Study Song' }).click();
  await expect(page.getByRole('dialog', { name: 'How do I make a Study Song?' })).toBeVisible();
  await button(page, 'I understand').click();
  for (const word of ['de boom', 'de zon']) await page.getByText(word).click();
  await page.locator('[data-name=start-exercise]').click();
  await page.getByRole('button', { name: 'Study Song' }).click();
  await expect(page.getByText('Your Study Song is ready!')).toBeVisible();
  await expect(page).toHaveURL(/\/study-songs\/\d+$/);
  const [request] = await sandbox.requests('/lyrics/generate-lyrics');
  // The user selects 'de boom' and 'de zon', and the request carries the other side of the list:
  // 'tree' and 'sun'.
  expect(request?.body).toEqual({ list_id: 9, words: ['tree', 'sun'] });
  await button(page, 'Listen').click();
  await expect(page.locator('.song-lyrics .highlighted')).toHaveText('Sing along with tree');
  // Pressing a line of the lyrics jumps to it.
  await page.getByRole('button', { name: 'Never forget sun' }).click();
  await expect(page.locator('.song-lyrics .highlighted')).toHaveText('Never forget sun');
  const secondsPlayed = () =>
    page.locator('.song-buttons audio').evaluate((sound: HTMLAudioElement) => sound.currentTime);
  // The highlight alone could move without the sound; a position past 8 seconds shows that the
  // audio has jumped too.
  await expect.poll(secondsPlayed).toBeGreaterThan(8);
  await button(page, 'Save').click();
  await expect(page.getByText('The song has been saved.')).toBeVisible();
  await button(page, 'Back to set').click();
  await expect(page.getByRole('link', { name: 'Songs' })).toBeVisible();
  await page.goBack();
  // Two steps back lead from the set past the song to the list. A history entry for the making of
  // the song would make the second step end there.
  await page.goBack();
  await expect(page).toHaveURL(/\/lists\/9\//);
});

test('a visitor reads a song, and is invited to sign up for hearing it; a song that is not there says so', async ({
  page,
}) => {
  await page.goto('/en/learn/study-songs/31');
  await expect(page.getByRole('heading', { name: 'Meine Familie' })).toBeVisible();
  await page.locator('.song-play').click();
  await expect(page.getByRole('dialog')).toBeVisible();
  await page.goto('/en/learn/study-songs/999');
  await expect(page.getByText('Oops! This page no longer exists')).toBeVisible();
  await expect(page).toHaveTitle('Page not found | Pelmora');
  // The page itself tells that the song is missing, so a toast with the same news must not appear.
  await expect(page.locator('.vorp-toast')).toHaveCount(0);
  // Opened directly, this page has no selected words to make a song of.
  await page.goto('/en/learn/generate-song');
  await expect(page.getByText('Oops! Something went wrong.')).toBeVisible();
});
