import { createAction } from '@reduxjs/toolkit';

/** What the sign-up form starts with; a first social sign-in knows much of it already. */
export const setInitialValues = createAction('SET_INITIAL_VALUES', (initialValues: Record<string, unknown>) => ({
  payload: { data: { initialValues } },
}));
/** The form completes an account that a social sign-in has made. */
export const setIsSocialLogin = createAction('SET_IS_SOCIAL_LOGIN', (isSocialLogin: boolean) => ({
  payload: { data: { isSocialLogin } },
}));
