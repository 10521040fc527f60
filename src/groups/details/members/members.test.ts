/*
 * Checks the order, the filter and the grouping of members with small made-up records, comparing
 * mostly by id.
 */
import { expect, test } from 'vitest';
import type { GroupMember } from '../../records.ts';
import { filterMembers, groupMembersByStatus, listPeople } from './members.ts';

/**
 * The rest comes last, so a test can replace the status.
 */
const member = (id: number, first_name?: string, rest: Partial<GroupMember> = {}): GroupMember => ({
  id,
  first_name,
  status: 'is_group_member_but_not_owner',
  ...rest,
});
/**
 * A status that nobody has is missing from the groups; the default turns it into an empty list.
 */
const ids = (members: GroupMember[] = []) => members.map(({ id }) => id);

test.each([
  ['first_name', [3, 1, 2, 4]],
  ['id', [4, 3, 2, 1]],
] as const)('members by %s', (order, sorted) => {
  // Capitals have lower character codes than small letters, so 'Bram' and 'Zoë' come before
  // 'anna', and the member without a name is last.
  const members = [member(1, 'Zoë'), member(2, 'anna'), member(3, 'Bram'), member(4)];
  expect(ids(groupMembersByStatus(members, order).is_group_member_but_not_owner)).toEqual(sorted);
});

test('the filter looks at names and addresses, and the owner is among the people', () => {
  const invited = member(2, undefined, { email: 'Mila@school.test', status: 'invited_by_group_owner' });
  const people = listPeople([member(1, 'Sem'), invited], { id: 9, first_name: 'Noor', last_name: 'Smit' });
  expect(ids(filterMembers(people, 'MILA'))).toEqual([2]);
  // Only 'Smit' contains 'sm'. The owner is people[2], appended after the two members.
  expect(groupMembersByStatus(filterMembers(people, 'sm'), 'id')).toEqual({ is_group_owner: [people[2]] });
});
