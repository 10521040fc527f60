/*
 * Carries a visitor's origin from the query of an address into cookies and back into a plain
 * record. Storing and reading must agree on the `utm_` names and on the key of the last page.
 */
import { COOKIE_KEYS, COOKIE_PREFIX, getCookie, isHttps, readCookies, removeCookies, setCookie } from './cookies.ts';
import { decodeText } from './routing.ts';
import { AUTHENTICATION_COOKIES_SUFFIX } from './settings.ts';

/** Keeps for a day where a visitor came from. */
export function storeTrackingParams(query: string) {
  const parameters = new URLSearchParams(query);
  const options = { expires: 1, secure: isHttps() };
  for (const [name, value] of parameters) if (name.startsWith('utm_')) setCookie(name, value, options);
  const page = parameters.get('last_page_slug');
  // An empty parameter is still stored; only an absent one is skipped.
  if (page !== null) setCookie(COOKIE_KEYS.lastPageSlug, decodeText(page), options);
}

/** Where the visitor came from. Each value is reported once, unless it is to be kept. */
export function getTrackingParams(isKept = false): Record<string, string | undefined> {
  // Stored names may carry a prefix and a suffix, so the filter looks for `utm_` anywhere and the
  // names are then stripped of both.
  const tags = Object.fromEntries(
    Object.entries(readCookies())
      .filter(([name]) => name.includes('utm_'))
      .map(([name, value]) => [name.replace(COOKIE_PREFIX, '').replace(AUTHENTICATION_COOKIES_SUFFIX, ''), value]),
  );
  const page = getCookie(COOKIE_KEYS.lastPageSlug);
  // The values were read above, so removing the cookies does not empty the result.
  if (!isKept) removeCookies({ ...tags, [COOKIE_KEYS.lastPageSlug]: page });
  return { ...tags, last_page_slug: page };
}

export const pickUtmParams = (record: Record<string, unknown>) =>
  Object.fromEntries(Object.entries(record).filter(([name]) => name.startsWith('utm_')));
