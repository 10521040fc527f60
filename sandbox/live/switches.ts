import type { SandboxApp } from '../server/request.ts';
import { join, sendState } from './game.ts';
import { battlesOf, type Pace } from './rooms.ts';

/** What tests can cause. */
export function mountBattleSwitches(app: SandboxApp) {
  /** Shortens what games wait for. Rooms that are there keep the time of their questions. */
  app.post('/sandbox/battles/pace', async (c) => {
    Object.assign(battlesOf(c.get('world')).pace, await c.req.json<Partial<Pace>>());
    return c.body(null, 204);
  });
  /** Cuts the line of one player, or of the host: `{ nickname }`. */
  app.post('/sandbox/battles/cut', async (c) => {
    const { nickname } = await c.req.json<{ nickname?: string }>();
    for (const room of battlesOf(c.get('world')).rooms) {
      const player = room.players.find((entry) => entry.nickname === nickname);
      for (const line of (nickname === undefined ? room.hostLines : player?.lines) ?? []) line.cut();
    }
    return c.body(null, 204);
  });
  /** Sends any message to all players of a room: `{ code, message }`. */
  app.post('/sandbox/battles/push', async (c) => {
    const { code, message } = await c.req.json<{ code: string; message: object }>();
    const room = battlesOf(c.get('world')).rooms.find((entry) => entry.code === code);
    for (const { lines } of room?.players ?? []) for (const line of lines) line.send(message);
    return c.body(null, 204);
  });
  /** Fills a room with players who answer by themselves: `{ code, count }`. */
  app.post('/sandbox/battles/crowd', async (c) => {
    const { code, count } = await c.req.json<{ code: string; count: number }>();
    const world = c.get('world');
    const room = battlesOf(world).rooms.find((entry) => entry.code === code);
    const names = world.accounts.map(({ first_name = '' }) => first_name);
    if (room) {
      for (let index = 0; index < count; index++) {
        const round = Math.floor(index / names.length);
        join(world, room, {
          nickname: `${names[index % names.length]}${round ? ` ${round + 1}` : ''}`,
          isPuppet: true,
        });
      }
      sendState(room);
    }
    return c.body(null, room ? 204 : 404);
  });
}
