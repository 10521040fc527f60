/*
 * Checks the matrix of rights by comparing the whole set that each kind of viewer gets, so one
 * right too many fails just as one too few does. Each row of the table gives a group, what is
 * known of the viewer's access, and the expected actions. A second test turns off the conditions
 * for teachers and co-managers.
 */
import { expect, test } from 'vitest';
import type { Group, GroupMember } from '../records.ts';
import { type GroupAction, listRights } from './roles.ts';

/**
 * Without `is_primary_owner` this is the column of another owner; the rows add what they need.
 */
const owner = { id: 1, is_owner: true };
/**
 * Passed in each row of the table, so "m" holds and the primary owner gets 'handOver'.
 */
const manager: GroupMember = { id: 4, status: 'is_group_manager' };
const leads: GroupAction[] = ['edit', 'addExercises', 'removeExercise', 'invite', 'openHelp', 'deleteGroup'];
const leadsPeople: GroupAction[] = ['removeMember', 'removeManager', 'answerRequest', 'withdrawInvitation'];
/**
 * Its presence alone turns "i" on and "o" off.
 */
const institute = { id: 1, name: 'Lyceum Utrecht' };

test.each<[string, Partial<Group>, boolean | undefined, GroupAction[]]>([
  [
    'the primary owner',
    { ...owner, is_primary_owner: true },
    true,
    [...leads, 'promoteMember', ...leadsPeople, 'handOver', 'seeResults'],
  ],
  [
    'a co-manager of an institute group',
    { ...owner, is_manager: true, institute },
    true,
    [...leads, 'addManagers', ...leadsPeople, 'seeResults', 'seeAddresses'],
  ],
  ['a member of a shared group', { id: 1, shared: true }, true, ['leave', 'addExercises']],
  ['a member of a closed group', { id: 1, shared: false }, true, ['leave']],
  ['who is invited', { id: 1, status: 'invited_by_group_owner' }, false, ['acceptInvitation', 'declineInvitation']],
  [
    'who is invited by an institute',
    { id: 1, status: 'invited_by_group_owner', institute },
    false,
    ['declineInvitation'],
  ],
  ['who has asked to join', { id: 1, status: 'requested_to_join' }, false, ['retractRequest']],
  ['anybody else', { id: 1 }, false, ['requestAccess']],
  ['anybody else at an institute', { id: 1, institute }, false, []],
  ['somebody of whom the server has not spoken yet', { id: 1, shared: true }, undefined, []],
])('%s', (_who, group, hasAccess, allowed) =>
  expect(listRights(group, [manager], { hasAccess, isTeacher: true })).toEqual(new Set(allowed)),
);

test('only teachers see results, and a group without co-managers stays with its owner', () => {
  const rights = listRights({ ...owner, is_primary_owner: true }, [], { hasAccess: true, isTeacher: false });
  expect(rights.has('seeResults') || rights.has('handOver')).toBe(false);
});
