/*
 * Checks what happens around the start of the application: the identifiers of tab and device, and
 * how it works inside a phone shell. playPhoneShell puts a played shell into the page before it
 * opens, and callsOf reads back what the application asked of a plugin. Two tests then replace the
 * shell's nativePromise, one to refuse each call and one to answer late, to show that the start
 * does not depend on it. Events such as the keyboard's are sent by the tests themselves.
 */
import { callsOf, playPhoneShell } from './phoneShell.ts';
import { button, expect, test } from './world.ts';

test('the first tab has the identifier of the device, a new tab one of its own', async ({ page, context }) => {
  // This function runs inside the page, so it can use the browser's globals but no variables of
  // the test.
  const identifiers = () => ({ tab: sessionStorage.sessionId, device: localStorage.deviceId });
  await page.goto('/');
  const first = await page.evaluate(identifiers);
  expect(first.tab).toBe(first.device);
  // A page of the same context shares localStorage with the first one but starts with an empty
  // sessionStorage. So the device stays the same while the tab needs an identifier of its own.
  const secondTab = await context.newPage();
  await secondTab.goto('/');
  const second = await secondTab.evaluate(identifiers);
  expect(second.device).toBe(first.device);
  expect(second.tab).not.toBe(first.tab);
});

test("on a phone, requests carry the installed version, and links open in the phone's browser", async ({
  page,
  context,
  baseURL,
  sandbox,
}) => {
  await playPhoneShell(page, 'ios');
  // The cookie has to be there before the page opens, or the first requests would be those of a
  // visitor.
  await context.addCookies([{ name: 'token-master', value: 'emma-token', url: baseURL }]);
  await page.goto('/');
  await expect(page.locator('html')).toHaveClass(/native-shell native-shell-ios/);
  await expect(page.locator('body')).toHaveAttribute('id', 'scrollable');
  // With void the function returns undefined, so Playwright does not try to hand the result of
  // window.open back to the test.
  await page.evaluate(() => void window.open('https://help.test/', '_system'));
  await expect.poll(() => callsOf(page, 'Browser')).toEqual([['open', { url: 'https://help.test/' }]]);
  // The headers are read from the first request for the user's data, so the version must be known
  // by then.
  await expect
    .poll(async () => (await sandbox.requests('get_user_data'))[0]?.headers)
    .toMatchObject({ 'x-client-type': 'ios', 'x-client-version': '5.1.0' });
});

test('the back button of a phone closes an open menu, and then leads to the page before', async ({ page, sandbox }) => {
  await playPhoneShell(page, 'android');
  await page.setViewportSize({ width: 390, height: 800 });
  await sandbox.signIn('emma');
  await page.goto('/');
  await page.getByRole('link', { name: 'Unit 3: travelling' }).click();
  const title = page.getByRole('heading', { name: 'Unit 3: travelling' });
  await button(page, 'More options').click();
  await expect(page.getByRole('dialog')).toBeVisible();
  // The first step back takes away the dialog while the heading of the page stays; the next one
  // leaves the page for the home page.
  await page.evaluate(() => history.back());
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await expect(title).toBeVisible();
  await page.goBack();
  await expect(page.getByText('Capitals of Europe')).toBeVisible();
});

test('the application starts when the phone shell does not answer', async ({ page }) => {
  await playPhoneShell(page, 'android');
  // The script reads Capacitor as soon as it runs, so it builds on the shell that was set up
  // above.
  await page.addInitScript(() => {
    const { Capacitor } = window as unknown as { Capacitor: Record<string, unknown> };
    Capacitor.nativePromise = () => Promise.reject(new Error('No such plugin'));
  });
  await page.goto('/');
  await expect(page.getByRole('heading', { name: 'Pelmora' })).toBeVisible();
});

test('the application does not wait for a slow phone shell, and uses its version as soon as it is known', async ({
  page,
  sandbox,
}) => {
  const now = Date.now();
  await page.clock.install({ time: now });
  // From here the page's time stands still, and moves only when the test calls runFor. The five
  // seconds of the slow shell therefore cost no real time.
  await page.clock.pauseAt(now + 1000);
  await playPhoneShell(page, 'android');
  await sandbox.signIn('emma');
  await page.addInitScript(() => {
    const { Capacitor } = window as unknown as {
      Capacitor: { nativePromise: (...call: unknown[]) => Promise<unknown> };
    };
    // The first function is kept, because the replacement would otherwise call itself without end.
    const answer = Capacitor.nativePromise;
    Capacitor.nativePromise = async (...call) => {
      await new Promise((resolve) => setTimeout(resolve, 5000));
      return answer(...call);
    };
  });
  const versionTold = async (path: string) => (await sandbox.requests(path))[0]?.headers['x-client-version'];
  await page.goto('/');
  // In small steps: the page may begin to wait for the shell only after the first of them.
  const passTime = () => page.clock.runFor(500);
  // Each try moves the clock by 500 ms and then looks at the first request. '0' is the version
  // sent while the shell has not answered yet.
  await expect.poll(() => passTime().then(() => versionTold('get_user_data'))).toBe('0');
  // As long as the whole delay of the shell, so a call that was waiting gets its answer within it.
  await page.clock.runFor(5000);
  await page.getByRole('button', { name: 'Notifications' }).click();
  // A request made after the answer carries the real version; the earlier one went out with '0'.
  await expect.poll(() => versionTold('users/notifications')).toBe('5.1.0');
});

test.describe('on a touch device', () => {
  test.use({ hasTouch: true });

  test("the page makes room for the phone's keyboard, which closes on scrolling", async ({ page }) => {
    await playPhoneShell(page, 'android');
    await page.goto('/');
    const html = page.locator('html');
    await expect(html).toHaveClass(/touch-device/);
    // A plain Event has no keyboardHeight, so it is assigned to it. The page turns the number 260
    // into the CSS length 260px.
    await page.evaluate(() => dispatchEvent(Object.assign(new Event('keyboardDidShow'), { keyboardHeight: 260 })));
    await expect(html).toHaveClass(/keyboard-on/);
    await expect(html).toHaveCSS('--keyboard-height', '260px');
    await page.evaluate(() => document.dispatchEvent(new Event('touchmove')));
    // Other calls to the keyboard may be in the list, so it need only contain this one.
    await expect.poll(() => callsOf(page, 'Keyboard')).toContainEqual(['hide', undefined]);
    // The played shell records the request to hide but the event that reports it comes from the
    // test, and that is what removes the class.
    await page.evaluate(() => dispatchEvent(new Event('keyboardWillHide')));
    await expect(html).not.toHaveClass(/keyboard-on/);
  });
});
