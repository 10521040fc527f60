import { createAction } from '@reduxjs/toolkit';
import type { UserDetails } from './records.ts';

export const getUserDetails = createAction('GET_USER_DETAILS');
/** The overview of groups reacts to the same action type, and empties its own record of a user. */
export const getUserDetailsSuccess = createAction('GET_USER_DETAILS_SUCCESS', (userDetails?: UserDetails) => ({
  payload: { userDetails },
}));
export const getUserDetailsError = createAction('GET_USER_DETAILS_ERROR');
