/*
 * Finds the group a call is about, decides what the user may do with it, and turns stored groups
 * and members into the records that are sent. The three lookups build on each other: the first
 * finds the group, and the other two add the check for leaders or for everybody inside. Cards and
 * full records share the same rules for place, leadership and counting, so a change to one of
 * those shows in both.
 */
import type { Context } from 'hono';
import type { Group, GroupCard, GroupMember } from '../../src/groups/records.ts';
import { publicUser } from '../accounts/people.ts';
import { schools, typesOf } from '../accounts/schoolSystems.ts';
import { subjectCrumb, subjectRecord } from '../content/records.ts';
import { refuse, type SandboxEnv, userOf, type Viewer } from '../server/request.ts';
import { groupsOf, institutes, type StoredGroup, type StoredMember } from './store.ts';

/**
 * An id that is not a number becomes NaN, matches no group and ends in the same 404 as an unknown
 * one. The stored group itself is returned, so handlers can change it directly.
 */
export function groupOf(c: Context<SandboxEnv>): StoredGroup {
  userOf(c);
  const group = groupsOf(c.get('world')).find(({ id }) => id === Number(c.req.param('id')));
  return group ?? refuse(404, { error: 'The group was not found' });
}

/**
 * Returns the stored entry in whatever status, so finding one does not yet mean that the person is
 * a member. Callers change the status on it directly.
 */
export const memberOf = ({ members }: StoredGroup, userId: number | undefined) =>
  members.find((member) => member.userId === userId);

/** Owners and managers lead a group. */
export const isLeader = (group: StoredGroup, userId: number | undefined) =>
  group.ownerId === userId || memberOf(group, userId)?.status === 'is_group_manager';
/**
 * An invitation or a request is not enough to be inside: owner, managers and accepted members are.
 */
export const isInside = (group: StoredGroup, userId: number | undefined) =>
  isLeader(group, userId) || memberOf(group, userId)?.status === 'is_group_member_but_not_owner';

/** A group that the user leads. */
export function ledGroupOf(c: Context<SandboxEnv>): StoredGroup {
  const group = groupOf(c);
  return isLeader(group, userOf(c).id) ? group : refuse(403, { error: 'Only its owners may do this' });
}
/** A group whose exercises and members the user may see. */
export function openGroupOf(c: Context<SandboxEnv>): StoredGroup {
  const group = groupOf(c);
  return isInside(group, userOf(c).id) ? group : refuse(403, { error: 'You are not a member of this group' });
}

/** Those who take part, the owner included. */
const countMembers = (group: StoredGroup) => 1 + group.members.filter(({ userId }) => isInside(group, userId)).length;

/** The type, level and class of a group, as far as they were chosen: the seeds know only the class. */
function placeOf({ typeId, trackId, gradeId }: StoredGroup) {
  const types = typesOf(1);
  // Each level keeps its type beside it, so that finding a level also tells the type.
  const levels = types.flatMap((type) => (type.options ?? []).map((level) => ({ type, level })));
  // A level fits by its own id or because the class is among its options. A group that knows only
  // its class thus still gets a level and a type. The first fit wins.
  const place = levels.find(
    ({ level }) => level.school_track_id === trackId || level.options?.some(({ grade_id }) => grade_id === gradeId),
  );
  // The stored type counts only when no level was found, as for a group where just the type was
  // chosen.
  return {
    type: place?.type ?? types.find(({ id }) => id === typeId),
    level: place?.level,
    grade: place?.level.options?.find(({ grade_id }) => grade_id === gradeId),
  };
}

/**
 * The count leaves the owner out, unlike the full record: an owner with two members gives 2 here
 * and 3 there. Invited people are in neither. As in the record, is_owner is true for managers as
 * well.
 */
export function groupCard(group: StoredGroup, viewer: Viewer): GroupCard {
  const { level, grade } = placeOf(group);
  return {
    id: group.id,
    name: group.name,
    image: { url: group.imageUrl },
    school_name: schools.find(({ id }) => id === group.schoolId)?.name,
    school_track: level && { name: level.title },
    grade_short_name: grade?.title,
    members_count: countMembers(group) - 1,
    subject: { icon_url: subjectRecord(group.subject, viewer).icon_url },
    is_owner: isLeader(group, viewer.userId),
  };
}

export function groupRecord(group: StoredGroup, viewer: Viewer): Group {
  const { id, name, ownerId, imageUrl, members, secret } = group;
  const { type, level, grade } = placeOf(group);
  const own = memberOf(group, viewer.userId);
  // Decides both is_owner and whether the secret is sent. To tell the one real owner from the
  // managers, use is_primary_owner, which compares with ownerId.
  const leads = isLeader(group, viewer.userId);
  const school = schools.find((entry) => entry.id === group.schoolId);
  return {
    id,
    name,
    creator: publicUser(viewer, ownerId),
    is_owner: leads,
    is_primary_owner: ownerId === viewer.userId,
    is_manager: own?.status === 'is_group_manager',
    status: ownerId === viewer.userId ? 'is_group_owner' : (own?.status ?? null),
    shared: group.shared,
    auto_join: group.autoJoin,
    auto_join_secret: leads ? secret : undefined,
    institute: institutes.find((institute) => institute.id === group.instituteId),
    requested_to_join_count: members.filter(({ status }) => status === 'requested_to_join').length,
    total_members: countMembers(group),
    image_url: imageUrl,
    normal_image: imageUrl,
    school: school && { name: school.name },
    grade: grade && {
      id: grade.grade_id,
      short_name: grade.title,
      full_name: `${level?.title} ${grade.title}`,
    },
    school_track: level && { id: level.school_track_id, name: level.title },
    education_type: type && { id: type.id, name: type.title },
    subject_data: subjectRecord(group.subject, viewer),
  };
}
export const groupCrumbs = (group: StoredGroup, viewer: Viewer) => [subjectCrumb(group.subject, viewer)];

/** Only those who lead a group see the addresses of its members. */
export function memberRecord({ userId, status, email }: StoredMember, viewer: Viewer, leads: boolean): GroupMember {
  // People invited by address have no account, so their names stay undefined and the address comes
  // from the entry. For others it falls back to the one of the account.
  const account = viewer.world.accounts.find(({ id }) => id === userId);
  return {
    id: userId,
    status,
    first_name: account?.first_name,
    last_name: account?.last_name,
    email: leads ? (email ?? account?.email) : undefined,
    profile_image: account?.profile_image,
    public_profile_url: publicUser(viewer, userId)?.public_profile_url,
  };
}
