/*
 * Keeps a single loading flag for the device's push registration: asking to register or deregister
 * sets it, and the success or error of either clears it. Payloads are not read, so the status
 * never reaches this state.
 */
import { createReducer, isAnyOf } from '@reduxjs/toolkit';
import {
  deregisterPushNotificationError,
  deregisterPushNotificationForDevice,
  deregisterPushNotificationSuccess,
  registerPushNotificationError,
  registerPushNotificationForDevice,
  registerPushNotificationSuccess,
} from './actions.ts';

export const appPushNotifications = createReducer({ loading: false }, (on) => {
  on.addMatcher(isAnyOf(registerPushNotificationForDevice, deregisterPushNotificationForDevice), () => ({
    loading: true,
  }));
  on.addMatcher(
    isAnyOf(
      registerPushNotificationSuccess,
      registerPushNotificationError,
      deregisterPushNotificationSuccess,
      deregisterPushNotificationError,
    ),
    () => ({ loading: false }),
  );
});
