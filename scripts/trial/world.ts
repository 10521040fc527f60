import type { APIRequestContext, Browser, BrowserContext, Page } from 'playwright';
import { pause } from './waitUntil.ts';

/** The servers of one world, as Emma's own programs would talk to them. */
export interface Sandbox {
  get: <T>(path: string) => Promise<T>;
  post: <T>(path: string, data?: object) => Promise<T>;
  remove: (path: string) => Promise<unknown>;
}
export interface World {
  sandbox: Sandbox;
  /** Emma's phone and her computer. */
  devices: readonly [BrowserContext, BrowserContext];
}

export const home = '/en/learn/recent';
/** Nobody waits longer for a page. */
export const patienceMs = 20_000;
const account = { email: 'emma@pelmora.test', password: 'welcome' };

/** Servers of their own, and two devices that have not been there yet. */
export async function createWorld(browser: Browser, port: string, name: string): Promise<World> {
  const host = `trial-${name}-${crypto.randomUUID().slice(0, 8)}.localhost:${port}`;
  const createDevice = async () => {
    const device = await browser.newContext({ baseURL: `http://${host}`, locale: 'en-GB', reducedMotion: 'reduce' });
    device.setDefaultTimeout(patienceMs);
    await device.clock.install();
    return device;
  };
  const devices = [await createDevice(), await createDevice()] as const;
  return { devices, sandbox: connect(devices[0].request, host, port) };
}

/** Opens a tab on the home page, and signs in where that is asked for. */
export async function enter(device: BrowserContext) {
  const page = await open(device, home);
  await page.getByLabel('E-mail address').or(getAccountButton(page)).first().waitFor();
  // That its session has ended, a device hears with its first requests.
  await pause(1000);
  if (isSignedOut(page)) await signIn(page);
  // Only from the second visit on does the precache worker control the page, and its requests end otherwise then.
  await page.evaluate(() => navigator.serviceWorker.ready.then(() => {}));
  return page;
}

export async function open(device: BrowserContext, address: string) {
  const page = await device.newPage();
  await page.goto(address);
  return page;
}

export const getAccountButton = (page: Page) => page.getByRole('button', { name: 'My account' });
export const isSignedOut = (page: Page) => page.url().includes('/sign-in');

export async function signIn(page: Page) {
  // A page that anybody may read stays open, and offers to sign in.
  const address = page.getByLabel('E-mail address');
  const offer = page.getByRole('button', { name: 'Log in' }).or(page.getByRole('link', { name: 'Log in' }));
  await address.or(offer).first().waitFor();
  if (!isSignedOut(page)) await offer.first().click();
  await address.fill(account.email);
  await page.getByLabel('Password', { exact: true }).fill(account.password);
  await page.keyboard.press('Enter');
  await page.waitForURL((url) => !url.pathname.includes('/sign-in'));
}

/** Only browsers know every name under "localhost". */
function connect(request: APIRequestContext, host: string, port: string): Sandbox {
  const send = async (method: string, path: string, data?: object, token = '') => {
    const headers = { host, ...(token && { 'X-Auth-Token': token }) };
    return request.fetch(`http://127.0.0.1:${port}${path}`, { method, headers, data });
  };
  let token = '';
  const call = async (method: string, path: string, data?: object) => {
    let reply = await send(method, path, data, path.startsWith('/sandbox') ? '' : token);
    if (reply.status() === 401) {
      ({ auth_token: token } = await (await send('POST', '/api/v3/auth/get_token', account)).json());
      reply = await send(method, path, data, token);
    }
    return reply.status() === 204 ? undefined : reply.json();
  };
  return {
    get: (path) => call('GET', path),
    post: (path, data = {}) => call('POST', path, data),
    remove: (path) => call('DELETE', path),
  };
}
