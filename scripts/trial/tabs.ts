import type { Page } from 'playwright';
import { waitUntil } from './waitUntil.ts';
import { patienceMs } from './world.ts';

/** The browser may ask first; who wants to go then goes. A tab that just opens another page stays, and is closed again. */
export async function closeTab(page: Page) {
  const isClosed = await waitUntil(async () => {
    const closing = page.waitForEvent('close', { timeout: 3000 }).then(
      () => true,
      () => page.isClosed(),
    );
    await page.close({ runBeforeUnload: true });
    return closing;
  }, patienceMs);
  if (!isClosed) throw new Error('The tab does not close');
}

/** Without a goodbye, as phones do it with tabs that are out of sight. */
export async function crash(page: Page) {
  const hasCrashed = page.waitForEvent('crash');
  const session = await page.context().newCDPSession(page);
  session.send('Page.crash').catch(() => {});
  await hasCrashed;
  await page.close();
}

/** A tab goes behind others or comes to the front. Pages in Playwright never hear of it by themselves. */
export async function turn(page: Page, state: 'hidden' | 'visible') {
  if (state === 'visible') await page.bringToFront();
  await page.evaluate((visibilityState) => {
    if (document.visibilityState === visibilityState) return;
    const values = { visibilityState, hidden: visibilityState === 'hidden' };
    for (const [name, value] of Object.entries(values))
      Object.defineProperty(document, name, { value, configurable: true });
    document.dispatchEvent(new Event('visibilitychange', { bubbles: true }));
    window.dispatchEvent(new Event(visibilityState === 'hidden' ? 'blur' : 'focus'));
  }, state);
}

/** Runs in the page. Everything that is about the user and not about the device. */
export function listLeft() {
  const ofDevice = ['theme', 'deviceId', 'signedInAt', 'signedOut', 'selectedLocale', 'selectedLanguage', 'sessionId'];
  return [localStorage, sessionStorage].flatMap((storage) =>
    Object.entries(storage)
      .filter(([key, value]) => value && !ofDevice.includes(key))
      .map(([key, value]) => `${key}: ${value}`),
  );
}
