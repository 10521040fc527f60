/*
 * Sends the code of the second sign-in step to the server and finishes the sign-in with the
 * answer.
 */
import { handleError } from '../../core/failures/errors.ts';
import { responseOf } from '../../core/requests/api.ts';
import { mfaHeaders } from '../../core/shared/workers.ts';
import type { SignInReply } from '../../core/user/actions.ts';
import { finishSignIn } from '../../core/user/workers.ts';
import { every, until } from '../../core/workers.ts';
import { verifyTFACodeError, verifyTFACodeRequest, verifyTFACodeSuccess } from './actions.ts';

export const twoStepWatchers = [
  // Whoever has left the form does not want to be signed in any more.
  until(
    verifyTFACodeError,
    every(
      verifyTFACodeRequest,
      async ({ code, trustDevice, path }, tools) => {
        const body = { totp_code: code, trust_device: trustDevice };
        const { data } = await tools.apiRequest<SignInReply>('auth/verify_mfa', 'POST', body, mfaHeaders());
        // The success action waits for this, so it is not sent when finishing the sign-in throws.
        await finishSignIn({ data, path }, tools);
        tools.put(verifyTFACodeSuccess());
      },
      (failure, { errorCallback }, { put }) => {
        const response = responseOf(failure);
        // A 401 goes to the form, if the sender gave a callback. Any other failure, including one
        // without a response, becomes a notification.
        if (response?.status === 401) errorCallback?.(response);
        else put(handleError(failure, 'notification'));
        put(verifyTFACodeError());
      },
    ),
  ),
];
