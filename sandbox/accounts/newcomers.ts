import { groupsOf } from '../groups/store.ts';
import { type Account, numbersFrom, type World } from '../server/world.ts';
import { person, student } from './people.ts';

/** Between those with details to fill in and the class. */
const nextUserId = numbersFrom(9);

/** Adds somebody who has just signed up, and still has details to fill in. */
export function addNewcomer(world: World, { first_name = '', last_name = '', ...rest }: Partial<Account>): Account {
  const id = nextUserId(world);
  const account = person(id, first_name, last_name, '#29b966', {
    ...student,
    username: `newcomer${id}`,
    public_profile_name: `newcomer${id}`,
    needs_to_fill_education_details: true,
    needs_to_verify_email: rest.is_teacher,
    new_user: true,
    ...rest,
  });
  world.accounts.push(account);
  // The invitations that were mailed to the address.
  const invited = groupsOf(world).flatMap(({ members }) => members.filter(({ email }) => email === account.email));
  for (const member of invited) Object.assign(member, { userId: id, email: undefined });
  return account;
}
