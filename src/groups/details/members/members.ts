import type { Group, GroupMember, MemberStatus } from '../../records.ts';

export type MemberOrder = 'id' | 'first_name' | 'last_name' | 'last_added' | 'last_practised';

/** Everybody in the group: the server names the owner with the group itself. */
export function listPeople(members: readonly GroupMember[], creator: Group['creator']): GroupMember[] {
  return creator ? [...members, { id: 1, ...creator, status: 'is_group_owner' }] : [...members];
}

/** Those whose first name, last name or e-mail address contains the text. */
export function filterMembers(members: readonly GroupMember[], text: string) {
  const wanted = text.toLocaleLowerCase();
  return members.filter(({ first_name, last_name, email }) =>
    [first_name, last_name, email].some((field) => field?.toLocaleLowerCase().includes(wanted)),
  );
}

/** By their standing in the group. The newest come first; names are sorted by character code, missing ones last. */
export function groupMembersByStatus(members: readonly GroupMember[], order: MemberOrder) {
  const byName = (a: GroupMember, b: GroupMember) => {
    const [one, other] = [a[order], b[order]];
    if (!one || !other) return one ? -1 : other ? 1 : 0;
    return one < other ? -1 : one > other ? 1 : 0;
  };
  const sorted = members.toSorted(order === 'id' ? (a, b) => b.id - a.id : byName);
  const groups: Partial<Record<MemberStatus, GroupMember[]>> = {};
  for (const member of sorted) (groups[member.status] ??= []).push(member);
  return groups;
}
