/*
 * Lets a test steer the world its request belongs to, by changing that world's state directly or
 * acting on its open sockets. The changes take effect for later requests, and two routes read back
 * what the world has logged.
 */
import { broadcast, endSockets } from './cable.ts';
import type { SandboxApp } from './request.ts';

/** What tests can cause: faults, expired tokens, pushed messages, lost connections. They can also read the log of requests. */
export function mountSwitches(app: SandboxApp) {
  app.post('/sandbox/faults', async (c) => {
    c.get('world').faults.push(await c.req.json());
    return c.body(null, 204);
  });
  app.delete('/sandbox/faults', (c) => {
    // Empties the array in place, so whoever holds a reference to it sees the faults gone too.
    c.get('world').faults.length = 0;
    return c.body(null, 204);
  });
  app.post('/sandbox/expire-tokens', (c) => {
    for (const session of c.get('world').tokens.values()) session.isExpired = true;
    return c.body(null, 204);
  });
  /** Changes fields of an account: `{ username, ...fields }`. */
  app.post('/sandbox/accounts', async (c) => {
    const { username, ...fields } = await c.req.json();
    const account = c.get('world').accounts.find((entry) => entry.username === username);
    // `username` only finds the account and is not among the fields written. Without a match the
    // fields land on a throwaway object and the reply is 404.
    Object.assign(account ?? {}, fields);
    return c.body(null, account ? 204 : 404);
  });
  app.post('/sandbox/push', async (c) => {
    // Takes one message or a list of them: `flat` leaves a single object as the only entry.
    for (const message of [await c.req.json()].flat()) broadcast(c.get('world'), 'UserChannel', message);
    return c.body(null, 204);
  });
  app.post('/sandbox/sockets/:manner', (c) => {
    endSockets(c.get('world'), c.req.param('manner') === 'cut' ? 'cut' : 'close');
    return c.body(null, 204);
  });
  app.get('/sandbox/requests', (c) => c.json(c.get('world').requests));
  app.get('/sandbox/refusals', (c) => {
    const refused = c.get('world').requests.filter(({ refusal }) => refusal);
    return c.json(refused.map(({ method, path, refusal }) => `${method} ${path}: ${refusal}`));
  });
}
