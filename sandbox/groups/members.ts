/*
 * Changes who belongs to a group and in what role, and answers whether a user name or e-mail
 * address is taken. Most handlers first fetch the group through the check that the user leads it,
 * then find the member's entry, and then set its status or remove it. The small functions at the
 * end do that work. They do not ask who is calling, so the check in the handler has to come first.
 */
import type { InvitationBody } from '../../src/groups/records.ts';
import { filterRows } from '../server/filters.ts';
import { refuse, type SandboxApp, userOf } from '../server/request.ts';
import { numbersFrom, type World } from '../server/world.ts';
import { groupOf, isInside, ledGroupOf, memberOf } from './records.ts';
import type { StoredGroup, StoredMember } from './store.ts';

/** For people without an account. */
const nextStrangerId = numbersFrom(90_001);

/** Inviting, admitting and removing members, and who leads a group. */
export function mountMembers(app: SandboxApp) {
  app.post('/api/v3/groups/:id/invite_by_email', async (c) => {
    const group = ledGroupOf(c);
    const { emails, user_names } = await c.req.json<InvitationBody>();
    const world = c.get('world');
    // Accounts match by address or by user name. The name is tested first because an account may
    // have none. A user name that nobody has is passed over without an error.
    const known = world.accounts.filter(
      ({ email, username }) => emails.includes(email) || (username && user_names.includes(username)),
    );
    // Addresses without an account. Looking among the group's entries as well keeps a second
    // invitation of the same address from adding another entry.
    const strangers = emails.filter(
      (email) => ![...world.accounts, ...group.members].some((entry) => entry.email === email),
    );
    // Leaders and members are skipped, since an invitation would lower their status. Somebody who
    // had asked to join does become invited.
    for (const { id } of known) if (!isInside(group, id)) setStatus(group, id, 'invited_by_group_owner');
    // The address is kept on the entry itself, as there is no account to read it from.
    for (const email of strangers)
      group.members.push({ userId: nextStrangerId(world), status: 'invited_by_group_owner', email });
    return c.body(null, 204);
  });
  app.get('/api/v3/groups/:id/institute_teachers', (c) => {
    const group = ledGroupOf(c);
    const others = c.get('world').accounts.filter(({ id, is_teacher }) => is_teacher && id !== group.ownerId);
    // Any entry rules a teacher out, even an open invitation or request.
    const found = filterRows(
      others.filter(({ id }) => !memberOf(group, id)),
      {
        query: c.req.query(),
        searchType: 'users',
        textOf: ({ full_name, email }) => `${full_name} ${email}`,
        facets: {},
      },
    );
    const results = found.results.map(({ id, email, first_name, last_name, profile_image }) => ({
      id,
      email,
      first_name,
      last_name,
      profile_image,
    }));
    // The short rows come after the spread, so they replace the full accounts and the rest of what
    // the filter found is kept.
    return c.json({ ...found, results });
  });
  app.post('/api/v3/groups/:id/add_managers', async (c) => {
    const group = ledGroupOf(c);
    const { user_ids } = await c.req.json<{ user_ids: (number | string)[] }>();
    // Ids may come as text, while entries are compared strictly with numbers. Teachers without an
    // entry become managers at once, with no invitation to accept.
    for (const id of user_ids) setStatus(group, Number(id), 'is_group_manager');
    return c.body(null, 204);
  });
  app.post('/api/v3/groups/:id/promote_to_owner', async (c) => {
    // Not the check for leaders, because managers would pass it, and only the owner may hand over.
    const group = groupOf(c);
    const next = memberOf(group, Number((await c.req.json()).new_owner_id));
    if (group.ownerId !== userOf(c).id) refuse(403, { error: 'Only the owner can hand the group over' });
    if (next?.status !== 'is_group_manager') refuse(422, { error: 'Choose a manager' });
    // The owner has no entry among the members: the count adds the owner separately, so an entry
    // left here would be counted twice.
    removeMember(group, next);
    group.ownerId = next.userId;
    // In a group of an institute the former owner gets no entry, and so is out of the group.
    if (!group.instituteId) setStatus(group, userOf(c).id, 'is_group_member_but_not_owner');
    return c.body(null, 204);
  });

  app.post('/api/v3/groups/:id/users/:userId/accept_request', (c) => {
    const group = ledGroupOf(c);
    // Only an open request can be accepted; an invited person gives 404 here.
    listedMember(group, c.req.param('userId'), 'requested_to_join').status = 'is_group_member_but_not_owner';
    return c.body(null, 204);
  });
  app.post('/api/v3/groups/:id/users/:userId/promote_to_manager', (c) => {
    const group = ledGroupOf(c);
    // No status is asked for, so somebody who is still invited can be made a manager too.
    setStatus(group, listedMember(group, c.req.param('userId')).userId, 'is_group_manager');
    return c.body(null, 204);
  });
  // The status keeps these calls to open requests and invitations: retract_invite on somebody who
  // has accepted answers 404 and removes nobody.
  for (const [path, status] of [
    ['reject_request', 'requested_to_join'],
    ['retract_invite', 'invited_by_group_owner'],
  ] as const)
    app.delete(`/api/v3/groups/:id/users/:userId/${path}`, (c) => {
      const group = ledGroupOf(c);
      removeMember(group, listedMember(group, c.req.param('userId'), status));
      return c.body(null, 204);
    });
  app.delete('/api/v3/groups/:id/users/:userId', (c) => {
    const group = ledGroupOf(c);
    const member = listedMember(group, c.req.param('userId'));
    // Who led an ordinary group stays as a member.
    if (member.status === 'is_group_manager' && !group.instituteId) member.status = 'is_group_member_but_not_owner';
    else removeMember(group, member);
    return c.body(null, 204);
  });

  app.get('/api/v3/users/exists', (c) => answerExists(c.get('world'), 'username', c.req.query('user_name')));
  app.post('/api/v3/users/exists', async (c) => answerExists(c.get('world'), 'email', (await c.req.json()).email));
}

/** Somebody who stands to the group in any way, or as given. */
function listedMember(group: StoredGroup, userId: string, status?: StoredMember['status']): StoredMember {
  const member = memberOf(group, Number(userId));
  // A wrong status gives the same 404 as no entry at all.
  if (member && (!status || member.status === status)) return member;
  return refuse(404, { error: 'This person is not in the group' });
}

/**
 * Keeps one entry per user by changing the one that is there. It overwrites whatever status it
 * finds, so callers have to rule out those who should keep theirs.
 */
function setStatus(group: StoredGroup, userId: number, status: StoredMember['status']) {
  const member = memberOf(group, userId);
  if (member) member.status = status;
  else group.members.push({ userId, status });
}

/**
 * The entry must come from this very list: for an unknown one indexOf gives -1, and splice would
 * then take out the last member.
 */
const removeMember = ({ members }: StoredGroup, member: StoredMember) => members.splice(members.indexOf(member), 1);

function answerExists({ accounts }: World, field: 'username' | 'email', value: string | undefined) {
  // Spaces around the value and capitals do not matter: ' Emma ' is looked up as 'emma'.
  const isThere = accounts.some((account) => account[field] === value?.trim().toLowerCase());
  return isThere ? Response.json({}) : refuse(404, { error: 'Nobody has this name' });
}
