/*
 * Sends a device's push token to the server, or has it removed, with one watcher for each action.
 * Both take the same path: the request, then the status stored on the device, then the success
 * action. On failure the error is handled first and an error action follows, which ends the
 * reducer's loading state too.
 */
import { handleError } from '../failures/errors.ts';
import { getLocalStorageItem, setLocalStorageItem } from '../session/storage.ts';
import { every } from '../workers.ts';
import {
  deregisterPushNotificationError,
  deregisterPushNotificationForDevice,
  deregisterPushNotificationSuccess,
  type PushStatus,
  registerPushNotificationError,
  registerPushNotificationForDevice,
  registerPushNotificationSuccess,
} from './actions.ts';

export const pushWatchers = [
  every(
    registerPushNotificationForDevice,
    async ({ deviceToken }, { apiRequest, put }) => {
      await apiRequest('/users/notification_devices', 'POST', { notification_device: { token: deviceToken } });
      // Comes after the awaited request, so a refused one leaves the stored status as it was.
      keepStatus(deviceToken, 'registered');
      put(registerPushNotificationSuccess());
    },
    (failure, { ignoreError }, { put }) => {
      // The action creator sets `ignoreError` to true by default, so only a caller that passes
      // false gets a notification.
      put(handleError(failure, ignoreError ? 'ignore' : 'notification'));
      put(registerPushNotificationError());
    },
  ),

  every(
    deregisterPushNotificationForDevice,
    async ({ deviceToken, status }, { apiRequest, put }) => {
      await apiRequest('/users/notification_devices/remove', 'DELETE', { token: deviceToken });
      keepStatus(deviceToken, status);
      put(deregisterPushNotificationSuccess(status));
    },
    (failure, { ignoreError }, { put }) => {
      put(handleError(failure, ignoreError ? 'ignore' : 'notification'));
      put(deregisterPushNotificationError());
    },
  ),
];

/** The status belongs to the device's present token: a late answer about a replaced one must not change it. */
function keepStatus(deviceToken: string, status: PushStatus) {
  if (getLocalStorageItem('deviceToken') === deviceToken) setLocalStorageItem('deviceTokenStatus', status);
}
