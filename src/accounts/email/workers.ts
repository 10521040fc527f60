/*
 * Does the server work behind the e-mail actions: sending the link again, confirming an address,
 * checking and changing it, and turning a teacher into a student. Each watcher pairs an action
 * with a worker and a handler for its failure; the workers report back by putting further actions,
 * marking form fields or navigating. After a change of the user on the server, the record in the
 * store is renewed, either by `getUserData` or with a record that was just fetched.
 */
import { navigateReplace } from '../../core/addresses/navigation.ts';
import { handleError, handleErrorWithMessage } from '../../core/failures/errors.ts';
import { createNotification } from '../../core/failures/toasts.ts';
import type { UserData } from '../../core/records.ts';
import { responseOf, statusOf } from '../../core/requests/api.ts';
import { setAccessToken } from '../../core/session/tokens.ts';
import { t } from '../../core/translation/translation.ts';
import { getUserData, getUserDataSuccess } from '../../core/user/actions.ts';
import { selectUser } from '../../core/user/selectors.ts';
import { every, shows, until } from '../../core/workers.ts';
import { markField } from '../refusals.ts';
import { getUserDetailsSuccess } from '../settings/actions.ts';
import { cleanSignUpState } from '../signUp/actions.ts';
import { selectAccountId } from '../signUp/selectors.ts';
import { openFirstPage } from '../steps/finishSignUpSteps.ts';
import {
  CHANGE_EMAIL_FORM,
  changeEmailError,
  changeEmailRequest,
  changeEmailSuccess,
  checkEmailRequest,
  confirmEmailRequest,
  downgradeTeacher,
  downgradeTeacherError,
  resendEmailVerification,
  resendEmailVerificationError,
  resendEmailVerificationSuccess,
} from './actions.ts';

/**
 * The pause in milliseconds before each look at the user record during a downgrade.
 */
const pollMs = 1000;

export const emailWatchers = [
  every(
    resendEmailVerification,
    async ({ userId, email }, { apiRequest, put }) => {
      await apiRequest(`users/${userId}/resend_confirmation_email`, 'POST');
      put(resendEmailVerificationSuccess());
      put(getUserData());
      put(createNotification({ title: t('lists.teacher_validation.resend_message', { email }) }));
    },
    shows('notification', resendEmailVerificationError),
  ),

  every(
    confirmEmailRequest,
    async ({ accountId, confirmationToken }, { apiRequest, isHere }) => {
      // The link may be forged: an id with slashes would lead to another path of the server.
      if (!/^[\w-]+$/.test(accountId) || !confirmationToken) throw new Error('Not a link that confirms an address');
      const body = { confirmation_token: confirmationToken };
      await apiRequest(`public/user_accounts/${accountId}/confirm_email`, 'POST', body);
      // Checked after the request, since the user may have moved on while it ran; the failure
      // handler asks the same before it navigates.
      if (isHere()) navigateReplace('/success-email-verification');
    },
    (failure, _payload, { put, isHere }) => {
      put(handleError(failure, 'ignore'));
      if (isHere()) navigateReplace('/');
      put(createNotification({ title: t('lists.teacher_validation.error_message'), error: true }));
    },
  ),

  every(
    checkEmailRequest,
    async ({ email }, tools) => {
      // The meaning of the outcome is turned round here: a successful answer says that an account
      // has this address, so the field gets an error, while a 404 is the good case.
      await tools.apiRequest('public/user_accounts/find_by_email', 'POST', { email });
      markField(CHANGE_EMAIL_FORM, 'email', email, tools, t('profile_settings.email_exist_notification'));
    },
    (failure, { email }, tools) => {
      // 404 means that nobody uses the address.
      if (statusOf(failure) !== 404) tools.put(handleError(failure, 'notification'));
      // Runs after failures other than 404 too, so a check that could not be made does not report
      // the address as taken.
      markField(CHANGE_EMAIL_FORM, 'email', email, tools, false);
    },
  ),

  every(
    changeEmailRequest,
    async ({ email, password }, { apiRequest, put, select }) => {
      const body = { user: { account: { email, current_password: password } } };
      const { data } = await apiRequest<{ auth_token: string }>(`users/${select(selectUser).id}`, 'PUT', body);
      // The answer brings a new token. It is set before `getUserData` is put, so that the reload
      // can already use it.
      setAccessToken(data.auth_token);
      put(changeEmailSuccess());
      put(getUserData());
      put(createNotification({ title: t('profile_settings.email_changed_notification') }));
    },
    (failure, { password }, tools) => {
      // A failure without a response, such as a lost connection, gives status 0 and an empty
      // message. The password field is then left unmarked, but the failure is still reported and
      // `changeEmailError` still follows.
      const { status = 0, data } = responseOf(failure) ?? {};
      const message = data?.error ?? '';
      if (message) markField(CHANGE_EMAIL_FORM, 'password', password, tools, message);
      // With a message of its own, or a wrong password would show the page for missing rights.
      tools.put(handleErrorWithMessage(failure, { code: status, message }));
      tools.put(changeEmailError());
    },
  ),

  // The server needs a while. The user's record shows when it is done.
  until(
    downgradeTeacherError,
    every(
      downgradeTeacher,
      async (_none, { apiRequest, put, select }) => {
        await apiRequest(`users/${select(selectAccountId)}/downgrade_teacher`, 'POST');
        // The loop waits first and asks afterwards, so the first look comes one pause after the
        // server has accepted the request. If the record says true, true and then false, there are
        // three requests after three pauses. A failed request leaves the loop through the failure
        // handler.
        let user: UserData;
        do {
          await new Promise((resolve) => setTimeout(resolve, pollMs));
          user = (await apiRequest<UserData>('get_user_data')).data;
        } while (user.needs_to_verify_email);
        // The data of the former teacher is outdated.
        put(cleanSignUpState());
        put(getUserDetailsSuccess());
        // The last polled record is stored as it is, without another request, and before
        // navigation, so that the next page finds the new role in the store.
        put(getUserDataSuccess(user));
        if (user.needs_to_fill_education_details) navigateReplace('/update-education-details');
        else openFirstPage();
      },
      shows('notification', downgradeTeacherError),
    ),
  ),
];
