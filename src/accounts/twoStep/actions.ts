import { createAction } from '@reduxjs/toolkit';
import type { ApiError } from '../../core/requests/api.ts';

/** The server's answer when the password is right, but a second step is needed. */
export interface TwoStepDemand {
  mfa_required?: boolean;
  mfa_setup_required?: boolean;
  /** Proves that the password was right. */
  token?: string;
}

export const executeTFA = createAction('EXECUTE_TFA', (data: TwoStepDemand) => ({ payload: { data } }));

/** `errorCallback` receives the answer to a wrong code. */
export const verifyTFACodeRequest = createAction<{
  code: string;
  trustDevice: boolean;
  path: string;
  errorCallback?: (response: { status: number; data: ApiError }) => void;
}>('VERIFY_TFA_CODE_REQUEST');
export const verifyTFACodeSuccess = createAction('VERIFY_TFA_CODE_SUCCESS');
export const verifyTFACodeError = createAction('VERIFY_TFA_CODE_ERROR');
