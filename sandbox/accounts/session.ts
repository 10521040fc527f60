/*
 * Renews and ends sessions, and tells a signed-in user who they are. The two token calls work
 * directly on the world's token map with the X-Auth-Token header, while the user data combines the
 * account record with groups and a count of unseen notifications.
 */
import { isInside } from '../groups/records.ts';
import { groupsOf } from '../groups/store.ts';
import { type SandboxApp, userOf } from '../server/request.ts';
import { issueToken } from '../server/world.ts';
import { countUnseen } from '../shell/notifications.ts';

export function mountSession(app: SandboxApp) {
  app.post('/api/v3/auth/refresh_token', (c) => {
    const session = c.get('world').tokens.get(c.req.header('X-Auth-Token') ?? '');
    // Several requests may renew the same token at the same time, so an old token can still be renewed.
    if (!session) return c.json({ error: 'Unknown token', error_code: 'invalid_refresh_token' }, 401);
    return c.json({ auth_token: issueToken(c.get('world'), session.userId) });
  });
  app.post('/api/v3/auth/invalidate_token', (c) => {
    c.get('world').tokens.delete(c.req.header('X-Auth-Token') ?? '');
    return c.body(null, 204);
  });
  app.get('/api/v3/get_user_data', (c) => {
    // Whatever is not taken out here goes to the browser, so a new account field that must stay on
    // the server has to be named in this line too.
    const { password: _, new_user: __, streak, ...record } = userOf(c);
    const groups = groupsOf(c.get('world')).filter((group) => isInside(group, record.id));
    const new_notifications_count = countUnseen(c.get('world'), record.id);
    // JSON drops undefined values, so a teacher's reply has no streak key at all.
    return c.json({
      ...record,
      // Teachers have none.
      streak: record.is_teacher ? undefined : streak,
      new_notifications_count,
      groups: groups.map(({ id, name }) => ({ id, name })),
    });
  });
}
