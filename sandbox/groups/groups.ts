/*
 * Lists the groups of a user, creates, changes and deletes groups, and lets users join or leave
 * them. Where a user stands is kept as a status on one entry in the group's member list, and
 * joining or leaving changes or removes that entry; the owner is known by ownerId instead. Calls
 * that change the group itself first pass the check that the user leads it. The handlers change
 * the stored objects in place, so the next call sees the result.
 */
import type { GroupSettings, GroupsOverview, JoinReply } from '../../src/groups/records.ts';
import { subjects } from '../content/curriculum.ts';
import { find } from '../content/records.ts';
import { refuse, type SandboxApp, userOf, type Viewer, viewerOf, wordFor } from '../server/request.ts';
import { groupCard, groupCrumbs, groupOf, groupRecord, isLeader, ledGroupOf, memberOf } from './records.ts';
import { groupsOf, institutes, nextGroupId, type StoredGroup, type StoredMember } from './store.ts';

/** The groups of a user, and what a user does with a group as a whole. */
export function mountGroupsOverview(app: SandboxApp) {
  app.get('/api/v3/groups', (c) => {
    userOf(c);
    // A missing subject becomes 0, which the filter below takes as any subject.
    const subjectId = Number(c.req.query('subject_id') ?? 0);
    const own = groupsWhere(viewerOf(c), (group, userId) => {
      const isOfSubject = !subjectId || group.subject.id === subjectId;
      // Those who are only invited or have only asked are left out here; they have lists of their
      // own below.
      return isOfSubject && (isLeader(group, userId) || isMember(group, userId));
    });
    const toCard = (group: StoredGroup) => groupCard(group, viewerOf(c));
    return c.json({
      ...counts(viewerOf(c)),
      groups: own.filter(({ instituteId }) => !instituteId).map(toCard),
      license_groups: own.filter(({ instituteId }) => instituteId).map(toCard),
    });
  });
  // Has to be registered before the route with :id, which would otherwise take 'invited' and
  // 'requested' for the id of a group.
  for (const [path, status] of [
    ['invited', 'invited_by_group_owner'],
    ['requested', 'requested_to_join'],
  ] as const)
    app.get(`/api/v3/groups/${path}`, (c) => {
      userOf(c);
      const viewer = viewerOf(c);
      const groups = groupsWhere(viewer, (group, userId) => memberOf(group, userId)?.status === status);
      return c.json({ ...counts(viewer), groups: groups.map((group) => groupCard(group, viewer)) });
    });
  app.get('/api/v3/institutes', (c) => c.json({ institutes: userOf(c).is_teacher ? institutes : [] }));

  app.get('/api/v3/groups/:id', (c) => {
    const group = groupOf(c);
    return c.json({ group: groupRecord(group, viewerOf(c)), breadcrumbs: groupCrumbs(group, viewerOf(c)) });
  });
  app.post('/api/v3/groups', async (c) => {
    const { group: settings } = await c.req.json<{ group: GroupSettings }>();
    // The settings are spread last, so what was sent wins over these defaults. What was not sent
    // is absent from them and cannot overwrite a default with undefined.
    const group: StoredGroup = {
      id: nextGroupId(c.get('world')),
      ownerId: userOf(c).id,
      name: '',
      subject: find(subjects, settings.subject_id),
      members: [],
      items: [],
      shared: true,
      autoJoin: true,
      secret: crypto.randomUUID(),
      ...readSettings(settings),
    };
    groupsOf(c.get('world')).push(group);
    return c.json({ group: groupRecord(group, viewerOf(c)) });
  });
  app.patch('/api/v3/groups/:id', async (c) => {
    const group = ledGroupOf(c);
    // A setting sent as null arrives here as a key with the value undefined, and so clears the
    // stored one.
    Object.assign(group, readSettings((await c.req.json<{ group: GroupSettings }>()).group));
    return c.json({ group: groupRecord(group, viewerOf(c)) });
  });
  app.delete('/api/v3/groups/:id', (c) => {
    const groups = groupsOf(c.get('world'));
    // The check refuses before splice runs, so a group that is unknown or not led by the user
    // leaves the list untouched.
    groups.splice(groups.indexOf(ledGroupOf(c)), 1);
    return c.body(null, 204);
  });

  app.post('/api/v3/groups/:id/request_to_join', async (c) => {
    const group = groupOf(c);
    const { id: userId } = userOf(c);
    const { auto_join_secret } = await c.req.json<{ auto_join_secret?: string }>();
    const own = memberOf(group, userId);
    const error = wordFor(viewerOf(c), 'You are in this group already', 'Je zit al in deze groep');
    // Answered as an ordinary reply with success false, not as an HTTP error.
    if (isLeader(group, userId) || isMember(group, userId))
      return c.json({ success: false, error } satisfies JoinReply);
    // The secret alone is not enough: with autoJoin off, the same link leads to a request.
    const isAdmitted = group.autoJoin && auto_join_secret === group.secret;
    const status = isAdmitted ? 'is_group_member_but_not_owner' : 'requested_to_join';
    // An entry that exists is changed, so that a user never gets a second one here. Somebody
    // invited who uses the right link becomes a member at once; without it the invitation turns
    // into a request.
    if (own) own.status = status;
    else group.members.push({ userId, status });
    // Spreading false adds nothing, so the status is sent only to those who were admitted.
    return c.json({ success: true, ...(isAdmitted && { status }) } satisfies JoinReply);
  });
  app.post('/api/v3/groups/:id/accept_invite', (c) => {
    const own = memberOf(groupOf(c), userOf(c).id);
    if (own?.status !== 'invited_by_group_owner') return refuse(404, { error: 'There is no invitation' });
    own.status = 'is_group_member_but_not_owner';
    return c.json({});
  });
  // Three ways to drop one's own entry, each tied to one status. A member who calls reject_invite
  // gets 404 and stays in, and a manager cannot go by leave_group.
  for (const [path, status] of [
    ['leave_group', 'is_group_member_but_not_owner'],
    ['reject_invite', 'invited_by_group_owner'],
    ['revoke_request', 'requested_to_join'],
  ] as const)
    app.delete(`/api/v3/groups/:id/${path}`, (c) => {
      const group = groupOf(c);
      const own = memberOf(group, userOf(c).id);
      if (own?.status !== status) return refuse(404, { error: 'There is nothing to end' });
      group.members.splice(group.members.indexOf(own), 1);
      return c.body(null, 204);
    });
}

const isMember = (group: StoredGroup, userId?: number) =>
  memberOf(group, userId)?.status === 'is_group_member_but_not_owner';

/**
 * The test gets the user id too, which may be undefined for a viewer who is not signed in. The
 * result is a new array, but the groups in it are the stored ones.
 */
export const groupsWhere = ({ world, userId }: Viewer, isMeant: (group: StoredGroup, userId?: number) => boolean) =>
  groupsOf(world).filter((group) => isMeant(group, userId));

/**
 * Counted over all groups of the world, so the subject chosen for the list does not lower these
 * numbers.
 */
function counts(viewer: Viewer): Pick<GroupsOverview, 'invited_groups_count' | 'requested_groups_count'> {
  const count = (status: StoredMember['status']) =>
    groupsWhere(viewer, (group, userId) => memberOf(group, userId)?.status === status).length;
  return {
    invited_groups_count: count('invited_by_group_owner'),
    requested_groups_count: count('requested_to_join'),
  };
}

/** What is not sent stays as it is, and null empties it. */
function readSettings(settings: GroupSettings): Partial<StoredGroup> {
  const { education_type: type, subject_id } = settings;
  // Undefined stands for not sent and null for emptied. That is why the type tests for null
  // itself: `type?.id` alone would turn null into undefined, and the type would stay.
  const read: { [Key in keyof StoredGroup]?: StoredGroup[Key] | null } = {
    name: settings.name,
    shared: settings.shared,
    autoJoin: settings.auto_join,
    imageUrl: settings.remote_image_url,
    subject: subject_id ? find(subjects, subject_id) : undefined,
    instituteId: settings.institute_id,
    typeId: type === null ? null : type?.id,
    trackId: settings.school_track_id,
    gradeId: settings.grade_id,
    schoolId: settings.school_id,
  };
  // Drops what was not sent, and then turns null into undefined. A name 'B' with school_id null
  // gives the name and an undefined schoolId, and nothing else. False is kept, so sharing can be
  // switched off.
  const sent = Object.entries(read).filter(([, value]) => value !== undefined);
  return Object.fromEntries(sent.map(([key, value]) => [key, value ?? undefined]));
}
