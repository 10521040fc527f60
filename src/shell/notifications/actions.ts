import { createAction } from '@reduxjs/toolkit';
import type { PublicUser } from '../../core/records.ts';

export interface NotificationItem {
  id: number;
  read?: boolean;
  /** Markdown. */
  message: string;
  /** The user whom the notification is about. */
  creator?: PublicUser;
  /** A picture under the address of the service's files, for when the creator has none. */
  image?: string;
  /** A small picture on the avatar, from the same place. */
  icon?: string;
  created_at: string;
  /** A bare path of the application, or a full address outside of it. */
  landing_url?: string;
  /** Opens this achievement in place of `landing_url`. */
  achievement_id?: number;
  is_recent?: boolean;
}
export interface NotificationsPage {
  notifications: NotificationItem[];
  total_count: number;
}

/** Opens or closes the notifications panel; `positionRight` is the bell's distance from the window's right edge. */
export const toggleNotificationsMenu = createAction(
  'TOGGLE_NOTIFICATIONS_MENU',
  (data: { open: boolean; positionRight?: number } | false) => ({ payload: { data } }),
);

/** Loads the next page. */
export const getNotifications = createAction('GET_NOTIFICATIONS_REQUEST');
export const getNotificationsSuccess = createAction(
  'GET_NOTIFICATIONS_SUCCESS',
  (notificationsData: NotificationsPage) => ({ payload: { notificationsData } }),
);
export const getNotificationsError = createAction('GET_NOTIFICATIONS_ERROR');

/** Marks a notification as read. */
export const updateNotificationStatus = createAction(
  'UPDATE_NOTIFICATION_STATUS_REQUEST',
  (notificationId: number | string) => ({ payload: { notificationId } }),
);
export const updateNotificationStatusError = createAction('UPDATE_NOTIFICATION_STATUS_ERROR');
