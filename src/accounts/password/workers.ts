import { navigateReplace } from '../../core/addresses/navigation.ts';
import { createNotification } from '../../core/failures/toasts.ts';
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
    async ({ email }, { apiRequest, put }) => {
      const { data } = await apiRequest<Reply>('password/request_reset', 'POST', { email });
      put(forgotPasswordSuccess());
      navigateReplace('/sign-in');
      put(createNotification({ title: data.info }));
    },
    shows('notification', forgotPasswordError),
  ),

  every(
    resetPasswordRequest,
    async ({ resetToken, password }, { apiRequest, put }) => {
      const body = { reset_token: resetToken, new_password: password };
      const { data } = await apiRequest<Reply>('password/do_reset', 'POST', body);
      put(resetPasswordSuccess());
      navigateReplace('/sign-in');
      put(createNotification({ title: data.info }));
    },
    shows('notification', resetPasswordError),
  ),
];
