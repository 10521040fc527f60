import { history } from '../addresses/history.ts';
import { navigateReplace } from '../addresses/navigation.ts';
import { IS_NATIVE } from '../device/native.ts';
import { pushToDataLayer } from '../events/events.ts';
import { setReportedUser } from '../failures/errorReporting.ts';
import { handleError, setError } from '../failures/errors.ts';
import {
  deregisterPushNotificationError,
  deregisterPushNotificationForDevice,
  deregisterPushNotificationSuccess,
  registerPushNotificationForDevice,
} from '../push/actions.ts';
import type { UserData } from '../records.ts';
import { statusOf } from '../requests/api.ts';
import { COOKIE_KEYS, isHttps, setCookie } from '../session/cookies.ts';
import { forgetUser } from '../session/session.ts';
import { getLocalStorageItem } from '../session/storage.ts';
import { removeMfaAccessToken, removeTemporaryToken, setAccessToken } from '../session/tokens.ts';
import { setKnownUserId } from '../session/unsentAnswers.ts';
import { localizePath } from '../translation/languages.ts';
import { every, shows, type WorkerTools, within } from '../workers.ts';
import {
  getUserData,
  getUserDataError,
  getUserDataSuccess,
  handleStepsAfterLogin,
  loginSuccess,
  logout,
  type SignInReply,
} from './actions.ts';
import { findOwedStep } from './owedStep.ts';

const monthMs = 2_592_000_000;
/** A server that does not answer must not keep the user signed in. */
const patienceMs = 3000;

export const userWatchers = [
  every(
    getUserData,
    async ({ navigateFromSignUpPage }, { apiRequest, put }) => {
      const { data } = await apiRequest<UserData>('get_user_data');
      setReportedUser(data.id);
      if (data.id) setKnownUserId(data.id);
      put(getUserDataSuccess(data));
      const step = findOwedStep(data, navigateFromSignUpPage);
      // When that page is open already, its address may have a query that it needs.
      if (step && history.location.pathname !== localizePath(step)) navigateReplace(step);
    },
    (failure, _payload, { put }) => {
      // The session has already been renewed or ended.
      if (statusOf(failure) === 401) return;
      put(handleError(failure, 'full-blocking'));
      put(getUserDataError());
      put(setError(failure));
    },
  ),

  every(
    loginSuccess,
    async ({ token }) => {
      setAccessToken(token);
      removeTemporaryToken();
      removeMfaAccessToken();
      pushToDataLayer({ event: 'successfulLogin' });
    },
    shows('ignore'),
  ),

  every(handleStepsAfterLogin, finishSignIn, shows('ignore')),

  every(
    logout,
    async ({ route }, tools) => {
      const deviceToken = getLocalStorageItem('deviceToken');
      if (IS_NATIVE && deviceToken && getLocalStorageItem('deviceTokenStatus') === 'registered')
        await stopPushMessages(deviceToken, tools);
      // The user is signed out on this device, whatever the server answers.
      const answer = tools.apiRequest('auth/invalidate_token', 'POST').catch(() => {});
      await within(patienceMs, answer, undefined);
      forgetUser();
      if (route) history.replace(route);
      else navigateReplace('/sign-in');
    },
    shows('ignore', getUserDataError),
  ),
];

/** What follows on every sign-in, whichever way it came. */
export async function finishSignIn({ data, path }: { data: SignInReply; path?: string }, { put }: WorkerTools) {
  const deviceToken = getLocalStorageItem('deviceToken');
  put(loginSuccess(data.auth_token));
  const { token, expires_at } = data.trusted_device ?? {};
  if (token) setDeviceTrustToken(token, expires_at);
  navigateReplace(path || '/');
  if (IS_NATIVE && deviceToken) put(registerPushNotificationForDevice(deviceToken));
}

/** Without a valid end the device stays trusted for 30 days. */
export function setDeviceTrustToken(token: string, expiresAt?: string) {
  const end = Date.parse(expiresAt ?? '');
  const expires = new Date(Number.isNaN(end) ? Date.now() + monthMs : end);
  setCookie(COOKIE_KEYS.deviceTrustToken, token, { expires, secure: isHttps() });
}

/** Needs the session, so it comes before signing out. Without it the next user would get messages for this one. */
async function stopPushMessages(deviceToken: string, { put, take }: WorkerTools) {
  const answer = take(deregisterPushNotificationSuccess, deregisterPushNotificationError);
  put(deregisterPushNotificationForDevice(deviceToken, 'shouldRestore'));
  await within(patienceMs, answer, undefined);
}
