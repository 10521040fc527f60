import { getAbsoluteUrl } from '../../core/addresses/links.ts';
import { IS_IOS, IS_NATIVE, native } from '../../core/device/native.ts';
import { APPLE_CLIENT_ID } from '../../core/settings.ts';
import { type FacebookAnswer, loadApple, loadFacebook } from '../providers.ts';
import type { SocialCredentials } from './actions.ts';

/**
 * Apple's error codes for what users do on purpose: closing the window, or pressing the button again while it is open.
 */
const ownDecisions = ['popup_closed_by_user', 'user_trigger_new_signin_flow'];

/** Lets somebody sign in with Apple. Resolves with nothing when they gave up. */
export async function askApple(): Promise<SocialCredentials | undefined> {
  if (IS_NATIVE) return askAppleOnPhone();
  const apple = await loadApple();
  try {
    const { authorization, user } = await apple.auth.signIn();
    return { provider: 'apple', code: authorization.code, id_token: authorization.id_token, user };
  } catch (failure) {
    if (!ownDecisions.includes((failure as { error?: string })?.error ?? '')) throw failure;
  }
}

async function askAppleOnPhone(): Promise<SocialCredentials | undefined> {
  try {
    const { response } = await native.appleSignIn.authorize({
      clientId: APPLE_CLIENT_ID,
      redirectURI: getAbsoluteUrl('/sign-in'),
      scopes: 'email name',
    });
    return {
      provider: 'apple',
      code: response.authorizationCode,
      id_token: response.identityToken,
      user: { name: { firstName: response.givenName, lastName: response.familyName } },
    };
  } catch {
    // The phone has already shown the error, and does not distinguish it from a cancelled sign-in.
  }
}

/** Lets somebody sign in with Facebook. Resolves with nothing when they gave up. */
export async function askFacebook(): Promise<SocialCredentials | undefined> {
  if (IS_NATIVE) return askFacebookOnPhone();
  const facebook = await loadFacebook();
  const { authResponse } = await new Promise<FacebookAnswer>((resolve) =>
    facebook.login(resolve, { scope: 'public_profile,email' }),
  );
  const { accessToken, signedRequest } = authResponse ?? {};
  if (accessToken && signedRequest) return { provider: 'facebook', accessToken, signedRequest };
}

async function askFacebookOnPhone(): Promise<SocialCredentials | undefined> {
  const { accessToken } = await native.facebookLogin.login({ permissions: ['public_profile', 'email'] });
  if (!accessToken) return;
  // iOS has only Facebook's limited login, with another kind of token.
  const proof = IS_IOS ? { authenticationToken: accessToken.token } : { accessToken: accessToken.token };
  return { provider: 'facebook', ...proof, is_limited_login: IS_IOS };
}
