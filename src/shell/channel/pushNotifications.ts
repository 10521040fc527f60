import type { Dispatch } from '@reduxjs/toolkit';
import { isWebAddress } from '../../core/addresses/links.ts';
import { navigate } from '../../core/addresses/navigation.ts';
import { PRIMARY_PURPLE } from '../../core/constants.ts';
import { IS_ANDROID, native, type PushMessage } from '../../core/device/native.ts';
import { openOutside } from '../../core/device/platform.ts';
import { EVENT_NAMES, sendEventRequest } from '../../core/events/events.ts';
import { deregisterPushNotificationForDevice, registerPushNotificationForDevice } from '../../core/push/actions.ts';
import { randomInt } from '../../core/random.ts';
import { getLocalStorageItem, setLocalStorageItem } from '../../core/session/storage.ts';
import { isLoggedIn } from '../../core/session/tokens.ts';
import { getUserData } from '../../core/user/actions.ts';
import { updateNotificationStatus } from '../notifications/actions.ts';

const channelId = 'default_channel';
const smallIcon = 'notification_icon';
const showAfterMs = 100;
const highestId = 2 ** 31 - 1;

/** Registers the phone with the server, and shows the push messages that arrive. */
export function receivePushNotifications(dispatch: Dispatch) {
  if (!isListening) listen(dispatch);
  void takeToken(dispatch).catch(() => {});
}

/** The listeners are added once and stay, also when users sign in and out or the application is mounted again. */
let isListening = false;

function listen(dispatch: Dispatch) {
  isListening = true;
  const ignore = () => {};
  if (IS_ANDROID)
    native.localNotifications
      .createChannel({
        id: channelId,
        name: 'Default Notifications',
        description: 'General app notifications',
        importance: 4,
        visibility: 1,
        vibration: true,
        smallIcon,
      })
      .catch(ignore);
  native.push
    .addListener('notificationReceived', ({ notification }) => {
      show(notification).catch(ignore);
      const { messageType, tap } = notification.data ?? {};
      if (messageType === 'notification' && tap) followTap(notification, dispatch);
    })
    .catch(ignore);
  native.push.addListener('tokenReceived', ({ token }) => replaceToken(token, dispatch)).catch(ignore);
}

/** The phone shell does not show push messages by itself. */
function show({ title = '', body = '', data }: PushMessage) {
  return native.localNotifications.schedule({
    notifications: [
      {
        id: Number(data?.notification_id) || randomInt(1, highestId),
        title,
        body,
        schedule: { at: new Date(Date.now() + showAfterMs) },
        channelId,
        smallIcon,
        iconColor: PRIMARY_PURPLE,
      },
    ],
  });
}

function followTap({ body, data = {} }: PushMessage, dispatch: Dispatch) {
  const { notification_id, landing_url, campaign_name, send_read_event } = data;
  // A signed-out user is sent to the sign-in page first. A refused request would forget the page to open after it.
  const isSignedIn = isLoggedIn();
  if (isSignedIn && notification_id) dispatch(updateNotificationStatus(notification_id));
  if (landing_url && isWebAddress(landing_url)) void openOutside(landing_url).catch(() => {});
  else if (landing_url) navigate(landing_url);
  if (isSignedIn) dispatch(getUserData());
  if (!send_read_event) return;
  const event_name = EVENT_NAMES.PUSH_NOTIFICATION_READ;
  dispatch(sendEventRequest({ event_name, notification_id, landing_url, campaign_name, body }));
}

function replaceToken(token: string, dispatch: Dispatch) {
  const former = getLocalStorageItem('deviceToken');
  if (token === former) return;
  // Before the requests: their answers count for the present token only.
  setLocalStorageItem('deviceToken', token);
  if (former) dispatch(deregisterPushNotificationForDevice(former));
  // Without a user the first token is only stored: signing in registers it.
  if (former || isLoggedIn()) dispatch(registerPushNotificationForDevice(token));
}

/** Asks for the permission to receive messages, and keeps the device's token. */
async function takeToken(dispatch: Dispatch) {
  const { receive } = await native.push.requestPermissions();
  if (receive !== 'granted') return;
  const { token } = await native.push.getToken();
  if (!token || token === getLocalStorageItem('deviceToken')) return;
  setLocalStorageItem('deviceToken', token);
  if (isLoggedIn()) dispatch(registerPushNotificationForDevice(token));
}
