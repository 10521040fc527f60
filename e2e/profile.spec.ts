import { expect, test } from './world.ts';

test('a profile shows what its owner shares, and the owner can take it off', async ({ page, sandbox }) => {
  await sandbox.signIn('noor');
  await page.goto('/en/learn/noor/misspelt');
  await expect(page).toHaveURL('/en/learn/noor/created');
  const rows = page.locator('.list-cards > li');
  for (const title of ['Unit 3: travelling', 'All tenses']) {
    const row = rows.filter({ hasText: title });
    await row.getByRole('button').last().click();
    await page.getByText('Remove from profile').click();
    await expect(row).toHaveCount(0);
  }
  await expect(page.getByText('The set has been removed from your profile')).toBeVisible();

  await page.getByRole('link', { name: 'Achievements' }).click();
  await page.getByRole('button', { name: /^On a roll/ }).click();
  await page.getByRole('dialog').getByRole('button', { name: 'Highlight' }).click();
  await expect(page.locator('.profile-header')).toContainText('On a roll');

  await page.goto('/en/learn/nobody-has-this-name');
  await expect(page.getByRole('heading', { name: 'This page no longer exists' })).toBeVisible();
});
