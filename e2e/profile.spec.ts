/*
 * Visits profiles as their owner and as somebody else, and checks which tabs, lists and messages
 * appear. The owner removes items and highlights an achievement; the visitor moves from one
 * profile to another by a notification, without a full page load in between.
 */
import { expect, test } from './world.ts';

test('a profile shows what its owner shares, and the owner can take it off', async ({ page, sandbox }) => {
  await sandbox.signIn('noor');
  // No tab has this name, so the address is replaced by that of the created sets.
  await page.goto('/en/learn/noor/misspelt');
  await expect(page).toHaveURL('/en/learn/noor/created');
  const filter = page.getByPlaceholder('Filter');
  // Both titles below contain an "e", so they stay listed under the filter until they are removed.
  // The filter itself must survive both removals.
  await filter.fill('e');
  const rows = page.locator('.list-cards > li');
  for (const [title, message] of [
    ['Unit 3: travelling', 'The set has been removed from your profile'],
    ['All tenses', 'Your changes have been saved'],
  ] as const) {
    const row = rows.filter({ hasText: title });
    await row.getByRole('button').last().click();
    await page.getByText('Remove from profile').click();
    await expect(page.getByText(message)).toBeVisible();
    await expect(row).toHaveCount(0);
  }
  await expect(filter).toHaveValue('e');

  await page.getByRole('link', { name: 'Achievements' }).click();
  await page.getByRole('button', { name: /^On a roll/ }).click();
  await page.getByRole('dialog').getByRole('button', { name: 'Highlight' }).click();
  await expect(page.locator('.profile-header')).toContainText('On a roll');

  await page.goto('/en/learn/nobody-has-this-name');
  await expect(page.getByRole('heading', { name: 'This page no longer exists' })).toBeVisible();
});

test('from one profile to the next, the tabs are those of the next', async ({ page, sandbox }) => {
  await sandbox.signIn('emma');
  await sandbox.set('notifications', { message: 'Look at this', landing_url: '/noor/achievements' });
  await page.goto('/en/learn/jasper/created');
  await expect(page.getByRole('link', { name: 'Folders' })).toBeVisible();
  // Jasper's profile lacks this tab, so its content on Noor's page cannot be left over from his.
  await expect(page.getByRole('link', { name: 'Achievements' })).toHaveCount(0);
  await page.getByRole('button', { name: 'Notifications' }).click();
  await page.getByRole('link', { name: 'Look at this' }).click();
  await expect(page.getByRole('heading', { name: 'Noor' })).toBeVisible();
  await expect(page.getByRole('button', { name: /^On a roll/ })).toBeVisible();
  await expect(page).toHaveURL('/en/learn/noor/achievements');
});
