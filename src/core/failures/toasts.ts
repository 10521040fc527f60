import { createAction, createReducer, nanoid } from '@reduxjs/toolkit';

export interface ToastPayload {
  title: string;
  subtitle?: string | null;
  error?: boolean;
  /** 5000 ms unless given. */
  timeout?: number;
  /** Somebody else has done something. Nothing takes its place. */
  isNews?: boolean;
  /** Replaces all toasts that show. */
  clearPreviously?: boolean;
  image?: string;
  link?: { url: string; title?: string };
  onClick?: () => void;
}
export interface ToastMessage extends Omit<ToastPayload, 'clearPreviously'> {
  id: string;
  timeout: number;
}

export const createNotification = createAction('CREATE_NOTIFICATION_MESSAGE', (toast: ToastPayload) => ({
  payload: { ...toast, timeout: toast.timeout ?? 5000, id: nanoid(8) },
}));
export const closeNotification = createAction('NOTIFICATION_MESSAGE_CLOSE', (id: string) => ({ payload: { id } }));
/** Also resets both practice screens, which share the text of this action. */
export const clearNotifications = createAction('CLEAR_STATE');

export interface WithToasts {
  notificationReducer: { notifications: ToastMessage[] };
}
const initialState: WithToasts['notificationReducer'] = { notifications: [] };

export const notificationReducer = createReducer(initialState, (on) => {
  on.addCase(createNotification, (state, { payload: { clearPreviously, ...toast } }) => {
    // Some texts are empty in some languages, and an empty card would say nothing.
    if (!toast.title && !toast.subtitle) return state;
    if (clearPreviously) return { notifications: [toast] };
    const others = isConfirmation(toast)
      ? state.notifications.filter((one) => !isConfirmation(one))
      : state.notifications;
    return { notifications: [...others, toast] };
  });
  on.addCase(closeNotification, (state, { payload: { id } }) => ({
    notifications: state.notifications.filter((toast) => toast.id !== id),
  }));
  on.addCase(clearNotifications, () => initialState);
});

/**
 * It only says that something was done. The newest is enough: whoever does one thing many times in a row must still see
 * what they press.
 */
const isConfirmation = ({ isNews, error, subtitle, link, onClick }: ToastMessage) =>
  !isNews && !error && !subtitle && !link && !onClick;

export const selectToasts = (state: WithToasts) => state.notificationReducer;
