/*
 * Drives the notifications through the browser, in a wide window as a panel behind the bell and in
 * a narrow one as a page of its own. The tests have nothing in common but the sign-in that runs
 * before each of them. They change the simulated servers through `sandbox` (new entries, pushes,
 * faults, the account) and then look at what the page shows and, where that does not tell enough,
 * at which requests arrived and in what order.
 */
import { expect, test } from './world.ts';

test.beforeEach(({ sandbox }) => sandbox.signIn('emma'));

// The counts follow from the shift: the first page gives 10, the second gives 10 of which one is
// already shown, so 19 and not 20, and the third adds 5, which makes 24. The new notification
// itself stays out of the open list and shows only as the 1 on the bell.
test('the bell opens new and earlier notifications, page by page and without repeats', async ({ page, sandbox }) => {
  const pages = async () => (await sandbox.requests('users/notifications')).map(({ query }) => query);
  await page.setViewportSize({ width: 1280, height: 480 });
  await page.goto('/en/learn/recent');
  const bell = page.getByRole('button', { name: 'Notifications' });
  await expect(bell).toContainText('3');
  expect(await pages()).toEqual([]);

  await bell.click();
  await expect(bell).not.toContainText('3');
  const panel = page.getByRole('dialog', { name: 'Notifications' });
  await expect(panel.getByRole('list').first().getByRole('listitem')).toHaveCount(3);
  // A new notification moves the last one of the first page to the second page.
  await sandbox.set('notifications', { message: 'A new group' });
  await expect(bell).toContainText('1');
  const entries = panel.getByRole('listitem');
  await expect(entries).toHaveCount(19);
  await entries.last().scrollIntoViewIfNeeded();
  await expect(entries).toHaveCount(24);
  await entries.last().scrollIntoViewIfNeeded();
  expect(await pages()).toEqual(['?page=1&per_page=10', '?page=2&per_page=10', '?page=3&per_page=10']);
});

test('the bell opens the panel with the next press when its files could not be loaded', async ({ page }) => {
  await page.goto('/en/learn/recent');
  const bell = page.getByRole('button', { name: 'Notifications' });
  await expect(bell).toContainText('3');
  // Without a server, nothing loads the page anew.
  await page.route(/assets\/Notifications-|\/$/, (route) => route.abort());
  await bell.click();
  await expect(page.locator('.vorp-toast')).toBeVisible();
  // The failed load must not be remembered: with the routes gone, the same press has to fetch the
  // files again and open the panel.
  await page.unrouteAll();
  await bell.click();
  await expect(page.getByRole('dialog', { name: 'Notifications' })).toBeVisible();
});

test('the panel closes on a press outside, on the bell and on following a link, but not on a press in a toast or a dialog', async ({
  page,
  sandbox,
}) => {
  await page.goto('/en/learn/recent');
  const bell = page.getByRole('button', { name: 'Notifications' });
  const panel = page.getByRole('dialog', { name: 'Notifications' });
  await bell.click();
  await bell.click();
  await expect(panel).toBeHidden();
  await bell.click();
  await page.mouse.click(20, 400);
  await expect(panel).toBeHidden();
  // Narrowing the window must close the panel, not merely hide it. The press on the bell after
  // widening shows this: it would close a panel that was still open, and the steps below would
  // find no entries.
  await bell.click();
  await page.setViewportSize({ width: 800, height: 900 });
  await expect(page.getByRole('heading', { name: 'Notifications' })).toBeHidden();
  await page.setViewportSize({ width: 1280, height: 720 });

  await bell.click();
  const first = panel.getByRole('listitem').first();
  await first.hover();
  await first.getByRole('button', { name: 'More options' }).click();
  await page.getByRole('button', { name: 'Mark as read' }).click();
  await expect(first.getByRole('button', { name: 'More options' })).toHaveCount(0);
  await sandbox.set('push', { type: 'notification', data: { text: 'A toast' } });
  await page.getByRole('status').getByRole('button').click();
  await panel.getByRole('button', { name: 'You earned the Early bird achievement' }).first().click();
  await expect(page.getByRole('dialog', { name: 'Early bird' })).toBeVisible();
  await page.keyboard.press('Escape');
  await expect(panel).toBeVisible();
  await first.getByRole('link').click();
  await expect(page).toHaveURL(/\/en\/learn\/lists\/1\//);
  await expect(panel).toBeHidden();
  const read = (await sandbox.requests(/^PATCH/)).map(({ path }) => path);
  // The first entry is 100. It is reported by its menu, then 99 by the achievement, then 100 again
  // by following its link, although it was marked as read by then.
  expect(read).toEqual(['users/notifications/100', 'users/notifications/99', 'users/notifications/100']);
});

test('on a narrow screen notifications are a page, which a press outside does not close', async ({ page, sandbox }) => {
  await page.setViewportSize({ width: 800, height: 500 });
  await page.goto('/en/learn/recent');
  await page.getByRole('link', { name: 'More' }).click();
  await page.getByRole('link', { name: 'Notifications' }).click();
  await expect(page).toHaveURL('/en/learn/notifications');
  const panel = page.getByRole('region', { name: 'Notifications' });
  // In a window only 500 high, finding the fifth link in view after going back means that the list
  // returned to where it was left.
  const entry = panel.getByRole('link').nth(4);
  await entry.click();
  await expect(page).not.toHaveURL(/notifications/);
  await page.goBack();
  await expect(entry).toBeInViewport();
  await page.getByRole('button', { name: 'New' }).click();
  await page.keyboard.press('Escape');
  await expect(panel).toBeVisible();
  await page.getByRole('link', { name: 'Start' }).click();
  await expect(panel).toBeHidden();

  await sandbox.set('faults', { path: 'users/notifications', status: 500 });
  await page.getByRole('link', { name: 'More' }).click();
  await page.getByRole('link', { name: 'Notifications' }).click();
  await expect(page.getByRole('alert').getByText('Something went wrong')).toBeVisible();
  // The address stays at the menu: a page whose notifications cannot be loaded is not gone to.
  await expect(page).toHaveURL('/en/learn/more-menu');
});

test('the page of notifications stays open when it changes to the language of the account', async ({
  page,
  sandbox,
}) => {
  await page.setViewportSize({ width: 400, height: 800 });
  await sandbox.set('accounts', { username: 'emma', locale: { code: 'nl-NL', language: { code: 'nl' } } });
  await page.goto('/en/learn/notifications');
  await expect(page).toHaveURL('/nl/learn/notifications');
  await expect(page.getByRole('region', { name: 'Meldingen' }).getByRole('link').first()).toBeVisible();
});
