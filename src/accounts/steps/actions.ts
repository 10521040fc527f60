/*
 * Defines the form name and the actions through which the pages of the last sign-up steps talk to
 * their workers.
 */
import { createAction } from '@reduxjs/toolkit';
import type { Values } from '../../core/forms.ts';
import type { Motivation } from '../records.ts';

export const PERSONAL_INFO_FORM = 'UpdatePersonalInfoForm';

export const getMotivationsDataRequest = createAction('GET_MOTIVATION_DATA_REQUEST');
export const getMotivationDataSuccess = createAction('GET_MOTIVATION_DATA_SUCCESS', (motivationData: Motivation[]) => ({
  payload: { motivationData },
}));
export const getMotivationDataError = createAction('GET_MOTIVATION_DATA_ERROR');
export const selectMotivation = createAction('SELECT_MOTIVATION', (motivationId: number) => ({
  payload: { motivationId },
}));

/**
 * The id only selects the account in the address of the request; the worker does not put it into
 * the body. The token is absent unless a captcha has been solved.
 */
export const updatePersonalInfoRequest = createAction(
  'UPDATE_PERSONAL_INFO_REQUEST',
  (data: Values & { id: number }, recaptchaToken?: string) => ({ payload: { data, recaptchaToken } }),
);
export const updatePersonalInfoSuccess = createAction('UPDATE_PERSONAL_INFO_SUCCESS');
export const updatePersonalInfoError = createAction('UPDATE_PERSONAL_INFO_ERROR');
