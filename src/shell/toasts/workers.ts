import { getErrorText, handleError } from '../../core/failures/errors.ts';
import { createNotification } from '../../core/failures/toasts.ts';
import { statusOf } from '../../core/requests/api.ts';
import { isAppRetired } from '../../core/requests/versions.ts';
import { every, shows } from '../../core/workers.ts';

export const toastWatchers = [
  /** The one place where a failure becomes a toast, so it shows once, whatever page is open. */
  every(
    handleError,
    async ({ error, typeError, customNotification }, { put }) => {
      if (typeError !== 'notification' || isAppRetired()) return;
      const status = statusOf(error);
      const ownTitle = customNotification?.code === status && customNotification?.message;
      put(createNotification({ title: ownTitle || getErrorText(status, 'title'), error: true, clearPreviously: true }));
    },
    shows('ignore'),
  ),
];
