/*
 * Exchanges a provider's credentials for either a finished sign-in or a prefilled sign-up form.
 * The server's reply decides: an existing account goes on to finishSignIn, while a newly created
 * one gets a temporary token and is described to the store before the sign-up page opens. A second
 * worker dispatches the same description again from freshly loaded user data, for a sign-up page
 * that was loaded anew. Both ways meet in describeNewAccount, so the form starts from the same
 * actions in either case.
 */
import { history } from '../../core/addresses/history.ts';
import { navigate, navigateReplace } from '../../core/addresses/navigation.ts';
import { pushToDataLayer } from '../../core/events/events.ts';
import { handleError } from '../../core/failures/errors.ts';
import type { UserData } from '../../core/records.ts';
import { COOKIE_KEYS, removeCookies } from '../../core/session/cookies.ts';
import { getAuthToken, setTemporaryToken } from '../../core/session/tokens.ts';
import { getTrackingParams } from '../../core/session/tracking.ts';
import { finishSignIn } from '../../core/user/workers.ts';
import { every, type WorkerTools } from '../../core/workers.ts';
import { getSignInReturnPath } from '../signIn/returnPath.ts';
import { setInitialValues, setIsSocialLogin } from '../signUp/actions.ts';
import {
  firstSocialVerifyRequest,
  firstVerifyError,
  firstVerifySuccess,
  resumeSocialSignUp,
  type SocialCredentials,
  setSocialLoginState,
} from './actions.ts';

/**
 * The whole object goes to setInitialValues, extra fields included; user_id also becomes the
 * userId of firstVerifySuccess.
 */
interface NewAccount {
  user_id: number;
  [field: string]: unknown;
}
interface SocialReply {
  social_authentication: { newly_created_user: boolean; auth_token: string; user_account: NewAccount };
}

export const socialWatchers = [
  every(
    firstSocialVerifyRequest,
    async (credentials, tools) => {
      // The slug is split off because the request carries it beside utm_tags, not inside them.
      const { last_page_slug, ...utm_tags } = getTrackingParams(true);
      const { data } = await tools.apiRequest<SocialReply>('public/social_authentications', 'POST', {
        social_authentication: { ...describeCredentials(credentials), utm_tags, last_page_slug },
      });
      const { newly_created_user, auth_token, user_account } = data.social_authentication;
      // Nothing is removed from the cookies on this way: the sign-up worker asks for the tracking
      // parameters again and clears the cookies once the account is complete.
      if (newly_created_user) return continueWithSignUp(auth_token, user_account, credentials, tools);
      removeCookies({ ...utm_tags, [COOKIE_KEYS.lastPageSlug]: last_page_slug });
      await finishSignIn({ data: { auth_token }, path: getSignInReturnPath(history.location) }, tools);
    },
    (failure, _credentials, { put }) => {
      put(handleError(failure, 'notification'));
      put(firstVerifyError());
    },
  ),

  every(
    resumeSocialSignUp,
    async (_none, { apiRequest, put }) => {
      const token = getAuthToken();
      // Without a token there is no account to resume, so the visitor gets the plain sign-up page
      // and no request is made.
      if (!token) return navigateReplace('/sign-up');
      const { data } = await apiRequest<UserData>('get_user_data');
      const { id = 0, first_name, last_name, email, birthday } = data;
      // A birthday is passed on only if it has a day. One with day 5 goes through whole; a missing
      // one gives undefined, so the form does not start with half a date.
      describeNewAccount(
        token,
        { user_id: id, first_name, last_name, email, birthday: birthday?.day && birthday },
        put,
      );
    },
    (failure, _none, { put, isHere }) => {
      put(handleError(failure, 'ignore'));
      // Without the account, the form asks for everything.
      if (isHere()) navigateReplace('/sign-up');
    },
  ),
];

/** Fields that are undefined are not sent. */
const describeCredentials = (credentials: SocialCredentials) => ({
  provider: credentials.provider,
  code: credentials.code,
  id_token: credentials.id_token,
  signed_request: credentials.signedRequest,
  access_token: credentials.accessToken || undefined,
  jwt_token: credentials.authenticationToken || undefined,
  is_limited_login: credentials.is_limited_login || undefined,
});

/** A new account is completed on the sign-up page, which asks for what is still missing. */
function continueWithSignUp(token: string, account: NewAccount, { user }: SocialCredentials, tools: WorkerTools) {
  const { put, isHere } = tools;
  pushToDataLayer({ event: 'registrationStudent' });
  // Facebook credentials carry no user, and Apple may send null for a name, so the account's own
  // names fill the gaps. With firstName null and an account first_name of "Ann", the form starts
  // with "Ann".
  const { firstName, lastName } = user?.name ?? {};
  const names = { first_name: firstName || account.first_name, last_name: lastName || account.last_name };
  // Cleared before the check below, so that the loading state set by the Facebook button on phones
  // also ends for somebody who has left the page.
  put(setSocialLoginState({ socialLoading: false }));
  // Whoever has gone elsewhere meanwhile is not pulled to the sign-up page, and no temporary token
  // is stored for them.
  if (!isHere()) return;
  setTemporaryToken(token);
  describeNewAccount(token, { ...account, ...names }, put);
  // With the page that was asked for.
  navigate('/sign-up', { ...(history.location.state as object), isSocial: true });
}

function describeNewAccount(token: string, account: NewAccount, put: WorkerTools['put']) {
  put(setInitialValues(account));
  put(firstVerifySuccess({ token, userId: account.user_id }));
  put(setIsSocialLogin(true));
}
