import { IS_NATIVE } from '../../core/device/native.ts';

/** Makes the application open offline. Starts after the first page has loaded, so as not to slow it down. */
export function keepForOffline() {
  if (!import.meta.env.PROD || IS_NATIVE || !('serviceWorker' in navigator)) return;
  const register = () => void navigator.serviceWorker.register('/sw.js').catch(() => {});
  if (document.readyState === 'complete') register();
  else window.addEventListener('load', register, { once: true });
}
