/*
 * Carries out the requests of the account settings, from the user's details to the notification
 * preferences. A watcher ties an action to its work and to a handler that takes over when the work
 * fails. Results go back through the store: to the reducer, the forms and the user's record. The
 * order of steps matters in several runs: the server has to accept a change before the page acts
 * on it, and what the page is about to lose is read beforehand.
 */
import { navigateReplace } from '../../core/addresses/navigation.ts';
import { pushToDataLayer } from '../../core/events/events.ts';
import { handleError, handleErrorWithMessage } from '../../core/failures/errors.ts';
import { createNotification } from '../../core/failures/toasts.ts';
import { changeFormField, noteSaved, setSubmitErrors, type WithForms } from '../../core/forms.ts';
import { responseOf, statusOf } from '../../core/requests/api.ts';
import { inTurn } from '../../core/session/inTurn.ts';
import { forgetUser } from '../../core/session/session.ts';
import { setAccessToken } from '../../core/session/tokens.ts';
import { dispatch } from '../../core/storeAccess.ts';
import { switchLanguage } from '../../core/translation/switchLanguage.ts';
import { fetchAllTexts, t } from '../../core/translation/translation.ts';
import { getUserData, updateUserDataLocale } from '../../core/user/actions.ts';
import { selectUser } from '../../core/user/selectors.ts';
import { every, fetchesLatest, latest, shows, type WorkerTools } from '../../core/workers.ts';
import { markField } from '../refusals.ts';
import { toPublicName } from '../shared/validation.ts';
import { selectAccountId } from '../signUp/selectors.ts';
import {
  CHANGE_PASSWORD_FORM,
  changePasswordError,
  changePasswordRequest,
  changePasswordSuccess,
  changePersonalDataError,
  changePersonalDataRequest,
  changePersonalDataSuccess,
  checkPublicName,
  checkPublicNameRes,
  deleteAccount,
  deleteAccountError,
  deleteAccountSuccess,
  getNotificationPreferences,
  getNotificationPreferencesError,
  getNotificationPreferencesSuccess,
  getUserDetails,
  getUserDetailsError,
  getUserDetailsSuccess,
  PERSONAL_INFORMATION_FORM,
  updateNotificationPreferences,
  updateNotificationPreferencesError,
  updateNotificationPreferencesSuccess,
  updateUserLocale,
} from './actions.ts';
import type { UserDetails } from './records.ts';

export const settingsWatchers = [
  latest(
    getUserDetails,
    async (_display, { apiRequest, put, select }) => {
      const { data } = await apiRequest<{ user: UserDetails }>(`users/${select(selectAccountId)}`);
      put(getUserDetailsSuccess(data.user));
    },
    (failure, { display }, tools) => shows(display, getUserDetailsError)(failure, undefined, tools),
  ),

  latest(
    checkPublicName,
    async ({ username }, tools) => {
      // An answer without a failure means that the name is taken, so the message goes to the
      // field. The server is asked about the converted name, not about the text as typed.
      await tools.apiRequest('users/exists', 'GET', { user_name: toPublicName(username) }, { mayBeEmpty: true });
      judgeName(username, tools, t('profile_settings.user_name_exist_notification'));
    },
    (failure, { username }, tools) => {
      // 404 means that nobody has the name.
      if (statusOf(failure) !== 404) tools.put(handleError(failure, 'notification'));
      // Failures other than 404 also end here with false, so a check that could not be made does
      // not hold up the field.
      judgeName(username, tools, false);
    },
  ),

  every(
    changePersonalDataRequest,
    async ({ first_name, last_name, username }, { apiRequest, put, select }) => {
      // The check of the name converts it in the same way, so the name that was checked is the one
      // that is saved.
      const user = { first_name, last_name, username: toPublicName(username) };
      await apiRequest(`users/${select(selectUser).id}`, 'PUT', { user });
      // The form would otherwise take the name for one that is still to be saved.
      if (user.username !== username && select(selectTypedName) === username)
        put(changeFormField(PERSONAL_INFORMATION_FORM, 'username', user.username));
      // Noted with the converted name, after the field has taken it over, so that an untouched
      // form agrees with what was saved.
      put(noteSaved(PERSONAL_INFORMATION_FORM, user));
      put(changePersonalDataSuccess());
      put(getUserData());
      put(createNotification({ title: t('general.saved_changes') }));
    },
    shows('notification', changePersonalDataError),
  ),

  every(
    changePasswordRequest,
    async ({ newPassword, oldPassword }, { apiRequest, put, select }) => {
      const body = { user: { account: { password: newPassword, current_password: oldPassword } } };
      const { data } = await apiRequest<{ auth_token: string }>(`users/${select(selectUser).id}`, 'PUT', body);
      // The token from the answer has to be in place before getUserData leads to the next request.
      setAccessToken(data.auth_token);
      put(changePasswordSuccess());
      put(getUserData());
      put(createNotification({ title: t('profile_settings.password_changed_notification') }));
    },
    (failure, { newPassword, oldPassword }, tools) => {
      // A failure may come without an answer from the server; status and data are then undefined.
      const { status, data } = responseOf(failure) ?? {};
      // When the server gives no text, true takes its place, so the field can still be marked.
      const message = data?.error || true;
      // A 403 is laid to the old password and a 422 to the new one.
      if (status === 403) markField(CHANGE_PASSWORD_FORM, 'oldPassword', oldPassword, tools, message);
      else if (status === 422) markField(CHANGE_PASSWORD_FORM, 'newPassword', newPassword, tools, message);
      tools.put(handleError(failure, 'ignore'));
      // Lowers the loading flag and leaves the dialog open.
      tools.put(changePasswordError());
    },
  ),

  every(
    deleteAccount,
    async ({ password }, { apiRequest, put, select }) => {
      await apiRequest(`users/${select(selectUser).id}`, 'DELETE', { password });
      // This has to come before forgetUser, which ends the run; afterwards put can no longer be
      // relied on, hence the plain dispatch below.
      put(deleteAccountSuccess());
      forgetUser();
      navigateReplace('/');
      // This run has ended with its user.
      dispatch(createNotification({ title: t('profile_settings.deleted_account_notification') }));
    },
    (failure, _payload, { put }) => {
      // This text is meant for status 403 and is passed along with that code.
      const message = t('profile_settings.confirm_delete_account.error_message');
      put(handleErrorWithMessage(failure, { code: 403, message }));
      put(deleteAccountError());
    },
  ),

  every(
    updateUserLocale,
    async ({ language, locale }, { apiRequest, put, select, isHere }) => {
      // Without its texts, the language would change on the next page.
      await fetchAllTexts(locale);
      // The server has to accept the language before the page switches. If it refuses, the page
      // stays in the old language and errorCallback runs.
      await apiRequest(`users/${select(selectUser).id}`, 'PUT', { user: { locale_code: locale } });
      // Read before switchLanguage, since the page begins anew there and the typed values would be
      // gone.
      const form = select(selectPersonalInfo);
      await switchLanguage(language, locale);
      // The page has begun anew, and what was typed there is still to be saved.
      if (form && isHere()) {
        // The values return as changes, field by field, so that they still count as unsaved input.
        for (const [field, value] of Object.entries(form.values))
          put(changeFormField(PERSONAL_INFORMATION_FORM, field, value));
        put(setSubmitErrors(PERSONAL_INFORMATION_FORM, form.submitErrors));
      }
      put(updateUserDataLocale({ code: locale, language: { code: language } }));
      // With its names and hints in the new language.
      put(getUserData());
      pushToDataLayer({ event: 'locale', status: 'fromProfileSettings', locale });
    },
    (failure, { errorCallback }, { put }) => {
      put(handleError(failure, 'notification'));
      errorCallback();
    },
  ),

  fetchesLatest(
    getNotificationPreferences,
    () => ['users/notification_preferences'],
    getNotificationPreferencesSuccess,
    shows('page-blocking', getNotificationPreferencesError),
  ),

  every(
    updateNotificationPreferences,
    async (change, { apiRequest, put }) => {
      const { status, term, section } = change;
      // The key of the queue below names a single switch, such as notifications/news/email, so a
      // change to one switch does not wait for another switch.
      const preference = { enabled: status, term, channel: section };
      // What a switch was last turned to has to reach the server last.
      await inTurn(`notifications/${term}/${section}`, () =>
        apiRequest('users/notification_preferences/toggle', 'PATCH', { user_notification_preference: preference }),
      );
      // The whole change goes back, because the reducer finds the switch by term and section and
      // takes status as the saved position.
      put(updateNotificationPreferencesSuccess(change));
    },
    (failure, change, { put }) => {
      put(handleError(failure, 'notification'));
      // The reducer counts this as an answer too. Without it the count would not reach zero, and
      // the switch would stay where it was turned.
      put(updateNotificationPreferencesError(change));
    },
  ),
];

/**
 * The result is undefined while the form has no state, which is why the readers check for it.
 */
const selectPersonalInfo = (state: WithForms) => state.form[PERSONAL_INFORMATION_FORM];
const selectTypedName = (state: WithForms) => selectPersonalInfo(state)?.values.username;

/** When another name has been typed meanwhile, its own check is still to come. */
function judgeName(username: string, tools: WorkerTools, message: string | false) {
  // If the answer for 'ann' comes when the field holds 'anna', nothing is marked and the loading
  // flag stays up until the check of 'anna' is answered.
  if (tools.select(selectTypedName) !== username) return;
  markField(PERSONAL_INFORMATION_FORM, 'username', username, tools, message);
  tools.put(checkPublicNameRes());
}
