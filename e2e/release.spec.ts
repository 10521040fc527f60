import { readFileSync } from 'node:fs';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import type { Page } from 'playwright/test';
import { expect, test } from './world.ts';

/** Opens a page inside the application, without loading it anew. */
const open = (page: Page, path: string) =>
  page.evaluate((address) => {
    history.pushState(null, '', address);
    dispatchEvent(new PopStateEvent('popstate'));
  }, path);

test.describe('after a release', () => {
  test.use({ serviceWorkers: 'block', viewport: { width: 400, height: 800 } });

  test('an open tab reloads once when one of its files is gone', async ({ page, sandbox }) => {
    const loads: string[] = [];
    page.on('request', (request) => request.isNavigationRequest() && loads.push(request.url()));
    await sandbox.signIn('emma');
    await page.goto('/en/learn/recent');
    await page.route('**/assets/NarrowPages-*.js', (route) => route.fulfill({ status: 404 }));
    await open(page, '/en/learn/more-menu');
    await expect.poll(() => loads.length).toBe(2);
    await expect(page.getByText('Something went wrong')).toBeVisible();
    expect(loads.length).toBe(2);

    await page.unroute('**/assets/NarrowPages-*.js');
    await page.getByText('Back to home').click();
    await expect(page).toHaveURL('/en/learn/recent');
  });
});

test('the next visit shows a release, also when the web server lets browsers keep its pages', async ({ page }) => {
  let release = 'the former release';
  const site = createServer(({ url = '' }, response) => {
    const isFile = url.includes('.') && url !== '/index.html';
    response.setHeader('Content-Type', url.endsWith('.js') ? 'text/javascript' : 'text/html');
    response.setHeader('Cache-Control', 'max-age=600');
    response.end(isFile ? readFileSync(`dist${url}`) : release);
  }).listen(0);
  const address = `http://localhost:${(site.address() as AddressInfo).port}/en/learn/recent`;
  await page.goto(address);
  await page.evaluate(async () => {
    await navigator.serviceWorker.register('/sw.js');
    await navigator.serviceWorker.ready;
  });
  await page.goto(address);
  await expect(page.getByText(release)).toBeVisible();
  release = 'the new release';
  await page.goto(address);
  await expect(page.getByText(release)).toBeVisible();
  site.close();
});

test('the application opens offline after one visit', async ({ page, context }) => {
  await page.goto('/en/learn/sign-in');
  await expect(page.getByRole('button', { name: 'Log in', exact: true })).toBeVisible();
  await expect.poll(() => page.evaluate(listFilesNotKept)).toEqual([]);
  await context.setOffline(true);
  await page.goto('/?utm_source=home-screen');
  await expect(page.getByRole('button', { name: 'Log in', exact: true })).toBeVisible();
  const picture = page.locator('.auth-picture img');
  await expect.poll(() => picture.evaluate((image: HTMLImageElement) => image.naturalWidth)).toBeGreaterThan(0);
  await page.getByRole('link', { name: 'Forgot' }).click();
  await expect(page.getByText('Oops! Something went wrong!')).toBeVisible();
});

/** What the page has loaded and the precache worker does not hold yet. */
async function listFilesNotKept() {
  const loaded = performance
    .getEntriesByType('resource')
    .filter(({ name }) => /\/(assets|static)\/|\/theme\.js$/.test(name));
  const kept = await Promise.all(loaded.map(({ name }) => caches.match(name, { ignoreVary: true })));
  return loaded.filter((_file, index) => !kept[index]).map(({ name }) => name);
}
