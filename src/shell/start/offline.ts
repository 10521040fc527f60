import { IS_NATIVE } from '../../core/device/native.ts';

/** Lets the application open without a line. Waits for the first page, whose files come first. */
export function keepForOffline() {
  if (!import.meta.env.PROD || IS_NATIVE || !('serviceWorker' in navigator)) return;
  const register = () => void navigator.serviceWorker.register('/sw.js').catch(() => {});
  if (document.readyState === 'complete') register();
  else window.addEventListener('load', register, { once: true });
}
