/*
 * Keeps an inbox per user and world, made the first time anything asks for it, whether a route or
 * `countUnseen`. Fetching notifications resets the unseen count, while the read mark of an item
 * changes only through its own PATCH. The test route puts an item on top of every account's inbox,
 * raises the count and broadcasts it.
 */
import type { NotificationItem } from '../../src/shell/notifications/actions.ts';
import { publicUser } from '../accounts/people.ts';
import { listsOf } from '../lists/store.ts';
import { quizzesOf } from '../quizzes/store.ts';
import { broadcast } from '../server/cable.ts';
import { type SandboxApp, userOf, viewerOf, wordFor } from '../server/request.ts';
import { stateOf, type World } from '../server/world.ts';

const hourMs = 3_600_000;

/** What a test has sent has no Dutch version. */
type StoredItem = NotificationItem & { inDutch?: string };
/** The newest first. The bell counts those that have come since the user last looked. */
interface Inbox {
  items: StoredItem[];
  unseen: number;
}
const inboxesOf = stateOf(() => new Map<number, Inbox>());

function inboxOf(world: World, userId: number): Inbox {
  const inboxes = inboxesOf(world);
  const held = inboxes.get(userId);
  if (held) return held;
  const isNew = world.accounts.some(({ id, new_user }) => id === userId && new_user);
  // Accounts marked as new start empty. The others get 24 items of which three are unread, which
  // is why `unseen` starts at 3. The result is stored, so later changes to lists or quizzes do not
  // alter it.
  const inbox = isNew ? { items: [], unseen: 0 } : { items: createFormer(world, userId), unseen: 3 };
  inboxes.set(userId, inbox);
  return inbox;
}
export const countUnseen = (world: World, userId: number) => inboxOf(world, userId).unseen;

const events = [
  ['shared', 'gedeeld'],
  ['changed', 'veranderd'],
  ['made', 'gemaakt'],
] as const;

/** What others did with their lists and quizzes, and an achievement. */
function createFormer(world: World, userId: number): StoredItem[] {
  // Only active lists count, and below only shared lists and quizzes owned by somebody else, since
  // nobody is notified of their own work.
  const lists = listsOf(world).filter(({ status }) => status === 'active');
  const fromOthers = [
    ...lists.map((list) => ({ ...list, landing_url: `/lists/${list.id}` })),
    ...quizzesOf(world).map((quiz) => ({ ...quiz, landing_url: `/quizzes/${quiz.id}` })),
  ].filter(({ ownerId, shared }) => shared && ownerId && ownerId !== userId);
  // Ids run down from 100 to 77 and times go back seven hours per item, which keeps the newest
  // first.
  return Array.from({ length: 24 }, (_, index) => {
    const item = {
      id: 100 - index,
      read: index > 2,
      created_at: new Date(Date.now() - index * 7 * hourMs).toISOString(),
      is_recent: index < 3,
    };
    if (index === 1)
      return {
        ...item,
        message: 'You earned the **Early bird** achievement',
        inDutch: 'Je hebt de prestatie **Vroege vogel** behaald',
        icon: 'pictures/achievement.svg',
        achievement_id: 1,
      };
    const { title, ownerId, landing_url } = fromOthers[index % fromOthers.length] ?? {};
    // The event changes after each full round of the sources, so a repeated title gets another
    // verb. With five sources, index 7 takes source 2 and event 1, `changed`.
    const [event, gebeurtenis] = events[Math.floor(index / fromOthers.length) % events.length] ?? events[0];
    const creator = publicUser({ world, locale: '' }, ownerId);
    return {
      ...item,
      message: `**${creator?.name}** ${event} *${title}*`,
      inDutch: `**${creator?.name}** heeft *${title}* ${gebeurtenis}`,
      creator,
      landing_url,
    };
  });
}

export function mountNotifications(app: SandboxApp) {
  app.get('/api/v3/users/notifications', (c) => {
    const inbox = inboxOf(c.get('world'), userOf(c).id);
    // Fetching any page clears the whole count, not just the part for the items on that page.
    inbox.unseen = 0;
    const size = Number(c.req.query('per_page') ?? 10);
    // Pages count from 1: page 3 with 10 per page starts at item 20. A page past the end is empty,
    // while `total_count` stays the full number.
    const from = (Number(c.req.query('page') ?? 1) - 1) * size;
    // Takes `inDutch` out of the reply; an item without it shows its one message in either
    // language.
    const notifications = inbox.items.slice(from, from + size).map(({ inDutch, message, ...entry }) => ({
      ...entry,
      message: wordFor(viewerOf(c), message, inDutch ?? message),
    }));
    return c.json({ notifications, total_count: inbox.items.length });
  });
  app.patch('/api/v3/users/notifications/:id', (c) => {
    const { items } = inboxOf(c.get('world'), userOf(c).id);
    const read = items.find(({ id }) => id === Number(c.req.param('id')));
    // An unknown id changes nothing and still gets 204.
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
      // The id is worked out before the item goes in: an inbox of 24 gives 1024, then 1025, clear
      // of the former ids. Fields in `given` can replace the creator, but not the time or
      // `is_recent`, which come after it.
      inbox.items.unshift({
        id: inbox.items.length + 1000,
        creator: { public_profile_name: 'emma' },
        ...given,
        created_at,
        is_recent: true,
      });
      inbox.unseen++;
      // Each account has its own count, so the last argument picks the connections whose token
      // belongs to this user.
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
