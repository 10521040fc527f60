/*
 * Carries out the requests behind the notification actions: loading a page, whose result goes to
 * the reducer, and marking one notification as read.
 */
import { every, latest, shows, until } from '../../core/workers.ts';
import {
  getNotifications,
  getNotificationsError,
  getNotificationsSuccess,
  type NotificationsPage,
  toggleNotificationsMenu,
  updateNotificationStatus,
  updateNotificationStatusError,
} from './actions.ts';
import { selectNotifications } from './reducer.ts';

export const notificationWatchers = [
  // `latest`: two parallel requests would load the same page twice, and then skip the next one.
  until(
    toggleNotificationsMenu,
    latest(
      getNotifications,
      async (_none, { apiRequest, put, select }) => {
        // Read when the request starts. The reducer raises `page` only on success, so successive
        // requests ask for pages 1, 2 and 3.
        const { page, perPage } = select(selectNotifications);
        const { data } = await apiRequest<NotificationsPage>('users/notifications', 'GET', { page, per_page: perPage });
        put(getNotificationsSuccess(data));
      },
      shows('notification', getNotificationsError),
    ),
  ),

  every(
    updateNotificationStatus,
    async ({ notificationId }, { apiRequest }) => {
      // Nothing is dispatched on success, since the card has already marked itself as visited.
      await apiRequest(`users/notifications/${notificationId}`, 'PATCH', { notification: { read: true } });
    },
    shows('ignore', updateNotificationStatusError),
  ),
];
