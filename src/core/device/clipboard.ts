import { createNotification } from '../failures/toasts.ts';
import { dispatch } from '../storeAccess.ts';
import { t } from '../translation/translation.ts';

/** `onDone` receives nothing once the text is on the clipboard, and the failure when the browser refuses. */
export async function copyToClipboard(text: string, onDone: (failure?: unknown) => void = () => {}) {
  try {
    await navigator.clipboard.writeText(text);
  } catch (failure) {
    return onDone(failure);
  }
  onDone();
}

/** Says that a link has been copied, or offers it in a prompt, to be copied by hand. */
export function notifyCopied(isByHand: boolean, text: string) {
  if (isByHand) window.prompt(t('notifications.copied_to_clipboard'), text);
  else dispatch(createNotification({ title: t('notifications.copied_to_clipboard_notification'), timeout: 3000 }));
}
