/*
 * Serves the profile colours and notification preferences, and deletes accounts. Preferences are
 * stored the other way round: the world keeps a set of what is switched off, so a user without
 * entries has everything on. Reading builds the full grid of channels and kinds and looks up each
 * cell in that set; toggling adds or removes one key.
 */
import type { NotificationPreference } from '../../src/accounts/settings/records.ts';
import { refuse, type SandboxApp, userOf, viewerOf, wordFor } from '../server/request.ts';
import { endSessions, stateOf } from '../server/world.ts';

const colors = ['#8952da', '#29b966', '#20b6f8', '#ff9900', '#ff4548', '#e83e8c', '#6045fb', '#645c70'];

const kinds = [
  ['group_list_added', 'group', 'Somebody adds a set to your group', 'Iemand voegt een set toe aan je groep'],
  ['group_request', 'group', 'Somebody wants to join your group', 'Iemand wil lid worden van je groep'],
  ['question_answered', 'qna', 'Your question is answered', 'Je vraag is beantwoord'],
  ['streak_at_risk', 'streaks_and_freezes', 'Your streak is about to end', 'Je streak dreigt te stoppen'],
  ['result_shared', 'result', 'Somebody shares a result with you', 'Iemand deelt een resultaat met je'],
  ['news', 'other', 'News and tips', 'Nieuws en tips'],
] as const;
const channels = ['platform', 'email', 'push_notification'] as const;

/** What each user has switched off: "<user> <channel> <kind>". */
const switchedOff = stateOf(() => new Set(['1 email news', '1 email group_request']));

/** What users change of their accounts, beyond the fields of their record. */
export function mountSettings(app: SandboxApp) {
  app.get('/api/v3/users/profile_colors', (c) => c.json({ profile_colors: colors }));

  app.get('/api/v3/users/notification_preferences', (c) => {
    const off = switchedOff(c.get('world'));
    const { id } = userOf(c);
    // Three channels times six kinds give 18 preferences, grouped by channel.
    const preferences = channels.flatMap((channel) =>
      kinds.map(([term, category, english, dutch]): NotificationPreference => {
        const description = wordFor(viewerOf(c), english, dutch);
        return { channel, enabled: !off.has(`${id} ${channel} ${term}`), action: { term, category, description } };
      }),
    );
    return c.json(preferences);
  });
  app.patch('/api/v3/users/notification_preferences/toggle', async (c) => {
    const { enabled, term, channel } = (await c.req.json()).user_notification_preference;
    // This must have the same form as the key that the list above looks up, or a toggle would be
    // stored without showing. For user 1 it is for instance "1 email news".
    const key = `${userOf(c).id} ${channel} ${term}`;
    // The body states the wanted position, not a flip, so sending the same call twice changes
    // nothing the second time.
    if (enabled) switchedOff(c.get('world')).delete(key);
    else switchedOff(c.get('world')).add(key);
    return c.body(null, 204);
  });

  // The pattern lets only digits through, so named paths under users do not end up here.
  app.delete('/api/v3/users/:id{[0-9]+}', async (c) => {
    const account = userOf(c);
    const { accounts } = c.get('world');
    // A refusal ends the handler here, before anything is removed.
    if ((await c.req.json()).password !== account.password) refuse(403, { error: 'This is not your password' });
    // The array is changed in place, because the world and other handlers share it.
    accounts.splice(accounts.indexOf(account), 1);
    endSessions(c.get('world'), account.id);
    return c.body(null, 204);
  });
}
