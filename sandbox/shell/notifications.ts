import type { NotificationItem } from '../../src/shell/notifications/actions.ts';
import { broadcast } from '../server/cable.ts';
import { type SandboxApp, userOf, type Viewer, viewerOf, wordFor } from '../server/request.ts';
import { stateOf, type World } from '../server/world.ts';

const hourMs = 3_600_000;

const messages = {
  earned: ['You earned the **Early bird** achievement', 'Je hebt de prestatie **Vroege vogel** behaald'],
  shared: ['**Noor Jansen** shared *Unit 3: travelling*', '**Noor Jansen** heeft *Unit 3: travelling* gedeeld'],
} as const;

/** The newest first. The bell counts those that have come since the user last looked. */
interface Inbox {
  items: NotificationItem[];
  unseen: number;
}
const inboxesOf = stateOf(() => new Map<number, Inbox>());

function inboxOf(world: World, userId: number): Inbox {
  const inboxes = inboxesOf(world);
  const held = inboxes.get(userId);
  if (held) return held;
  const isNew = world.accounts.some(({ id, new_user }) => id === userId && new_user);
  const inbox = isNew ? { items: [], unseen: 0 } : { items: createFormer(), unseen: 3 };
  inboxes.set(userId, inbox);
  return inbox;
}
export const countUnseen = (world: World, userId: number) => inboxOf(world, userId).unseen;

const createFormer = () =>
  Array.from(
    { length: 24 },
    (_, index): NotificationItem => ({
      id: 100 - index,
      read: index > 2,
      message: messages[index % 2 ? 'earned' : 'shared'][0],
      creator:
        index % 2
          ? { public_profile_name: 'emma' }
          : { public_profile_name: 'noor', profile_image: { profile_color: '#20b6f8', profile_letter: 'N' } },
      icon: index % 2 ? 'pictures/achievement.svg' : undefined,
      created_at: new Date(Date.now() - index * 7 * hourMs).toISOString(),
      landing_url: index % 2 ? undefined : '/lists/1',
      achievement_id: index % 2 ? 1 : undefined,
      is_recent: index < 3,
    }),
  );

/** What a test has sent stays as it is. */
const messageFor = (viewer: Viewer, message = '') =>
  wordFor(viewer, message, Object.values(messages).find(([english]) => english === message)?.[1] ?? message);

export function mountNotifications(app: SandboxApp) {
  app.get('/api/v3/users/notifications', (c) => {
    const inbox = inboxOf(c.get('world'), userOf(c).id);
    inbox.unseen = 0;
    const size = Number(c.req.query('per_page') ?? 10);
    const from = (Number(c.req.query('page') ?? 1) - 1) * size;
    const notifications = inbox.items
      .slice(from, from + size)
      .map((entry) => ({ ...entry, message: messageFor(viewerOf(c), entry.message) }));
    return c.json({ notifications, total_count: inbox.items.length });
  });
  app.patch('/api/v3/users/notifications/:id', (c) => {
    const { items } = inboxOf(c.get('world'), userOf(c).id);
    const read = items.find(({ id }) => id === Number(c.req.param('id')));
    if (read) read.read = true;
    return c.body(null, 204);
  });
  /** Adds a notification for every user: `{ message, achievement_id?, landing_url? }`. */
  app.post('/sandbox/notifications', async (c) => {
    const world = c.get('world');
    const given: Pick<NotificationItem, 'message' | 'achievement_id' | 'landing_url'> = await c.req.json();
    for (const { id: userId } of world.accounts) {
      const inbox = inboxOf(world, userId);
      const created_at = new Date().toISOString();
      inbox.items.unshift({
        id: inbox.items.length + 1000,
        creator: { public_profile_name: 'emma' },
        ...given,
        created_at,
        is_recent: true,
      });
      inbox.unseen++;
      broadcast(
        world,
        'UserChannel',
        { type: 'notification_count', data: { new_notifications_count: inbox.unseen } },
        ({ x_auth_token = '' }) => world.tokens.get(x_auth_token)?.userId === userId,
      );
    }
    return c.body(null, 204);
  });
}
