/*
 * Sends the two password requests to the server and, once one has succeeded, ends its loading
 * state, leads the user to the sign-in page and shows the server's reply as a notification. The
 * first request also hands the origin found in the history state to keepOrigin, and the second
 * passes on what findKeptOrigin returns.
 */
import { history } from '../../core/addresses/history.ts';
import { navigateReplace } from '../../core/addresses/navigation.ts';
import { createNotification } from '../../core/failures/toasts.ts';
import { findKeptOrigin, findOrigin, keepOrigin } from '../../core/session/origin.ts';
import { every, shows } from '../../core/workers.ts';
import {
  forgotPasswordError,
  forgotPasswordRequest,
  forgotPasswordSuccess,
  resetPasswordError,
  resetPasswordRequest,
  resetPasswordSuccess,
} from './actions.ts';

/** A message for the user, in the user's language. */
interface Reply {
  info: string;
}

export const passwordWatchers = [
  every(
    forgotPasswordRequest,
    async ({ email }, { apiRequest, put, isHere }) => {
      const { data } = await apiRequest<Reply>('password/request_reset', 'POST', { email });
      put(forgotPasswordSuccess());
      // The query and state travel on to the sign-in page, so replacing the form's address doesn't
      // lose them.
      const { search, state } = history.location;
      keepOrigin(findOrigin(state));
      if (isHere()) navigateReplace(`/sign-in${search}`, state as object);
      put(createNotification({ title: data.info }));
    },
    shows('notification', forgotPasswordError),
  ),

  every(
    resetPasswordRequest,
    async ({ resetToken, password }, { apiRequest, put, isHere }) => {
      const body = { reset_token: resetToken, new_password: password };
      const { data } = await apiRequest<Reply>('password/do_reset', 'POST', body);
      put(resetPasswordSuccess());
      // Only the navigation depends on isHere; the notification is sent either way.
      if (isHere()) navigateReplace('/sign-in', { from: findKeptOrigin() });
      put(createNotification({ title: data.info }));
    },
    shows('notification', resetPasswordError),
  ),
];
