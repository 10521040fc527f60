import type { Context } from 'hono';
import type { Group, GroupCard, GroupMember } from '../../src/groups/records.ts';
import { publicUser } from '../accounts/people.ts';
import { schools, typesOf } from '../accounts/schoolSystems.ts';
import { subjectCrumb, subjectRecord } from '../content/records.ts';
import { refuse, type SandboxEnv, userOf, type Viewer } from '../server/request.ts';
import { groupsOf, institutes, type StoredGroup, type StoredMember } from './store.ts';

export function groupOf(c: Context<SandboxEnv>): StoredGroup {
  userOf(c);
  const group = groupsOf(c.get('world')).find(({ id }) => id === Number(c.req.param('id')));
  return group ?? refuse(404, { error: 'The group was not found' });
}

export const memberOf = ({ members }: StoredGroup, userId: number | undefined) =>
  members.find((member) => member.userId === userId);

/** Owners and managers lead a group. */
export const isLeader = (group: StoredGroup, userId: number | undefined) =>
  group.ownerId === userId || memberOf(group, userId)?.status === 'is_group_manager';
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

function gradeOf({ gradeId }: StoredGroup) {
  const levels = typesOf(1).flatMap((type) => (type.options ?? []).map((level) => ({ type, level })));
  const place = levels.find(({ level }) => level.options?.some(({ grade_id }) => grade_id === gradeId));
  const grade = place?.level.options?.find(({ grade_id }) => grade_id === gradeId);
  return place && grade && { ...place, grade };
}

export function groupCard(group: StoredGroup, viewer: Viewer): GroupCard {
  const place = gradeOf(group);
  return {
    id: group.id,
    name: group.name,
    image: { url: group.imageUrl },
    school_name: schools.find(({ id }) => id === group.schoolId)?.name,
    school_track: place && { name: place.level.title },
    grade_short_name: place?.grade.title,
    members_count: countMembers(group),
    subject: { icon_url: subjectRecord(group.subject, viewer).icon_url },
    is_owner: isLeader(group, viewer.userId),
  };
}

export function groupRecord(group: StoredGroup, viewer: Viewer): Group {
  const { id, name, ownerId, imageUrl, members, secret } = group;
  const place = gradeOf(group);
  const own = memberOf(group, viewer.userId);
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
    ...(place && {
      grade: {
        id: place.grade.grade_id,
        short_name: place.grade.title,
        full_name: `${place.level.title} ${place.grade.title}`,
      },
      school_track: { id: place.level.school_track_id, name: place.level.title },
      education_type: { id: place.type.id, name: place.type.title },
    }),
    subject_data: subjectRecord(group.subject, viewer),
  };
}
export const groupCrumbs = (group: StoredGroup, viewer: Viewer) => [subjectCrumb(group.subject, viewer)];

/** Only those who lead a group see the addresses of its members. */
export function memberRecord({ userId, status, email }: StoredMember, viewer: Viewer, leads: boolean): GroupMember {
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
