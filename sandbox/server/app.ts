/*
 * Takes each request through one middleware before a feature answers it. That finds the world by
 * host, reads the body, checks it against the contract, notes it down, applies a fault if one
 * waits, and looks up the session. Handlers then find `world` and `user` in the context.
 */
import { type Context, Hono } from 'hono';
import { HTTPException } from 'hono/http-exception';
import { features } from '../features.ts';
import { findFault } from './contract.ts';
import type { SandboxApp, SandboxEnv } from './request.ts';
import { type Fault, worldOf } from './world.ts';

const apiBase = '/api/v3/';

/** The service's servers in one application: REST API, uploads, typo checker and the rest. */
export function createApp() {
  const app: SandboxApp = new Hono<SandboxEnv>({ getPath: (request) => pathOf(new URL(request.url)) });
  app.use(async (c, next) => {
    const url = new URL(c.req.url);
    const world = worldOf(url.host);
    c.set('world', world);
    const method = c.req.method;
    const path = pathOf(url).replace(apiBase, '');
    // Other types, such as uploaded images, are left unread here and have no body in the log.
    const text = /json|event-stream|text\/plain/.test(c.req.header('Content-Type') ?? '') ? await c.req.text() : '';
    const headers = Object.fromEntries(c.req.raw.headers);
    const body = text ? JSON.parse(text) : undefined;
    const refusal = pathOf(url).startsWith(apiBase) ? findFault(method, path, body) : undefined;
    // Noted before the refusal is sent, so that refused requests are in the log too.
    world.requests.push({ method, path, query: url.search, headers, body, refusal });
    if (refusal) return c.json({ error: refusal }, 400);

    // A fault without a method meets any method on its path.
    const fault = world.faults.find((entry) => entry.path === path && (entry.method ?? method) === method);
    if (fault) {
      // With `times: 1` the count drops to 0 and the fault goes; without `times` it stays.
      if (fault.times && --fault.times === 0) world.faults.splice(world.faults.indexOf(fault), 1);
      if (fault.delayMs) await new Promise((resolve) => setTimeout(resolve, fault.delayMs));
      if (fault.endsSessions) world.tokens.clear();
      // A fault that is carried out goes on to the handler, and its reply replaces the real one
      // afterwards.
      if (fault.status !== undefined && !fault.isCarriedOut) return replyWith(fault, c);
    }
    const token = c.req.header('X-Auth-Token');
    const session = token ? world.tokens.get(token) : undefined;
    if (session?.isExpired && path !== 'auth/refresh_token')
      return c.json({ error: 'Token expired', error_code: 'access_token_expired' }, 401);
    // An unknown token leaves the user undefined; refusing is left to the handlers.
    c.set('user', session && world.accounts.find(({ id }) => id === session.userId));
    await next();
    if (fault?.status !== undefined) c.res = await replyWith(fault, c);
    for (const [name, value] of Object.entries((fault?.status === undefined && fault?.headers) || {}))
      c.res.headers.set(name, value);
  });
  app.onError((error, c) => {
    if (error instanceof HTTPException) return error.getResponse();
    return c.json({ error: String(error) }, 500);
  });
  for (const mount of features) mount(app);
  // Has to come after the features, or it would answer in their place.
  app.all(`${apiBase}*`, (c) => c.json({ error: `Nobody answers ${c.req.method} ${c.req.path}` }, 404));
  return app;
}

const replyWith = ({ status, body, headers }: Fault, c: Context<SandboxEnv>) =>
  status === 0 ? breakOff(c) : c.json(body ?? { error: 'Asked for by a test' }, status as 500, headers);

/** The line goes in the middle of the reply. Before its beginning, a browser would send the request again by itself. */
async function breakOff(c: Context<SandboxEnv>) {
  const { socket } = c.env.incoming;
  // Promises nine bytes and sends one, so the client sees a reply that stops halfway.
  await new Promise((resolve) => socket.write('HTTP/1.1 200 OK\r\nContent-Length: 9\r\n\r\n{', resolve));
  socket.destroy();
  return c.body(null);
}

/** Two of the client's paths begin with a slash of their own. */
const pathOf = (url: URL) => decodeURI(url.pathname).replace(/\/{2,}/g, '/');
