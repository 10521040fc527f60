import { createReducer } from '@reduxjs/toolkit';
import { loginSuccess } from '../../core/user/actions.ts';
import { cleanSignUpState } from '../signUp/actions.ts';
import {
  firstSocialVerifyRequest,
  firstVerifyError,
  firstVerifySuccess,
  setSocialLoginState,
} from '../social/actions.ts';
import { executeTFA, verifyTFACodeError, verifyTFACodeRequest, verifyTFACodeSuccess } from '../twoStep/actions.ts';
import { executeCaptcha, loginError, loginRequest } from './actions.ts';

export interface WithSignIn {
  signInReducer: {
    loading: boolean;
    socialLoading: boolean;
    /** The access token and the user of a social sign-up that is not yet completed. */
    token: string;
    userId: number | null;
    /** Changes with every captcha that the server asks for: true, 2, 3 … */
    needToExecuteRecaptcha: boolean | number;
    loadingVerifyTFA: boolean;
    /** The second step that is awaited: a code, or setting it up. */
    executeTFA: '' | 'validation' | 'setup';
  };
}
const initialState: WithSignIn['signInReducer'] = {
  loading: false,
  socialLoading: false,
  token: '',
  userId: null,
  needToExecuteRecaptcha: false,
  loadingVerifyTFA: false,
  executeTFA: '',
};

export const signInReducer = createReducer(initialState, (on) => {
  on.addCase(loginRequest, (state) => {
    state.loading = true;
    // So that the screen notices when the server asks for the same second step again.
    state.executeTFA = '';
  });
  on.addCase(loginSuccess, (state) => {
    const { needToExecuteRecaptcha, loadingVerifyTFA } = state;
    return { ...initialState, needToExecuteRecaptcha, loadingVerifyTFA };
  });
  on.addCase(loginError, (state) => {
    state.loading = false;
    state.needToExecuteRecaptcha = false;
  });
  on.addCase(executeCaptcha, (state) => {
    state.loading = false;
    state.needToExecuteRecaptcha = state.needToExecuteRecaptcha ? Number(state.needToExecuteRecaptcha) + 1 : true;
  });

  on.addCase(firstSocialVerifyRequest, (state) => {
    state.socialLoading = true;
  });
  on.addCase(firstVerifySuccess, (state, { payload }) => ({
    ...state,
    ...payload.data,
    loading: false,
    socialLoading: false,
  }));
  on.addCase(firstVerifyError, (state) => {
    state.socialLoading = false;
  });
  on.addCase(cleanSignUpState, () => initialState);
  on.addCase(setSocialLoginState, (state, { payload }) => ({ ...state, ...payload.data }));

  on.addCase(executeTFA, (state, { payload: { data } }) => {
    state.executeTFA = data.mfa_required ? 'validation' : data.mfa_setup_required ? 'setup' : '';
  });
  on.addCase(verifyTFACodeRequest, (state) => {
    state.loadingVerifyTFA = true;
  });
  on.addCase(verifyTFACodeSuccess, (state) => {
    state.loadingVerifyTFA = false;
  });
  on.addCase(verifyTFACodeError, (state) => {
    state.loadingVerifyTFA = false;
  });
});
