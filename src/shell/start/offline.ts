import { IS_NATIVE } from '../../core/device/native.ts';
import { loadPlacing } from '../../ui/kit/overlays/placing/usePlace.ts';

/** Makes the application open offline. Starts after the first page has loaded, so as not to slow it down. */
export function keepForOffline() {
  if (!import.meta.env.PROD || IS_NATIVE || !('serviceWorker' in navigator)) return;
  const start = () => {
    startWorker(navigator.serviceWorker).catch(() => {});
    // Every page has menus. Not all browsers tell when they are idle.
    (window.requestIdleCallback ?? setTimeout)(() => void loadPlacing().catch(() => {}));
  };
  if (document.readyState === 'complete') start();
  else window.addEventListener('load', start, { once: true });
}

async function startWorker(workers: ServiceWorkerContainer) {
  await workers.register('/sw.js');
  if (workers.controller) return;
  // The worker sees what pages load from the second visit on. Of the first one, the page tells it.
  const { active } = await workers.ready;
  const tell = (entries: PerformanceEntryList) => active?.postMessage(entries.map(({ name }) => name));
  new PerformanceObserver((list) => tell(list.getEntries())).observe({ type: 'resource', buffered: true });
}
