import type { Group, GroupMember } from '../records.ts';

/**
 * Who may do what. The columns: the primary owner, another owner, a member of a shared group and of a closed one,
 * somebody who is invited, somebody who has asked to join, and everybody else.
 *
 * "y": yes; "o": only in ordinary groups; "i": only in those of an institute; "t": teachers; "m": while there is a
 * co-manager.
 */
const matrix = [
  ['- - y y - - -', 'leave'],
  ['y y - - - - -', 'edit'],
  ['y y y - - - -', 'addExercises'],
  ['y y - - - - -', 'removeExercise'],
  ['y y - - - - -', 'invite'],
  ['y y - - - - -', 'openHelp'],
  ['y y - - - - -', 'deleteGroup'],
  ['i i - - - - -', 'addManagers'],
  ['o o - - - - -', 'promoteMember'],
  ['y y - - - - -', 'removeMember'],
  ['y y - - - - -', 'removeManager'],
  ['m - - - - - -', 'handOver'],
  ['y y - - - - -', 'answerRequest'],
  ['y y - - - - -', 'withdrawInvitation'],
  ['t t - - - - -', 'seeResults'],
  ['i i - - - - -', 'seeAddresses'],
  ['- - - - o - -', 'acceptInvitation'],
  ['- - - - y - -', 'declineInvitation'],
  ['- - - - - y -', 'retractRequest'],
  ['- - - - - - o', 'requestAccess'],
] as const;
export type GroupAction = (typeof matrix)[number][1];

interface Viewer {
  /** Whether the viewer may see what is in the group; undefined until the server has said so. */
  hasAccess: boolean | undefined;
  isTeacher: boolean;
}

/** What the viewer may do in the group. */
export function listRights(group: Partial<Group>, members: GroupMember[] | null, viewer: Viewer): Set<GroupAction> {
  const column = findColumn(group, viewer.hasAccess);
  const conditions: Record<string, boolean> = {
    y: true,
    o: !group.institute,
    i: Boolean(group.institute),
    t: viewer.isTeacher,
    m: Boolean(members?.some(({ status }) => status === 'is_group_manager')),
  };
  const allowed = matrix.filter(([marks]) => column !== undefined && conditions[marks.split(' ')[column] ?? '']);
  return new Set(allowed.map(([, action]) => action));
}

function findColumn(group: Partial<Group>, hasAccess: boolean | undefined) {
  if (group.is_owner) return group.is_primary_owner ? 0 : 1;
  if (group.id === undefined || hasAccess === undefined) return;
  if (hasAccess) return group.shared ? 2 : 3;
  if (group.status === 'invited_by_group_owner') return 4;
  return group.status === 'requested_to_join' ? 5 : 6;
}
