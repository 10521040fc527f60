import { createAction } from '@reduxjs/toolkit';
import type { Values } from '../../core/forms.ts';
import type { Query } from '../../core/requests/query.ts';
import type { UserAccount } from '../records.ts';
import type { WithSignUp } from './reducer.ts';

export const SIGN_UP_FORM = 'SignUpForm';

/** The values of the form. The flags say which details the account of a social sign-in does not have yet. */
export interface SignUpData extends Values {
  needUpdateEmail: boolean;
  needUpdateBirthday: boolean;
  /** The language of the interface; absent until the list of languages has loaded. */
  locale?: string;
}
export const signUpRequest = createAction<{
  data: SignUpData;
  recaptchaToken?: string;
  /** The query of the page. Links from outside put in it what the visitor came for. */
  query: Query;
}>('SIGN_UP_REQUEST');
export const signUpSuccess = createAction('SIGN_UP_SUCCESS', (user_account: UserAccount) => ({
  payload: { data: { user_account } },
}));
/** The server has seen too many attempts: the form is sent again with a captcha. */
export const signUpRerun = createAction('SIGN_UP_RERUN', (data: { needToExecuteRecaptcha: true }) => ({
  payload: { data },
}));
export const signUpError = createAction('SIGN_UP_ERROR');

/** Asks whether an address already has an account. */
export const checkEmailIfExistRequest = createAction('CHECK_EMAIL_IF_EXIST_REQUEST', (email: string) => ({
  payload: { email },
}));
export const checkEmailIfExistSuccess = createAction('CHECK_EMAIL_IF_EXIST_SUCCESS');
/** The address has no account yet. Teachers can be warned that their school's address would be better. */
export const checkEmailIfExistError = createAction('CHECK_EMAIL_IF_EXIST_ERROR', (displayTeacherWarning?: boolean) => ({
  payload: { displayTeacherWarning },
}));

/** What the sign-up form starts with; a first social sign-in knows much of it already. */
export const setInitialValues = createAction('SET_INITIAL_VALUES', (initialValues: Values) => ({
  payload: { data: { initialValues } },
}));
/** The form completes an account that a social sign-in has made. */
export const setIsSocialLogin = createAction('SET_IS_SOCIAL_LOGIN', (isSocialLogin: boolean) => ({
  payload: { data: { isSocialLogin } },
}));
export const setAge = createAction('SET_AGE', (data: Pick<WithSignUp['signUpReducer'], 'age'>) => ({
  payload: { data },
}));
export const setIsTeacher = createAction('SET_IS_TEACHER', (data: Pick<WithSignUp['signUpReducer'], 'isTeacher'>) => ({
  payload: { data },
}));
export const cleanSignUpState = createAction('CLEAN_SIGN_UP_STATE');
