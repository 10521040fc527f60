import { IS_NATIVE } from '../../core/device/native.ts';
import { isHeadlessChrome } from '../../core/device/platform.ts';
import { pushToDataLayer } from '../../core/events/events.ts';
import { loadScript } from '../../core/requests/loadScript.ts';
import { GTM_CONTAINER_ID, VWO_ACCOUNT_ID } from '../../core/settings.ts';

const testToleranceMs = 2000;

/** Adds the tag manager and the A/B tests, each only where it is configured. */
export function addMarketingScripts() {
  // Visitors need the key of a shared result in the address, where every script could read it.
  if (isHeadlessChrome() || new URLSearchParams(location.search).has('resultskey')) return;
  if (VWO_ACCOUNT_ID && !IS_NATIVE) addVariationTests(VWO_ACCOUNT_ID);
  if (GTM_CONTAINER_ID) addTagManager(GTM_CONTAINER_ID);
}

/** Hides the page until the script has applied its variation, but for two seconds at most. */
function addVariationTests(account: string) {
  const query = new URLSearchParams({ a: account, u: location.origin + location.pathname, f: '1' });
  const script = document.createElement('script');
  script.id = 'vwoCode';
  script.async = true;
  script.src = `https://dev.visualwebsiteoptimizer.com/j.php?${query}`;
  const { style } = document.body;
  style.visibility = 'hidden';
  const show = () => {
    style.visibility = '';
  };
  script.onload = script.onerror = show;
  setTimeout(show, testToleranceMs);
  document.body.append(script);
}

function addTagManager(container: string) {
  pushToDataLayer({ 'gtm.start': Date.now(), event: 'gtm.js' });
  const query = `id=${encodeURIComponent(container)}&l=dataLayer`;
  loadScript(`https://www.googletagmanager.com/gtm.js?${query}`).catch(() => {});

  const frame = document.createElement('iframe');
  frame.id = 'tag-manager';
  frame.src = `https://www.googletagmanager.com/ns.html?id=${encodeURIComponent(container)}`;
  frame.width = frame.height = '0';
  frame.style.display = 'none';
  const withoutScripts = document.createElement('noscript');
  withoutScripts.append(frame);
  document.body.append(withoutScripts);
}
