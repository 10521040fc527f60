import { decodeText } from '../addresses/routing.ts';
import { AUTHENTICATION_COOKIES_SUFFIX } from '../settings.ts';
import { COOKIE_KEYS, COOKIE_PREFIX, getCookie, isHttps, readCookies, removeCookies, setCookie } from './cookies.ts';

/** Browsers send all cookies with every page request, and servers refuse more than about 8,000 characters. */
const maxCookieLength = 4000;

/** Keeps for a day where a visitor came from. */
export function storeTrackingParams(query: string) {
  const parameters = new URLSearchParams(query);
  for (const [name, value] of parameters) if (name.startsWith('utm_')) keep(name, value);
  const page = parameters.get('last_page_slug');
  if (page !== null) keep(COOKIE_KEYS.lastPageSlug, decodeText(page));
}

function keep(key: string, value: string) {
  const length = document.cookie.length + encodeURIComponent(key + value).length;
  if (length < maxCookieLength) setCookie(key, value, { expires: 1, secure: isHttps() });
}

/** Where the visitor came from. Each value is reported once, unless it is to be kept. */
export function getTrackingParams(isKept = false): Record<string, string | undefined> {
  const tags = Object.fromEntries(
    Object.entries(readCookies())
      .filter(([name]) => name.includes('utm_'))
      .map(([name, value]) => [name.replace(COOKIE_PREFIX, '').replace(AUTHENTICATION_COOKIES_SUFFIX, ''), value]),
  );
  const page = getCookie(COOKIE_KEYS.lastPageSlug);
  if (!isKept) removeCookies({ ...tags, [COOKIE_KEYS.lastPageSlug]: page });
  return { ...tags, last_page_slug: page };
}

export const pickUtmParams = (record: Record<string, unknown>) =>
  Object.fromEntries(Object.entries(record).filter(([name]) => name.startsWith('utm_')));
