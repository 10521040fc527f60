import { history } from '../../core/addresses/history.ts';
import { navigateReplace } from '../../core/addresses/navigation.ts';
import { pushToDataLayer } from '../../core/events/events.ts';
import { handleError } from '../../core/failures/errors.ts';
import type { WithForms } from '../../core/forms.ts';
import { RequestFailure, responseOf, statusOf } from '../../core/requests/api.ts';
import type { Query } from '../../core/requests/query.ts';
import { COOKIE_KEYS, removeCookies } from '../../core/session/cookies.ts';
import { setKnownUserId } from '../../core/session/knownUser.ts';
import { findOrigin } from '../../core/session/origin.ts';
import { announceSignIn } from '../../core/session/session.ts';
import { removeTemporaryToken, setAccessToken, setTemporaryToken } from '../../core/session/tokens.ts';
import { getTrackingParams, pickUtmParams } from '../../core/session/tracking.ts';
import { keepWantedPage } from '../../core/user/wantedPage.ts';
import { every, type WorkerTools } from '../../core/workers.ts';
import type { UserAccount } from '../records.ts';
import { isFormShown, markField, showRefusal } from '../refusals.ts';
import { getUserDetailsSuccess } from '../settings/actions.ts';
import { selectSignIn } from '../signIn/selectors.ts';
import { openFirstPage } from '../steps/finishSignUpSteps.ts';
import {
  checkEmailIfExistError,
  checkEmailIfExistRequest,
  checkEmailIfExistSuccess,
  SIGN_UP_FORM,
  type SignUpData,
  signUpError,
  signUpRequest,
  signUpRerun,
  signUpSuccess,
} from './actions.ts';
import { type EnteredDate, formatBirthday } from './birthday.ts';
import { selectAccountId, selectSignsUpAsTeacher, selectSignUp } from './selectors.ts';

interface SignUpReply {
  auth_token?: string;
  user_account: UserAccount;
}

export const signUpWatchers = [
  every(
    signUpRequest,
    async ({ data, recaptchaToken, query }, tools) => {
      const { put, select } = tools;
      const isTeacher = select(selectSignsUpAsTeacher);
      const origin = getTrackingParams(true);
      const utm_tags = pickUtmParams(origin);
      const { token, user_account } = await sendAccount(data, tools, {
        marketing_email_preference: Boolean(data.marketing_email_preference),
        recaptcha_token: recaptchaToken,
        utm_tags,
        last_page_slug: origin.last_page_slug,
        source: describeSource(query),
      });

      if (!token) throw new RequestFailure();
      // Once the sign-in is announced, the page that was asked for waits for nobody.
      const from = findOrigin(history.location.state);
      // No `await` from here on: with a token the user counts as signed in, and the sign-up page would send them home
      // before the last line does.
      setAccessToken(token);
      announceSignIn();
      removeTemporaryToken();
      put(signUpSuccess(user_account));
      pushToDataLayer({ event: isTeacher ? 'registrationTeacher' : 'registrationStudent' });
      if (data.locale) pushToDataLayer({ event: 'locale', status: 'fromRegistration', locale: data.locale });
      if (isTeacher) put(getUserDetailsSuccess({ is_teacher: true }));
      removeCookies({ ...utm_tags, [COOKIE_KEYS.lastPageSlug]: true });
      const userId = select(selectAccountId);
      if (userId) setKnownUserId(userId);
      // A page that somebody else had open is none for a new user.
      if (from && !from.state?.owner) keepWantedPage(from);
      if (user_account.needs_to_fill_education_details === false) openFirstPage();
      else navigateReplace('/sign-up/education-details');
    },
    (failure, { data }, tools) => {
      const status = statusOf(failure);
      if (status === 429 && isFormShown(SIGN_UP_FORM, tools))
        return tools.put(signUpRerun({ needToExecuteRecaptcha: true }));
      if (status === 409) showRefusal(failure, SIGN_UP_FORM, data, tools);
      else tools.put(handleError(failure, 'notification'));
      if (status === 422) markField(SIGN_UP_FORM, 'email', data.email, tools);
      tools.put(signUpError());
    },
  ),

  every(
    checkEmailIfExistRequest,
    async ({ email }, tools) => {
      await tools.apiRequest('public/user_accounts/find_by_email', 'POST', { email });
      if (isStillAsked(email, tools)) markField(SIGN_UP_FORM, 'email', email, tools);
      tools.put(checkEmailIfExistSuccess());
    },
    (failure, { email }, tools) => {
      tools.put(handleError(failure, 'ignore'));
      const isFlagged = responseOf(failure)?.data.flagged_email === true;
      if (isStillAsked(email, tools)) tools.put(checkEmailIfExistError(isFlagged));
    },
  ),
];

/**
 * Not when the address has been edited since, nor while the form is being sent: then it finds the account that it has
 * just made.
 */
function isStillAsked(email: string, { select }: WorkerTools) {
  const present = select((state: WithForms) => state.form[SIGN_UP_FORM]?.values.email);
  return present === email && !select(selectSignUp).loading;
}

/** Makes the account, or completes the one that a social sign-in has made. */
async function sendAccount(data: SignUpData, { apiRequest, select }: WorkerTools, rest: object) {
  const { token, userId } = select(selectSignIn);
  const { first_name, last_name, email, password, locale } = data;
  const user = {
    first_name,
    last_name,
    is_teacher: select(selectSignsUpAsTeacher),
    birthday: data.needUpdateBirthday ? formatBirthday(data as EnteredDate) : undefined,
    parent_email: data.parent_email || undefined,
    locale_code: locale,
  };
  if (!token) {
    const body = { user_account: { ...user, email, password }, ...rest };
    const { data: reply } = await apiRequest<Required<SignUpReply>>('public/user_accounts', 'POST', body);
    return { token: reply.auth_token, user_account: reply.user_account };
  }
  const body = { user: { ...user, account: data.needUpdateEmail ? { email } : undefined }, ...rest };
  const { data: reply } = await apiRequest<SignUpReply>(`users/${userId}`, 'PUT', body);
  // The next request is sent with this token. A temporary one does not sign the visitor in yet.
  setTemporaryToken(reply.auth_token || token);
  const { data: access } = await apiRequest<{ auth_token: string }>('users/access_token');
  return { token: access.auth_token, user_account: reply.user_account };
}

/** What the server calls the page, by the first part of its address. */
const sourceTypes = new Map([
  ['lists', 'list'],
  ['topics', 'topic'],
  ['full_exams', 'full_exam'],
  ['quizzes', 'user_quiz'],
]);

/** The page that made a visitor sign up. */
function describeSource({ type, id }: Query) {
  if (typeof type === 'string' && type && id) return { type: sourceTypes.get(type) ?? type, id };
}
