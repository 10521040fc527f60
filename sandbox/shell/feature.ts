import type { NotificationItem } from '../../src/shell/notifications/actions.ts';
import { broadcast } from '../server/cable.ts';
import { type SandboxApp, userOf, type Viewer, viewerOf, wordFor } from '../server/request.ts';
import { stateOf } from '../server/world.ts';

const languages: [code: string, name: string, flag: string][] = [
  ['nl-NL', 'Nederlands', 'nl'],
  ['en-GB', 'English', 'gb'],
  ['de-DE', 'Deutsch', 'de'],
  ['fr-FR', 'Français', 'fr'],
  ['es-ES', 'Español', 'es'],
  ['pl-PL', 'Polski', 'pl'],
  ['pt-BR', 'Português (Brasil)', 'br'],
];
const hourMs = 3_600_000;

const messages = {
  earned: ['You earned the **Early bird** achievement', 'Je hebt de prestatie **Vroege vogel** behaald'],
  shared: ['**Noor Jansen** shared *Unit 3: travelling*', '**Noor Jansen** heeft *Unit 3: travelling* gedeeld'],
} as const;

const notificationsOf = stateOf((): NotificationItem[] =>
  Array.from({ length: 24 }, (_, index) => ({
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
  })),
);

/** What a test has sent stays as it is. */
const messageFor = (viewer: Viewer, message = '') =>
  wordFor(viewer, message, Object.values(messages).find(([english]) => english === message)?.[1] ?? message);

/** Requests of the bars, menus and panels around every page. */
export function mountShell(app: SandboxApp) {
  app.get('/api/v3/public/locales', (c) =>
    c.json({
      locales: languages.map(([code, localized_name, flag_code]) => ({
        code,
        localized_name,
        language: { code: code.slice(0, 2), flag_code },
      })),
    }),
  );
  app.get('/api/v3/public/experiments/:name', (c) => c.json({}));
  app.post('/api/v3/send_event', (c) => c.body(null, 204));
  app.get('/api/v3/users/notifications', (c) => {
    userOf(c);
    const all = notificationsOf(c.get('world'));
    const size = Number(c.req.query('per_page') ?? 10);
    const from = (Number(c.req.query('page') ?? 1) - 1) * size;
    const notifications = all
      .slice(from, from + size)
      .map((entry) => ({ ...entry, message: messageFor(viewerOf(c), entry.message) }));
    return c.json({ notifications, total_count: all.length });
  });
  /** Adds a notification for every user: `{ message, achievement_id?, landing_url? }`. */
  app.post('/sandbox/notifications', async (c) => {
    const world = c.get('world');
    const all = notificationsOf(world);
    const given: Pick<NotificationItem, 'message' | 'achievement_id' | 'landing_url'> = await c.req.json();
    all.unshift({
      id: all.length + 1000,
      creator: { public_profile_name: 'emma' },
      ...given,
      created_at: new Date().toISOString(),
      is_recent: true,
    });
    broadcast(world, 'UserChannel', {
      type: 'notification_count',
      data: { new_notifications_count: all.filter(({ read }) => !read).length },
    });
    return c.body(null, 204);
  });
  app.patch('/api/v3/users/notifications/:id', (c) => {
    const read = notificationsOf(c.get('world')).find(({ id }) => id === Number(c.req.param('id')));
    if (read) read.read = true;
    return c.body(null, 204);
  });
  app.post('/api/v3/users/notification_devices', (c) => c.body(null, 204));
  app.delete('/api/v3/users/notification_devices/remove', (c) => c.body(null, 204));
}
