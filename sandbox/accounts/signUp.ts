/*
 * Creates accounts, confirms their addresses, offers the choices for the education form and
 * changes or shows profiles. Accounts are the shared objects in the world and are changed in
 * place, while school details live in a separate map by user id. The large update call hands each
 * part of its body to a helper: e-mail, password, education or personal fields. The education
 * helper also derives the grade shown on a profile, using the ids that typesOf builds.
 */
import type { Context } from 'hono';
import type { UserDetails } from '../../src/accounts/settings/records.ts';
import { visit } from '../lists/store.ts';
import { countUnapproved } from '../quizzes/communityStore.ts';
import { refuse, type SandboxApp, type SandboxEnv, userOf, viewerOf, wordFor } from '../server/request.ts';
import { type Account, endSessions, issueToken, stateOf, type World } from '../server/world.ts';
import { achievementsOf } from '../streaks/feature.ts';
import { addNewcomer } from './newcomers.ts';
import { countries, schools, typesOf } from './schoolSystems.ts';

/**
 * How long the change from teacher to student takes after the reply has gone out.
 */
const conversionMs = 1500;

/** Where each user learns or teaches. */
const detailsOf = stateOf(() => {
  const [school] = schools;
  const atSchool = { country_id: 1, education_type_id: 11, school_id: school?.id, school_name: school?.name };
  // These ids must fit the Dutch plan: type 11 is Voortgezet onderwijs, 115 is Vwo / gymnasium and
  // 1152 its third class. Reordering that plan would move these pupils elsewhere.
  const pupil = { ...atSchool, school_track_id: 115, grade_id: 1152 };
  return new Map<number, UserDetails>([
    [1, pupil],
    [2, pupil],
    [3, atSchool],
    [4, atSchool],
  ]);
});

const motivations = [
  ['advert', 'An advert', 'Een advertentie'],
  ['apple', 'My teacher', 'Mijn docent'],
  ['backpack', 'Somebody in my class', 'Iemand uit mijn klas'],
  ['family_picture', 'My parents', 'Mijn ouders'],
  ['mug', 'A search on the internet', 'Zoeken op internet'],
  ['other', 'Something else', 'Iets anders'],
] as const;

/** New accounts, the steps that follow, and changes of an account. */
export function mountSignUp(app: SandboxApp) {
  app.post('/api/v3/public/user_accounts', async (c) => {
    const { user_account, source } = await c.req.json();
    // Tested before anything is created, so a duplicate address leaves no account behind.
    if (findByEmail(c, user_account.email)) refuse(409, { field: 'email' });
    const account = addNewcomer(c.get('world'), readPerson(user_account));
    // The item that a visitor came from is the first one on the home page.
    if (source) visit(c.get('world'), account.id, { type: source.type, id: Number(source.id) });
    return c.json({ auth_token: issueToken(c.get('world'), account.id), user_account: describeAccount(account) });
  });
  app.post('/api/v3/public/user_accounts/find_by_email', async (c) => {
    const { email } = await c.req.json();
    // Success means that the address is taken. A free one gives 404, and then flagged_email tells
    // whether its domain starts with one of three large mail services.
    if (findByEmail(c, email)) return c.json({});
    return refuse(404, { flagged_email: /@(gmail|hotmail|outlook)\./.test(email) });
  });
  // The link that would be mailed is /confirm-email?user_account_id=<id>&confirmation_token=<username>.
  app.post('/api/v3/public/user_accounts/:id/confirm_email', async (c) => {
    const { confirmation_token } = await c.req.json();
    const account = c.get('world').accounts.find(({ id }) => id === Number(c.req.param('id')));
    // Without an account the optional chain gives undefined, so an unknown id is refused as well.
    // So is a link that has been used, because the flag is false by then.
    if (!account?.needs_to_verify_email || account.username !== confirmation_token) refuse(422, {});
    account.needs_to_verify_email = false;
    return c.json({});
  });

  app.get('/api/v3/countries', (c) => c.json({ countries }));
  app.get('/api/v3/countries/:id/education_types', (c) =>
    c.json({ education_types: typesOf(Number(c.req.param('id'))) }),
  );
  app.get('/api/v3/countries/:id/schools', (c) => {
    const wanted = (c.req.query('q') ?? '').toLowerCase();
    // Names contain the town, so a search for a town works too. Without q all 40 schools match,
    // and the first ten are those of Utrecht and Amersfoort.
    return c.json({ schools: schools.filter(({ name }) => name.toLowerCase().includes(wanted)).slice(0, 10) });
  });

  app.get('/api/v3/motivations', (c) => {
    // The id is the position in the list and starts at 0.
    const toRecord = ([image, english, dutch]: (typeof motivations)[number], id: number) => ({
      id,
      image,
      title: wordFor(viewerOf(c), english, dutch),
    });
    return c.json({ motivations: motivations.map(toRecord) });
  });
  app.post('/api/v3/motivations/:id/select', (c) => {
    // The choice itself is not kept; the call only stops the question from coming back.
    userOf(c).needs_to_choose_referrer = false;
    return c.json({});
  });

  app.get('/api/v3/users/:id{[0-9]+}', (c) => {
    const { id, is_teacher, new_user } = userOf(c);
    // True from two unapproved questions on.
    const has_too_many_unapproved_questions = countUnapproved(c.get('world'), id) >= 2;
    // Users who have not filled in their education have no entry. Spreading undefined adds no
    // fields, so the reply then holds just the other three.
    const details = detailsOf(c.get('world')).get(id);
    return c.json({ user: { ...details, is_teacher, new_user, has_too_many_unapproved_questions } });
  });
  app.put('/api/v3/users/:id{[0-9]+}', async (c) => {
    const account = userOf(c);
    const { user = {}, ...personal } = await c.req.json();
    // Everything that needs its own treatment is taken out, so that only plain record fields reach
    // Object.assign below. Personal fields can come beside user in the body or inside it.
    const { account: login, selected_theme, education_type_id, username, ...rest } = user;
    const { preferred_profile_color, remote_profile_image_url, ...fields } = rest;
    // These two can refuse, so they run before the other fields are set: a wrong password leaves
    // names, picture and theme as they were.
    if (login?.email) changeEmail(c, account, login);
    if (login?.password) changePassword(c.get('world'), account, login);
    if (username) Object.assign(account, { username, public_profile_name: username });
    // Compared with undefined, unlike its neighbours, so that null also gets through and replaces
    // the picture. The spread keeps the chosen colour.
    if (remote_profile_image_url !== undefined)
      account.profile_image = { ...account.profile_image, image_url: remote_profile_image_url };
    if (preferred_profile_color)
      account.profile_image = { ...account.profile_image, profile_color: preferred_profile_color };
    if (selected_theme) account.theme = { selected_theme };
    // An education form brings school and grade ids, which belong in the details map. The else
    // keeps them from being copied onto the account.
    if (education_type_id) changeEducation(c, account, user);
    else Object.assign(account, readPerson({ ...fields, ...personal }));
    // Derived from both names, so it is made again after either may have changed.
    account.full_name = `${account.first_name} ${account.last_name}`;
    // Looks only at a first name beside user in the body; one inside user does not clear the flag.
    if (personal.first_name) account.needs_to_fill_personal_info_details = false;
    // A password change has just ended all sessions of this user, so the reply needs a fresh
    // token.
    return c.json({ auth_token: issueToken(c.get('world'), account.id), user_account: describeAccount(account) });
  });
  app.post('/api/v3/users/:id/resend_confirmation_email', (c) => c.body(null, 204));
  app.post('/api/v3/users/:id/downgrade_teacher', (c) => {
    const account = userOf(c);
    const student = { is_teacher: false, needs_to_verify_email: false, needs_to_fill_education_details: true };
    // The reply goes out at once and the account changes 1.5 seconds later, so a client that reads
    // it straight away still sees a teacher.
    setTimeout(() => Object.assign(account, student), conversionMs);
    return c.body(null, 204);
  });

  app.get('/api/v3/public/users/:username', (c) => {
    const account = c.get('world').accounts.find(({ username }) => username === c.req.param('username'));
    if (!account) return refuse(404, { error: 'Nobody has this name' });
    const { id, username, first_name, last_name, public_profile_name, profile_image, formatted_grade } = account;
    // Compares the objects themselves, which works because the signed-in user is the same object
    // as the one in accounts. Without a user this is false.
    const is_own_profile = c.get('user') === account;
    const birthday = is_own_profile ? account.birthday : undefined;
    // User 201 is presented as a tutor whose achievements cannot be seen. The undefined birthday
    // of somebody else drops out of the JSON.
    return c.json({
      user: {
        id,
        username,
        first_name,
        last_name,
        public_profile_name,
        profile_image,
        formatted_grade,
        birthday,
        is_own_profile,
        can_see_achievements: id !== 201,
        tutor: id === 201,
        highlighted_achievement: achievementsOf(viewerOf(c), id).find(({ highlighted }) => highlighted),
      },
    });
  });
}

const findByEmail = (c: Context<SandboxEnv>, email = '') =>
  c.get('world').accounts.find((account) => account.email === email.trim().toLowerCase());

const describeAccount = ({ id, is_teacher, needs_to_fill_education_details }: Account) => ({
  user_id: id,
  is_teacher,
  needs_to_fill_education_details,
});

/** The servers take a birthday as a date and a language by its code, and give both in parts. */
function readPerson({
  birthday,
  locale_code,
  ...fields
}: Omit<Partial<Account>, 'birthday'> & { birthday?: string; locale_code?: string }): Partial<Account> {
  // The first two letters are the language: "nl-BE" gives "nl". fields is a new object from the
  // destructuring, so the caller's input stays unchanged.
  if (locale_code) fields.locale = { code: locale_code, language: { code: locale_code.slice(0, 2) } };
  // The key is left out instead of set to undefined, so that Object.assign keeps a birthday that
  // is already stored.
  if (!birthday) return fields;
  // Expects year, month and day with hyphens. Number removes leading zeros, so "09" becomes 9, and
  // months count from 1.
  const [year, month, day] = birthday.split('-').map(Number);
  return { ...fields, birthday: { day, month, year } };
}

function changeEmail(c: Context<SandboxEnv>, account: Account, login: { email: string; current_password?: string }) {
  // Users of a social sign-in have no password yet.
  if (account.email && login.current_password !== account.password) refuse(403, { error: 'This is not your password' });
  if (findByEmail(c, login.email)) refuse(409, { field: 'email', error: 'This e-mail address is already in use' });
  account.email = login.email;
}

function changePassword(world: World, account: Account, login: { password: string; current_password?: string }) {
  if (login.current_password !== account.password) refuse(403, { error: 'This is not your password' });
  // Five characters are refused and six are enough. The current password is tested first, so a
  // wrong one gives 403 whatever the length of the new one.
  if (login.password.length < 6) refuse(422, { error: 'Choose a longer password' });
  account.password = login.password;
  // The reply brings a new token.
  endSessions(world, account.id);
}

function changeEducation(c: Context<SandboxEnv>, account: Account, details: UserDetails) {
  const school_name = schools.find(({ id }) => id === details.school_id)?.name;
  // Replaces the earlier details as a whole, so the form has to send every field. The name found
  // by id goes last and wins over one in the body.
  detailsOf(c.get('world')).set(account.id, { ...details, school_name });
  // typesOf builds new records at each call, so they can be compared by id but not as objects.
  const type = typesOf(details.country_id ?? 1).find(({ id }) => id === details.education_type_id);
  const level = type?.options?.find(({ school_track_id }) => school_track_id === details.school_track_id);
  const year = level?.options?.find(({ grade_id }) => grade_id === details.grade_id);
  // For 115 and 1152 this gives "Vwo / gymnasium 3". A type without levels, such as University,
  // gives an empty text, which becomes undefined.
  account.formatted_grade = [level?.title, year?.title].filter(Boolean).join(' ') || undefined;
  account.needs_to_fill_education_details = false;
}
