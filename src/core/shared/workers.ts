/*
 * Ties shared actions to the server requests they cause and to what follows. Each entry of the
 * list names an action, its request, and how a failure is treated: ignored, shown as a
 * notification, or handled by a function of its own. Some entries also pass the outcome to
 * callbacks that travel with the action. The two-step sign-in requests share one header, built
 * from a cookie anew for each request.
 */
import { sendEventRequest } from '../events/events.ts';
import { handleError } from '../failures/errors.ts';
import { createNotification } from '../failures/toasts.ts';
import { responseOf } from '../requests/api.ts';
import { COOKIE_KEYS, getCookie } from '../session/cookies.ts';
import { inTurn } from '../session/inTurn.ts';
import { t } from '../translation/translation.ts';
import { type SignInReply, updateUserTheme } from '../user/actions.ts';
import { every, fetches, fetchesLatest, shows, until } from '../workers.ts';
import {
  getTFAData,
  getTFADataError,
  getTFADataSuccess,
  getUserCollections,
  getUserCollectionsError,
  getUserCollectionsSuccess,
  getUserSuggestedSubjects,
  getUserSuggestedSubjectsError,
  getUserSuggestedSubjectsSuccess,
  setTFACode,
  setTFACodeError,
  setTFACodeSuccess,
  setTheme,
} from './actions.ts';
import { selectShared } from './selectors.ts';

/**
 * A type outside this list is dropped, not sent: 'books' asks with { item_type: 'books' }, while
 * '' or 'videos' asks with {}.
 */
const collectionTypes = ['books', 'groups', 'folders'];
/** Proves the first step of a two-step sign-in. */
export const mfaHeaders = () => ({ headers: { 'X-MFA-Token': getCookie(COOKIE_KEYS.mfaAccessToken) ?? '' } });

export const sharedWatchers = [
  every(
    sendEventRequest,
    async ({ data, callback }, { apiRequest }) => {
      await apiRequest('send_event', 'POST', data);
      // Runs only once the request has succeeded, as a rejection leaves the function at the
      // `await`.
      callback?.();
    },
    shows('ignore'),
  ),

  every(
    setTheme,
    async ({ userId, selectedThemeOption }, { apiRequest, put, select }) => {
      // The address of the request needs the id, so without one nothing is sent or put.
      if (!userId) return;
      // The last choice has to reach the server last.
      await inTurn('theme', () =>
        apiRequest(`users/${userId}`, 'PUT', { user: { selected_theme: selectedThemeOption } }),
      );
      // The answer to a former choice must not bring that choice back.
      if (select(selectShared).selectedThemeOption === selectedThemeOption) put(updateUserTheme(selectedThemeOption));
    },
    shows('ignore'),
  ),

  fetches(
    getUserCollections,
    ({ type = '' }) => ['get_user_data/added_items', 'GET', collectionTypes.includes(type) ? { item_type: type } : {}],
    getUserCollectionsSuccess,
    shows('notification', getUserCollectionsError),
  ),

  fetchesLatest(
    getUserSuggestedSubjects,
    () => ['subjects/suggested_subjects'],
    getUserSuggestedSubjectsSuccess,
    shows('notification', getUserSuggestedSubjectsError),
  ),

  fetchesLatest(
    getTFAData,
    () => ['auth/setup_mfa', 'GET', {}, mfaHeaders()],
    getTFADataSuccess,
    (failure, { errorCallback }, { put }) => {
      put(handleError(failure, 'notification'));
      put(getTFADataError());
      // The caller gets the failure itself here, whereas `setTFACode` below hands over the
      // response taken from it.
      errorCallback?.(failure);
    },
  ),

  until(
    setTFACodeError,
    every(
      setTFACode,
      async ({ code, callback }, { apiRequest, put }) => {
        const { data } = await apiRequest<SignInReply>('auth/confirm_mfa', 'POST', { totp_code: code }, mfaHeaders());
        put(setTFACodeSuccess());
        put(createNotification({ title: t('notifications.tfa_success_setup') }));
        callback?.(data);
      },
      (failure, { errorCallback }, { put }) => {
        const response = responseOf(failure);
        // A 401 goes to the caller without a notification; any other failure, also one without a
        // response, is shown as a notification.
        if (response?.status === 401) errorCallback?.(response);
        else put(handleError(failure, 'notification'));
        // Put after either branch; `until` above is given this same action.
        put(setTFACodeError());
      },
    ),
  ),
];
