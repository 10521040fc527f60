/*
 * Follows the colour theme through its sources: the system, a choice kept in localStorage and the
 * user's account. The checks go through expectTheme, which compares the page, the colour of the
 * browser's bar and the stored option, since these have to change together. A theme taken from the
 * system is stored with the prefix system_, which sets it apart from a choice. Emulated media play
 * the system, and on a phone the calls to the shell show the colour of its bars.
 */
import type { Page } from 'playwright/test';
import { callsOf, playPhoneShell } from './phoneShell.ts';
import { expect, test } from './world.ts';

async function expectTheme(page: Page, theme: 'light' | 'dark', option: string) {
  await expect(page.locator('html')).toHaveAttribute('data-color-scheme', theme);
  await expect(page.locator('html')).toHaveClass(new RegExp(`${theme}-theme`));
  const barColor = theme === 'dark' ? '#240E3E' : '#F2F0F5';
  await expect(page.locator('meta[name=theme-color]')).toHaveAttribute('content', barColor);
  // Polled, because the option may be stored a moment after the page has changed.
  await expect.poll(() => page.evaluate(() => localStorage.theme)).toBe(option);
}

test('a visitor sees the theme of the system, and it follows the system', async ({ page, sandbox }) => {
  await page.emulateMedia({ colorScheme: 'dark' });
  await page.goto('/en/learn/sign-in');
  await expectTheme(page, 'dark', 'system_dark');
  await page.emulateMedia({ colorScheme: 'light' });
  await expectTheme(page, 'light', 'system_light');
  // A visitor has no account to save to, so following the system must not send a PUT.
  expect(await sandbox.requests(/^PUT/)).toEqual([]);
});

test('a chosen theme stays when the system changes', async ({ page }) => {
  // This runs before the page's own scripts, as if the choice was made on an earlier visit.
  await page.addInitScript(() => localStorage.setItem('theme', 'light'));
  await page.goto('/en/learn/sign-in');
  await expectTheme(page, 'light', 'light');
  await page.emulateMedia({ colorScheme: 'dark' });
  await page.emulateMedia({ colorScheme: 'light' });
  // The changes end on dark, the opposite of the choice, so a page that followed the system would
  // fail the check below.
  await page.emulateMedia({ colorScheme: 'dark' });
  await expectTheme(page, 'light', 'light');
});

test('a dark page is dark before the application has loaded, but not on paper', async ({ page }) => {
  await page.addInitScript(() => localStorage.setItem('theme', 'dark'));
  // Without the application's scripts, the colour has to come from the page and its styles alone.
  await page.route('**/assets/*.js', (route) => route.abort());
  await page.goto('/en/learn/sign-in');
  // The same colour as the dark bar above: #240E3E is 36, 14, 62.
  await expect(page.locator('body')).toHaveCSS('background-color', 'rgb(36, 14, 62)');
  // In print the text turns dark, although the theme is still dark.
  await page.emulateMedia({ media: 'print' });
  await expect(page.locator('body')).toHaveCSS('color', 'rgb(25, 24, 27)');
});

test('the theme chosen on another device is used and saved here', async ({ page, sandbox }) => {
  // The account says dark while this browser has no stored theme yet, as on a second device.
  await sandbox.set('accounts', { username: 'emma', theme: { selected_theme: 'dark' } });
  await sandbox.signIn('emma');
  await page.goto('/en/learn/recent');
  await expectTheme(page, 'dark', 'dark');
  await expect
    .poll(async () => (await sandbox.requests(/^PUT/))[0]?.body)
    .toEqual({ user: { selected_theme: 'dark' } });
});

test('the system bars of a phone follow the theme of the page', async ({ page }) => {
  await page.emulateMedia({ colorScheme: 'dark' });
  await playPhoneShell(page, 'android');
  await page.goto('/');
  // The lists are exact, so the bars are set once. DARK names the style, while the content of the
  // bars is light.
  await expect.poll(() => callsOf(page, 'StatusBar')).toEqual([['setStyle', { style: 'DARK' }]]);
  await expect
    .poll(() => callsOf(page, 'AndroidBars'))
    .toEqual([['setBars', { color: '#00000000', content: 'light' }]]);
});
