/*
 * Opens the share dialog of an exercise result and compares what it shows with the events, the
 * clipboard and the native calls it leaves behind. `openDialog` clicks the button and returns a
 * lazy locator, so one `dialog` stays usable after the dialog has closed and opened again. Faults,
 * the phone shell and scripts for the page are put in place before the first `goto`, because the
 * page must meet them while it loads.
 */
import type { Page } from 'playwright/test';
import { callsOf, playPhoneShell } from './phoneShell.ts';
import { expect, test } from './world.ts';

const dialogOf = (page: Page) => page.getByRole('dialog', { name: 'Share your result of this exercise' });
async function openDialog(page: Page) {
  await page.getByRole('button', { name: 'Share this result' }).click();
  return dialogOf(page);
}

test('a result is shared in several ways, and counted once each time the dialog opens', async ({
  page,
  context,
  sandbox,
}) => {
  // The log is read anew at each call, so `expect.poll` can wait for an event that arrives some
  // time after the click.
  const events = async () =>
    (await sandbox.requests('send_event'))
      .map(({ body }) => body as Record<string, unknown>)
      .filter(({ event_name }) => event_name === 'result_shared');
  // The route belongs to the context because the link opens a second page, which a route on `page`
  // would not cover.
  await context.route('https://wa.me/**', (route) => route.fulfill({ body: 'Sent' }));
  // The user cancels the share dialog of the device.
  await page.addInitScript(() => Object.assign(navigator, { share: () => Promise.reject(new Error('Cancelled')) }));
  await context.grantPermissions(['clipboard-write', 'clipboard-read']);
  await sandbox.signIn('emma');
  await page.goto('/en/learn/exercise-results/2');

  const dialog = await openDialog(page);
  await expect(dialog.getByRole('textbox')).toHaveValue(/exercise-results\/2\?resultskey=/);
  const url = await dialog.getByRole('textbox').inputValue();
  // Waiting starts before the click, since a page that opens earlier than the wait would be
  // missed.
  const opened = context.waitForEvent('page');
  await dialog.getByRole('link', { name: 'WhatsApp' }).click();
  // `encodeURI` turns the spaces into `%20` but leaves `:`, `/`, `?` and `=` of the link as they
  // are.
  await expect(await opened).toHaveURL(`https://wa.me/?text=${encodeURI(`Look at my result on Pelmora ${url}`)}`);
  await dialog.getByRole('button', { name: 'Copy link' }).click();
  await expect(page.getByRole('status')).toContainText('The link has been copied');
  expect(await page.evaluate(() => navigator.clipboard.readText())).toBe(url);
  const shared = { event_name: 'result_shared', object_id: '2', object_type: 'results', url };
  // An array in `toMatchObject` must match in length too: the link and the copy button together
  // leave one event, with the medium that was used first.
  await expect.poll(events).toMatchObject([{ ...shared, medium: 'WhatsApp' }]);

  await page.keyboard.press('Escape');
  await expect(dialog).toBeHidden();
  await openDialog(page);
  await dialog.getByRole('button', { name: 'More options' }).click();
  await dialog.getByRole('textbox').selectText();
  await page.keyboard.press('ControlOrMeta+c');
  // Copying by hand from the text field counts as `Url`. The earlier event is matched without its
  // medium, which was checked above.
  await expect.poll(events).toMatchObject([shared, { ...shared, medium: 'Url' }]);
});

test('without a link the dialog stays open, and offers no ways to send it', async ({ page, sandbox }) => {
  await sandbox.set('faults', { path: 'results/2/results_sharing_options', status: 500 });
  await sandbox.signIn('emma');
  await page.goto('/en/learn/exercise-results/2');
  const dialog = await openDialog(page);
  await expect(page.getByRole('alert').or(page.getByRole('status'))).toContainText('went wrong');
  await expect(dialog.getByRole('textbox')).toHaveValue('');
  await expect(dialog.getByRole('link')).toHaveCount(0);
});

for (const hasAccount of [true, false]) {
  test(`a phone ${hasAccount ? 'with' : 'without'} a mail account`, async ({ page, sandbox }) => {
    await playPhoneShell(page, 'ios', { 'EmailComposer.hasAccount': { hasAccount } });
    await sandbox.signIn('emma');
    await page.goto('/');
    await page.getByRole('link', { name: 'Unit 3: travelling' }).click();
    await page.getByRole('link', { name: 'Results' }).click();
    await page.getByRole('link', { name: 'Full word' }).first().click();
    const dialog = await openDialog(page);
    await expect(dialog.getByRole('link', { name: 'WhatsApp' })).toBeVisible();
    const mail = dialog.getByRole('button', { name: 'E-mail' });
    // Returning here ends the test for a phone without an account, before the click on a button
    // that is hidden.
    if (!hasAccount) return expect(mail).toBeHidden();
    await mail.click();
    const body = expect.stringContaining('mailto:');
    await expect
      .poll(() => callsOf(page, 'EmailComposer'))
      .toContainEqual(['open', { to: [], subject: '', body, isHtml: false }]);
  });
}
