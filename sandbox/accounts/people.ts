/*
 * Builds the people of the sandbox and the tokens by which they are recognised. `person` supplies
 * a complete account, and `createSchool` varies it with overrides for teachers, for people with
 * details to fill in and for a generated class. Numbers tie accounts, tokens and the exported
 * `classmateIds` together, so they have to stay unique. `publicUser` goes the other way and
 * reduces an account to what others may see.
 */
import type { PublicUser } from '../../src/core/records.ts';
import type { Viewer } from '../server/request.ts';
import type { Account } from '../server/world.ts';

/**
 * These objects are shared by the accounts that use them. Another locale is given by replacing the
 * object, as Sem's is, since writing into it would change everybody's.
 */
const english = { code: 'en-GB', language: { code: 'en' } };
const dutch = { code: 'nl-NL', language: { code: 'nl' } };
const netherlands = { code: 'nl', name: 'Nederland' };

export const person = (
  id: number,
  first: string,
  last: string,
  profile_color: string,
  rest: Partial<Account>,
): Account => ({
  id,
  password: 'welcome',
  email: `${first.toLowerCase()}@pelmora.test`,
  username: first.toLowerCase(),
  public_profile_name: first.toLowerCase(),
  first_name: first,
  last_name: last,
  full_name: `${first} ${last}`,
  profile_image: { image_url: null, profile_color, profile_letter: first[0] },
  locale: english,
  country: netherlands,
  is_teacher: false,
  formatted_grade: 'vwo 3',
  can_access_qna: true,
  can_see_lessons: true,
  can_use_chat: true,
  viewed_one_off_explanation_blocks: ['onboarding_user', 'onboarding_qna', 'onboarding_live_battle'],
  groups: [],
  streak: { count: 4, is_active: true },
  birthday: { day: 12, month: 5, year: 2010 },
  ...rest,
});

/**
 * The state of somebody who has only just begun. Spreading it copies references, so these accounts
 * start with one and the same `streak` object: a new streak has to be assigned, not written into
 * it.
 */
export const student = {
  formatted_grade: undefined,
  streak: { count: 0, is_active: false },
  needs_to_choose_referrer: true,
  hide_onboarding: false,
};
const teacher = { ...student, is_teacher: true };

/** The class of Emma and Sem. Their numbers leave room for newcomers. */
const firstClassmateId = 101;
/**
 * The position decides number and colour: Daan is 101 and Isa, the eighteenth, 118. Add new names
 * at the end, or those after them get other numbers.
 */
const classmates = [
  ['Daan', 'de Boer'],
  ['Yasmin', 'El Amrani'],
  ['Bram', 'van den Heuvel-Oosterhuis'],
  ['Lina', 'Kaya'],
  ['Finn', 'Peters'],
  ['Zoë', 'Dijkstra'],
  ['Mohamed', 'Aziz'],
  ['Sara', 'Willems'],
  ['Thijs', 'Smits'],
  ['Nina', 'Kowalska'],
  ['Jayden', 'Pinas'],
  ['Fenna', 'Hoekstra'],
  ['Aleksander', 'Nowak'],
  ['Roos', 'Schouten'],
  ['Levi', 'Cohen'],
  ['Anna-Sophie', 'ter Haar'],
  ['Bo', 'Li'],
  ['Isa', 'Martens'],
];
/**
 * Handed out in turn. Zoë has index 5, and 5 % 5 is 0, so she gets the first colour again.
 */
const colors = ['#8952da', '#29b966', '#20b6f8', '#ff9900', '#ff4548'];
/**
 * Also used in providers.ts, to keep the class out of the window where a user is chosen.
 */
export const classmateIds = classmates.map((_, index) => firstClassmateId + index);

/**
 * A small invented school, and Jasper, a tutor of the service. Every password is "welcome", and "<username>-token" is a valid token of each person. Numbers
 * 5 to 8 still have details to fill in.
 */
export function createSchool() {
  // Emma has no overrides and so shows the defaults of `person`: a pupil with an active streak of
  // 4 and nothing left to fill in.
  const accounts = [
    person(1, 'Emma', 'de Vries', '#8952da', {}),
    person(2, 'Sem', 'Bakker', '#29b966', { locale: dutch, streak: { count: 6, is_active: false } }),
    person(3, 'Noor', 'Jansen', '#20b6f8', { is_teacher: true, formatted_grade: undefined }),
    person(4, 'Lotte', 'Visser', '#ff9900', { locale: dutch, is_teacher: true, formatted_grade: undefined }),
    person(5, 'Fresh', 'Mulder', '#ff4548', { ...student, needs_to_fill_education_details: true }),
    person(6, 'Milan', 'Postma', '#29b966', { needs_to_fill_personal_info_details: true, birthday: undefined }),
    person(7, 'Tess', 'Hendriks', '#8952da', {
      ...teacher,
      needs_to_choose_referrer: false,
      needs_to_verify_email: true,
    }),
    person(8, 'Ruben', 'Kok', '#20b6f8', {
      ...teacher,
      needs_to_fill_education_details: true,
      needs_to_verify_email: true,
    }),
    ...classmates.map(([first = '', last = ''], index) =>
      person(firstClassmateId + index, first, last, colors[index % colors.length] ?? '', {
        profile_image:
          first === 'Daan'
            ? { image_url: '/pictures/portrait-daan.svg' }
            : { profile_letter: first[0], profile_color: colors[index % colors.length] },
      }),
    ),
  ];
  // Number 201 lies well beyond the class, which leaves room for more classmates.
  accounts.push(person(201, 'Jasper', 'Smeets', '#8952da', { ...teacher, needs_to_choose_referrer: false }));
  // `emma-token` leads to user 1. Since the username is the first name in lower case, two people
  // with the same first name would share a token, and the later one would take it.
  const tokens = new Map(accounts.map(({ id, username }) => [`${username}-token`, { userId: id }]));
  return { accounts, tokens };
}

/** Somebody as others see them. */
export function publicUser({ world }: Viewer, userId: number | undefined): PublicUser | undefined {
  // An undefined or unknown number matches no account, and the result is then undefined, which
  // callers have to expect.
  const account = world.accounts.find(({ id }) => id === userId);
  if (!account) return;
  // Fields are picked by name, so the password, e-mail address and birthday stay behind. A field
  // new to the account is not shown to others until it is added here.
  const { id, first_name, last_name, username, public_profile_name, profile_image } = account;
  const name = `${first_name} ${last_name}`;
  return {
    id,
    name,
    first_name,
    last_name,
    username,
    public_profile_name,
    public_profile_url: `/${public_profile_name}`,
    profile_image,
  };
}
