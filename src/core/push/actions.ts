import { createAction } from '@reduxjs/toolkit';

export type PushStatus = 'registered' | 'deregistered' | 'shouldRestore';

/** Tells the server where to send this device's push messages. */
export const registerPushNotificationForDevice = createAction(
  'REGISTER_PUSH_NOTIFICATION_REQUEST',
  (deviceToken: string, ignoreError = true) => ({ payload: { deviceToken, ignoreError } }),
);
/** Ends the push messages to this device; `status` says why, and with it whether the next sign-in restores them. */
export const deregisterPushNotificationForDevice = createAction(
  'DEREGISTER_PUSH_NOTIFICATION_REQUEST',
  (deviceToken: string, status: PushStatus = 'deregistered', ignoreError = true) => ({
    payload: { deviceToken, status, ignoreError },
  }),
);
export const registerPushNotificationSuccess = createAction('REGISTER_PUSH_NOTIFICATION_SUCCESS');
export const registerPushNotificationError = createAction('REGISTER_PUSH_NOTIFICATION_ERROR');
export const deregisterPushNotificationSuccess = createAction(
  'DEREGISTER_PUSH_NOTIFICATION_SUCCESS',
  (status: PushStatus) => ({ payload: { status } }),
);
export const deregisterPushNotificationError = createAction('DEREGISTER_PUSH_NOTIFICATION_ERROR');
