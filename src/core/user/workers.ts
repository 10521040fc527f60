import { history } from '../addresses/history.ts';
import { navigateReplace } from '../addresses/navigation.ts';
import { IS_NATIVE } from '../device/native.ts';
import { pushToDataLayer } from '../events/events.ts';
import { setReportedUser } from '../failures/errorReporting.ts';
import { handleError, setError } from '../failures/errors.ts';
import { createNotification } from '../failures/toasts.ts';
import { hasKeptWork, listSubjects } from '../outbox/folders.ts';
import { untilHandedOver } from '../outbox/handOver.ts';
import { askForUser, untilUserIsNamed } from '../outbox/waiting.ts';
import {
  deregisterPushNotificationError,
  deregisterPushNotificationForDevice,
  deregisterPushNotificationSuccess,
  registerPushNotificationForDevice,
} from '../push/actions.ts';
import type { UserData } from '../records.ts';
import { RequestFailure, statusOf } from '../requests/api.ts';
import { isAppRetired } from '../requests/versions.ts';
import { COOKIE_KEYS, isHttps, setCookie } from '../session/cookies.ts';
import { setKnownUserId } from '../session/knownUser.ts';
import { findOrigin } from '../session/origin.ts';
import { announceSignIn, collectTypedText, currentSession, forgetUser } from '../session/session.ts';
import { getLocalStorageItem } from '../session/storage.ts';
import { isLoggedIn, removeMfaAccessToken, removeTemporaryToken, setAccessToken } from '../session/tokens.ts';
import { localizePath } from '../translation/languages.ts';
import { t } from '../translation/translation.ts';
import { every, shows, type WorkerTools, within } from '../workers.ts';
import {
  getUserData,
  getUserDataError,
  getUserDataSuccess,
  handleStepsAfterLogin,
  loginSuccess,
  logout,
  nameUser,
  questionLogout,
  type SignInReply,
} from './actions.ts';
import { findOwedStep } from './owedStep.ts';
import { selectUser } from './selectors.ts';
import { keepWantedPage } from './wantedPage.ts';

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
      if (!step || history.location.pathname === localizePath(step)) return;
      keepWantedPage(history.location);
      navigateReplace(step);
    },
    (failure, _payload, { put, select }) => {
      const hasSessionEnded = statusOf(failure) === 401 && !isLoggedIn();
      if (hasSessionEnded || isAppRetired()) return;
      // What is known of the user stays, and so does the page.
      if (select(selectUser).id) return put(getUserDataError());
      put(handleError(failure, 'full-blocking'));
      put(getUserDataError());
      put(setError(failure));
    },
  ),

  every(nameUser, (_none, tools) => askForUser(tools), shows('ignore')),

  every(
    loginSuccess,
    async ({ token }) => {
      setAccessToken(token);
      announceSignIn();
      removeMfaAccessToken();
      pushToDataLayer({ event: 'successfulLogin' });
    },
    shows('ignore'),
  ),

  every(handleStepsAfterLogin, finishSignIn, shows('notification')),

  every(
    logout,
    async ({ route, isAsked }, tools) => {
      const session = currentSession();
      if (!isAsked) {
        await within(patienceMs, untilAllIsSent(), undefined);
        if (hasKeptWork()) return tools.put(questionLogout({ route }));
      }
      const deviceToken = getLocalStorageItem('deviceToken');
      if (IS_NATIVE && deviceToken && getLocalStorageItem('deviceTokenStatus') === 'registered')
        await stopPushMessages(deviceToken, tools);
      // The user is signed out on this device, whatever the server answers.
      const answer = tools.apiRequest('auth/invalidate_token', 'POST').catch(() => {});
      await within(patienceMs, answer, undefined);
      // Meanwhile the server may have ended the session, and somebody else may have signed in.
      if (session !== currentSession() && isLoggedIn()) return;
      forgetUser();
      if (route) history.replace(route);
      else navigateReplace('/sign-in');
    },
    shows('ignore', getUserDataError),
  ),
];

/** Also what is being typed, in whatever tab. Without the session it could not be sent any more. */
async function untilAllIsSent() {
  const wait = () => new Promise((resolve) => setTimeout(resolve, 100));
  collectTypedText();
  await untilHandedOver();
  do await wait();
  while (listSubjects().length);
}

/** What follows on every sign-in, whichever way it came. */
export async function finishSignIn({ data, path }: { data: SignInReply; path?: string }, tools: WorkerTools) {
  const { put } = tools;
  if (!data.auth_token) throw new RequestFailure();
  // That of a sign-up which has not been completed would be sent in place of the new one.
  removeTemporaryToken();
  const from = findOrigin(history.location.state);
  const owner = from?.state?.owner;
  const leadsBack = path && (!owner || (await isUser(owner, data.auth_token, tools)));
  const deviceToken = getLocalStorageItem('deviceToken');
  put(loginSuccess(data.auth_token));
  if (!isLoggedIn()) return put(createNotification({ title: t('sign_in.cookies_blocked'), error: true }));
  const { token, expires_at } = data.trusted_device ?? {};
  if (token) setDeviceTrustToken(token, expires_at);
  if (leadsBack) navigateReplace(path, from?.state ?? {});
  else navigateReplace('/');
  if (IS_NATIVE && deviceToken) put(registerPushNotificationForDevice(deviceToken));
  if (!leadsBack) return;
  // The page may not ask who it is, and still keep what is written there.
  if (owner) setKnownUserId(owner);
  else await untilUserIsNamed(tools);
}

/** A page that somebody had open opens again only for the same user. */
async function isUser(owner: string, token: string, { apiRequest }: WorkerTools) {
  const reply = apiRequest<UserData>('get_user_data', 'GET', {}, { headers: { 'X-Auth-Token': token } });
  return reply.then(
    ({ data }) => String(data.id) === owner,
    () => false,
  );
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
