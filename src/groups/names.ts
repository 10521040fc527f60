import type { PublicUser } from '../core/records.ts';

/** Short records of people lack one of the two names, or both. */
export const getFullName = ({ first_name, last_name }: Pick<PublicUser, 'first_name' | 'last_name'>) =>
  [first_name, last_name].filter(Boolean).join(' ');

/** Short records also lack the whole name and the address of the profile. */
export const completeNames = (person: PublicUser): PublicUser => ({
  ...person,
  name: getFullName(person) || person.name,
  public_profile_url: person.public_profile_name ? `/${person.public_profile_name}` : person.public_profile_url,
});
