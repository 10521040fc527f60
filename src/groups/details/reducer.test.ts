/*
 * Runs actions through the reducer without a store and checks that the two counts of a group
 * follow its list of members. They are recalculated from that list only once both the group and
 * its members are there, and the owner, who is not in the list, adds one.
 */
import { expect, test } from 'vitest';
import type { Group, GroupMember, MemberStatus } from '../records.ts';
import { acceptUserSuccess, deleteUserSuccess, getGroupDetailsSuccess, getGroupMembersSuccess } from './actions.ts';
import { groupDetailsReducer } from './reducer.ts';

const group = { id: 1, requested_to_join_count: 1, total_members: 3 } as Group;
/**
 * The id is the position, so `userId: 2` below means the one with 'requested_to_join'.
 */
const people = (...statuses: MemberStatus[]) => statuses.map((status, id): GroupMember => ({ id, status }));

test.each([
  ['who was let in counts as a member', acceptUserSuccess({ userId: 2 }), [0, 4]],
  ['a late answer about somebody who is in already changes nothing', acceptUserSuccess({ userId: 0 }), [1, 3]],
  ['who was removed is counted no more', deleteUserSuccess({ groupUserId: 0 }), [1, 2]],
])('%s', (_name, action, counts) => {
  const members = people(
    'is_group_member_but_not_owner',
    'is_group_manager',
    'requested_to_join',
    'invited_by_group_owner',
  );
  const { groupDetails } = [getGroupDetailsSuccess(group), getGroupMembersSuccess(members), action].reduce(
    groupDetailsReducer,
    undefined as unknown as ReturnType<typeof groupDetailsReducer>,
  );
  expect([groupDetails.requested_to_join_count, groupDetails.total_members]).toEqual(counts);
});

test('without the members, a late answer leaves the counts of a newer group alone', () => {
  // With `members` still null, the counts that came with the group stand: 1 and 3.
  const state = groupDetailsReducer(undefined, getGroupDetailsSuccess(group));
  expect(groupDetailsReducer(state, acceptUserSuccess({ userId: 2 })).groupDetails).toMatchObject(group);
});
