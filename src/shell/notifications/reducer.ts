import { createReducer } from '@reduxjs/toolkit';
import {
  getNotifications,
  getNotificationsError,
  getNotificationsSuccess,
  type NotificationItem,
  toggleNotificationsMenu,
} from './actions.ts';

export interface WithNotifications {
  notificationsReducer: {
    open: boolean;
    /** Also true before the first request of an opening. */
    loading: boolean;
    recentNotifications: NotificationItem[];
    oldNotifications: NotificationItem[];
    /** All that are loaded, in the order in which they came. */
    notifications: NotificationItem[];
    /** The page to ask for next. */
    page: number;
    perPage: number;
    total: number;
    /** How far the bell is from the window's right edge, in px. */
    positionRight: number | null;
  };
}
const initialState: WithNotifications['notificationsReducer'] = {
  open: false,
  loading: true,
  recentNotifications: [],
  oldNotifications: [],
  notifications: [],
  page: 1,
  perPage: 10,
  total: 0,
  positionRight: null,
};

export const notificationsReducer = createReducer(initialState, (on) => {
  // Every opening starts with the newest page.
  on.addCase(toggleNotificationsMenu, (_state, { payload: { data } }) => ({ ...initialState, ...data }));
  on.addCase(getNotifications, (state) => {
    state.loading = true;
  });
  on.addCase(getNotificationsSuccess, (state, { payload: { notificationsData } }) => {
    // New notifications on the server move entries from one page to the next: these have been loaded before.
    const held = new Set(state.notifications.map(({ id }) => id));
    const added = notificationsData.notifications
      .filter(({ id }) => !held.has(id))
      .sort((one, other) => Date.parse(other.created_at) - Date.parse(one.created_at));
    state.loading = false;
    state.page++;
    state.total = notificationsData.total_count;
    state.notifications.push(...added);
    state.recentNotifications.push(...added.filter(({ is_recent }) => is_recent));
    state.oldNotifications.push(...added.filter(({ is_recent }) => !is_recent));
  });
  on.addCase(getNotificationsError, (state) => {
    state.loading = false;
    state.open = false;
  });
});

export const selectNotifications = (state: WithNotifications) => state.notificationsReducer;
/** Whether another page can be asked for: there is one, and none is on its way. */
export function selectCanLoadMore({ notificationsReducer }: WithNotifications) {
  const { loading, notifications, page, perPage, total } = notificationsReducer;
  return !loading && notifications.length > 0 && (page - 1) * perPage < total;
}
