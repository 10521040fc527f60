import { IS_NATIVE } from '../../core/device/native.ts';
import { loadPlacing } from '../../ui/kit/overlays/placing/usePlace.ts';

/** By then the first page has what it shows. On a slow line, all the files of the application would come before that. */
const firstPageMs = 5000;

/** Makes the application open offline. */
export function keepForOffline() {
  if (!import.meta.env.PROD || IS_NATIVE || !('serviceWorker' in navigator)) return;
  const start = () => {
    setTimeout(() => startWorker(navigator.serviceWorker).catch(() => {}), firstPageMs);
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
