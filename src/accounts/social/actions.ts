import { createAction } from '@reduxjs/toolkit';

export const SOCIAL_PROVIDERS = { facebook: 'facebook', apple: 'apple' } as const;

/** What a provider returns after a sign-in. */
export interface SocialCredentials {
  provider: keyof typeof SOCIAL_PROVIDERS;
  code?: string;
  id_token?: string;
  /** Apple sends the name only at the first sign-in. */
  user?: { name?: { firstName?: string | null; lastName?: string | null } };
  accessToken?: string;
  signedRequest?: string;
  authenticationToken?: string;
  is_limited_login?: boolean;
}

export const firstSocialVerifyRequest = createAction<SocialCredentials>('FIRST_VERIFY_REQUEST');
/** A new account that still has to be completed by signing up. */
export const firstVerifySuccess = createAction('FIRST_VERIFY_SUCCESS', (data: { token: string; userId: number }) => ({
  payload: { data },
}));
/** The sign-up page was loaded anew before the new account was complete. */
export const resumeSocialSignUp = createAction('RESUME_SOCIAL_SIGN_UP');
export const firstVerifyError = createAction('FIRST_VERIFY_ERROR');
export const setSocialLoginState = createAction('SET_SOCIAL_LOGIN_STATE', (data: { socialLoading: boolean }) => ({
  payload: { data },
}));
