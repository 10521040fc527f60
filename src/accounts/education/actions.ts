import { createAction } from '@reduxjs/toolkit';
import type { Values } from '../../core/forms.ts';
import type { EducationType, School } from '../records.ts';
import type { UserDetails } from '../settings/records.ts';
import type { WithSignUp } from '../signUp/reducer.ts';

export const SIGN_UP_EDUCATION_FORM = 'SignUpEducationForm';
type EducationInfo = Partial<WithSignUp['signUpReducer']>;

/**
 * Loads the stored choice as the initial values of the form. With `updateEducationForm` the class is asked for again.
 */
export const getUserEducationDetails = createAction(
  'GET_USER_EDUCATION_DETAILS',
  (userDetails: UserDetails, updateEducationForm = false) => ({ payload: { userDetails, updateEducationForm } }),
);
export const getUserEducationDetailsError = createAction('GET_USER_EDUCATION_DETAILS_ERROR');
export const setEducationInitialInfo = createAction('SET_EDUCATION_INITIAL_INFO', (data: EducationInfo) => ({
  payload: { data },
}));

export const setEducationInfo = createAction('SET_EDUCATION_INFO', (data: EducationInfo) => ({ payload: { data } }));
export const clearEducationFormField = createAction('CLEAR_EDUCATION_FORM_FIELD');

/** The types of education of the chosen country. */
export const getEducationTypes = createAction('GET_EDUCATION_TYPE_REQUEST');
export const getEducationTypesSuccess = createAction(
  'GET_EDUCATION_TYPE_SUCCESS',
  (data: { education_types: EducationType[] }) => ({ payload: { data } }),
);
export const getEducationTypesError = createAction('GET_EDUCATION_TYPE_ERROR');

export const getSchoolsRequest = createAction<{ q: string }>('GET_SCHOOLS_REQUEST');
export const getSchoolsSuccess = createAction('GET_SCHOOLS_SUCCESS', (data: { schools: School[] }) => ({
  payload: { data },
}));
export const getSchoolsError = createAction('GET_SCHOOLS_ERROR');

/** Saves the form. On the settings page the user stays there; during sign-up the next step opens. */
export const saveEducationDetailsRequest = createAction(
  'SAVE_EDUCATION_DETAILS_REQUEST',
  (data: Values & { locale?: string }, page: 'settingsPage' | '' = '') => ({ payload: { data, page } }),
);
export const saveEducationDetailsSuccess = createAction('SAVE_EDUCATION_DETAILS_SUCCESS');
export const saveEducationDetailsError = createAction('SAVE_EDUCATION_DETAILS_ERROR');
