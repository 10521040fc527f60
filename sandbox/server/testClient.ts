import { createApp } from './app.ts';

/** Asks a sandbox as one of its people, and gives the reply with its status. Each host name is a world of its own. */
export function createTestClient(host: string) {
  const app = createApp();
  return async (who: string, path: string, method = 'GET', body?: object) => {
    const headers = { 'Content-Type': 'application/json', 'X-Auth-Token': who.includes('.') ? who : `${who}-token` };
    const reply = await app.request(`http://${host}/api/v3/${path}`, { method, headers, body: JSON.stringify(body) });
    return { status: reply.status, ...(reply.status === 204 ? {} : await reply.json()) };
  };
}
