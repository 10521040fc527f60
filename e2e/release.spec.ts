import { once } from 'node:events';
import { existsSync, readFileSync } from 'node:fs';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { extname } from 'node:path';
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

test('whoever comes while a release is being copied sees it as soon as it is there', async ({ page, context }) => {
  const site = await openSite();
  const start = page.getByRole('button', { name: 'Log in', exact: true });
  await page.goto(site.address);
  await expect(start).toBeVisible();
  await page.evaluate(async () => void (await navigator.serviceWorker.ready));

  Object.assign(site, { isNew: true, missing: /(start|index)-.*js$/ });
  await page.goto(site.address);
  await page.evaluate(installsNewWorker);
  const script = page.locator('link[rel=modulepreload][href*="start-"]');
  const address = String(await script.getAttribute('href'));
  await expect(start).toHaveCount(0);
  // Former workers have kept the page under the names of files.
  await page.evaluate(async (name) => {
    const cache = await caches.open('files');
    await cache.put(name, new Response('', { headers: { 'Content-Type': 'text/html' } }));
  }, address);

  site.missing = undefined;
  await page.goto(site.address);
  await expect(start).toBeVisible();
  await expect(script).toHaveAttribute('href', address);
  await expect.poll(() => page.evaluate(installsNewWorker)).toBe(true);

  site.close();
  await page.close();
  const nextTab = await context.newPage();
  await nextTab.goto(site.address);
  await expect(nextTab.getByRole('button', { name: 'Log in', exact: true })).toBeVisible();
  await expect(nextTab.locator(`link[href="${address}"]`)).toHaveCount(1);
});

/**
 * A web server that lets browsers keep all that it sends, and leads from "/index.html" to "/". For what it lacks it answers
 * with the page, as many do, and for one file with a 404, as others do.
 */
async function openSite() {
  const types: Record<string, string> = {
    '.html': 'text/html',
    '.css': 'text/css',
    '.js': 'text/javascript',
    '.svg': 'image/svg+xml',
  };
  const server = createServer(({ url = '' }, response) => {
    const { pathname } = new URL(url, site.address);
    if (pathname === '/index.html') return response.writeHead(301, { Location: '/' }).end();
    const file = `dist${site.isNew ? rename(pathname) : pathname}`;
    const isThere = /\.\w+$/.test(file) && existsSync(file) && !site.missing?.test(pathname);
    if (!isThere && pathname.startsWith('/assets/index-'))
      return response.writeHead(404, { 'Cache-Control': 'max-age=600' }).end();
    const sent = isThere ? file : 'dist/index.html';
    const type = types[extname(sent)];
    const content = readFileSync(sent);
    response.setHeader('Content-Type', type ?? 'application/octet-stream');
    response.setHeader('Cache-Control', 'max-age=600');
    response.end(type && site.isNew ? rename(content.toString()) : content);
  }).listen(0);
  await once(server, 'listening');
  const site = {
    address: `http://localhost:${(server.address() as AddressInfo).port}/en/learn/sign-in`,
    /** The new release is the former one with other names. */
    isNew: false,
    missing: undefined as RegExp | undefined,
    close() {
      server.close();
      server.closeAllConnections();
    },
  };
  return site;
}

/** Turns the part of each name that changes with its content round; a second time, it brings the name back. */
const rename = (text: string) =>
  text.replace(/-([\w-]{8})(?=\.(js|css)\b)/g, (_part, hash) => `-${[...hash].reverse().join('')}`);

/** Asks for the worker that the web server has now, and waits until it has all its files or has given up. */
async function installsNewWorker() {
  const registration = await navigator.serviceWorker.ready;
  await registration.update();
  const { installing } = registration;
  while (installing?.state === 'installing')
    await new Promise((resolve) => installing.addEventListener('statechange', resolve, { once: true }));
  return Boolean(registration.waiting);
}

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
