import { createAction } from '@reduxjs/toolkit';

/** Opens or closes the notifications panel; `positionRight` is the bell's distance from the window's right edge. */
export const toggleNotificationsMenu = createAction(
  'TOGGLE_NOTIFICATIONS_MENU',
  (data: { open: boolean; positionRight?: number } | false) => ({ payload: { data } }),
);
