import { decodeText } from '../core/addresses/routing.ts';
import type { PublicUser } from '../core/records.ts';
import { truncateText } from '../core/text/titles.ts';
import type { GroupMember } from './records.ts';

/** Short records of people lack one of the two names, or both. */
export const getFullName = ({ first_name, last_name }: Pick<PublicUser, 'first_name' | 'last_name'>) =>
  [first_name, last_name].filter(Boolean).join(' ');

/** Somebody in a list of members. Who has given no name goes by that of the profile: not everybody may see the address. */
export const getMemberName = (member: GroupMember) =>
  truncateText(getFullName(member) || decodeText(member.public_profile_url?.split('/').pop() ?? ''));

/** Short records also lack the whole name and the address of the profile. */
export const completeNames = (person: PublicUser): PublicUser => ({
  ...person,
  name: getFullName(person) || person.name,
  public_profile_url: person.public_profile_name ? `/${person.public_profile_name}` : person.public_profile_url,
});
