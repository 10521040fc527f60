/*
 * Signs users in with a password, a second step or a social account, and resets forgotten
 * passwords. A right password leads straight to a session token, or to a temporary token in the
 * halfway map if a second step is due; the setup, confirm and verify calls find the account by
 * that token. A reset takes two calls, linked by the set of forgetful users. All this state
 * belongs to one world, next to its accounts and sessions.
 */
import type { Context } from 'hono';
import { refuse, type SandboxApp, type SandboxEnv, userOf, viewerOf, wordFor } from '../server/request.ts';
import { type Account, endSessions, issueToken, stateOf, type World } from '../server/world.ts';
import { addNewcomer } from './newcomers.ts';

/** The code that two-step verification accepts. */
const securityCode = '123456';
/**
 * Five wrong passwords are answered with 401; from then on attempts get 429 until one brings a
 * captcha token.
 */
const triesWithoutCaptcha = 5;

/**
 * The counter covers the whole world, not one user, and a successful sign-in does not reset it.
 */
const accessOf = stateOf(() => ({
  /** Users with two-step verification, by username. */
  secondSteps: new Map<string, 'code' | 'set-up'>([
    ['noor', 'code'],
    ['lotte', 'set-up'],
  ]),
  /** Users who have given their password and not yet the code, by the token that they got for it. */
  halfway: new Map<string, Account>(),
  wrongPasswords: 0,
  /** Users who have asked for a new password. The link that would be mailed ends in `?reset_token=<username>`. */
  forgetful: new Set<string>(),
}));

/** Signing in and resetting passwords. */
export function mountSignIn(app: SandboxApp) {
  app.post('/api/v3/auth/get_token', async (c) => {
    const { email, password, recaptcha_token } = await c.req.json();
    const access = accessOf(c.get('world'));
    // This has to come before the limit is tested, or a solved captcha could not lift the block.
    if (recaptcha_token) access.wrongPasswords = 0;
    if (access.wrongPasswords >= triesWithoutCaptcha) refuse(429, { error: 'Too many attempts' });
    // Only the typed address is trimmed and lowercased, so it matches records that are stored in
    // lower case.
    const account = c.get('world').accounts.find((entry) => entry.email === String(email).trim().toLowerCase());
    if (!account || account.password !== password) {
      access.wrongPasswords++;
      const english = 'The e-mail address and password entered are incorrect, please try again';
      refuse(401, {
        info: wordFor(viewerOf(c), english, 'Dit e-mailadres en wachtwoord horen niet bij elkaar, probeer het opnieuw'),
      });
    }
    // Usernames without an entry have no second step and get a session at once.
    const step = access.secondSteps.get(account.username ?? '');
    const isTrusted = c.req.header('X-Mfa-Trusted-Device-Token') === trustedDeviceOf(account).token;
    // A trusted device skips the code, but not the set-up: lotte still has to finish that first.
    if (!step || (step === 'code' && isTrusted)) return c.json(signIn(c, account));
    // This token only leads back to the account in the halfway map. The session token follows
    // after the code is checked.
    const token = crypto.randomUUID();
    access.halfway.set(token, account);
    return c.json({ [step === 'code' ? 'mfa_required' : 'mfa_setup_required']: true, token });
  });

  app.get('/api/v3/auth/setup_mfa', (c) => {
    const { email } = halfwayOf(c);
    // The key is for display: checkCode compares with the fixed code and computes nothing from it.
    const secret = 'KATTENKWAADPELMORA234567';
    return c.json({ secret, uri: `otpauth://totp/Pelmora:${email}?secret=${secret}&issuer=Pelmora` });
  });
  app.post('/api/v3/auth/confirm_mfa', async (c) => {
    const account = halfwayOf(c);
    checkCode((await c.req.json()).totp_code);
    // Runs only after the code was accepted. From now on the next sign-in asks for a code instead
    // of a set-up, unless the device is trusted.
    accessOf(c.get('world')).secondSteps.set(account.username ?? '', 'code');
    return c.json(signIn(c, account));
  });
  app.post('/api/v3/auth/verify_mfa', async (c) => {
    const account = halfwayOf(c);
    const { totp_code, trust_device } = await c.req.json();
    checkCode(totp_code);
    // Without trust_device the spread adds nothing. With it, the browser gets the token that
    // get_token expects in the X-Mfa-Trusted-Device-Token header.
    return c.json({ ...signIn(c, account), ...(trust_device && { trusted_device: trustedDeviceOf(account) }) });
  });

  app.post('/api/v3/password/request_reset', async (c) => {
    const { email } = await c.req.json();
    const account = c.get('world').accounts.find((entry) => entry.email === String(email).trim());
    // The answer is the same for known and unknown addresses; only this set shows the difference.
    if (account) accessOf(c.get('world')).forgetful.add(account.username ?? '');
    const english = 'If we know this address, an e-mail with a link is on its way';
    return c.json({
      info: wordFor(viewerOf(c), english, 'Als we dit adres kennen, is er een e-mail met een link onderweg'),
    });
  });
  app.post('/api/v3/password/do_reset', async (c) => {
    const { reset_token, new_password } = await c.req.json();
    const account = c.get('world').accounts.find(({ username }) => username === reset_token);
    // Set.delete returns true only if the name was in the set, so this test also uses up the
    // request: following the same link again gives 422.
    if (!account || !accessOf(c.get('world')).forgetful.delete(reset_token))
      refuse(422, { error: 'This link is no longer valid' });
    account.password = new_password;
    // Sessions that began under the old password end, and the reply has no new token, so the user
    // logs in again.
    endSessions(c.get('world'), account.id);
    const english = 'Your password has been changed. You can log in with it now';
    return c.json({ info: wordFor(viewerOf(c), english, 'Je wachtwoord is veranderd. Je kunt er nu mee inloggen') });
  });

  app.post('/api/v3/public/social_authentications', async (c) => {
    const { code, access_token, jwt_token } = (await c.req.json()).social_authentication;
    // The sandbox reads the social credential as a username, whichever of the three fields it
    // comes in. A value that matches a username signs in as that user; an unknown value makes a
    // new account.
    const known = c.get('world').accounts.find(({ username }) => username === (code ?? access_token ?? jwt_token));
    // A value in the code field marks the sign-in as one from Apple, which decides whether the
    // newcomer has an e-mail address.
    const account = known ?? createNewcomer(c.get('world'), Boolean(code));
    const { id: user_id, email, first_name, last_name } = account;
    return c.json({
      social_authentication: {
        newly_created_user: !known,
        auth_token: issueToken(c.get('world'), user_id),
        user_account: { user_id, first_name, last_name, email: email || undefined },
      },
    });
  });
  app.get('/api/v3/users/access_token', (c) => c.json(signIn(c, userOf(c))));
}

const signIn = (c: Context<SandboxEnv>, { id }: Account) => ({ auth_token: issueToken(c.get('world'), id) });

/**
 * The token follows from the id, so it needs no storage: get_token computes it again and compares.
 */
const trustedDeviceOf = ({ id }: Account) => ({ token: `trusted-by-${id}` });

/**
 * Finds who gave a password earlier. As refuse does not return, callers can count on getting an
 * account.
 */
function halfwayOf(c: Context<SandboxEnv>): Account {
  const account = accessOf(c.get('world')).halfway.get(c.req.header('X-MFA-Token') ?? '');
  return account ?? refuse(403, { error: 'Start with the password' });
}

function checkCode(code: string) {
  if (code.trim() !== securityCode) refuse(401, { error: 'This code is not correct' });
}

/** Apple lets people hide their e-mail address. */
const createNewcomer = (world: World, isFromApple: boolean) =>
  addNewcomer(world, {
    first_name: 'Robin',
    last_name: 'Smit',
    email: isFromApple ? '' : 'robin@pelmora.test',
    password: crypto.randomUUID(),
    birthday: undefined,
  });
