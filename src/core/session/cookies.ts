import { decodeText } from '../addresses/routing.ts';
import { IS_NATIVE } from '../device/native.ts';
import { isSafari } from '../device/platform.ts';
import { AUTHENTICATION_COOKIES_SUFFIX, IS_SANDBOX } from '../settings.ts';

export const COOKIE_KEYS = {
  accessToken: 'token',
  temporaryToken: 'temporaryToken',
  mfaAccessToken: 'mfaAccessToken',
  deviceTrustToken: 'deviceTrustToken',
  chatAccessToken: 'chatAccessToken',
  lastPageSlug: 'lastPageSlug',
} as const;
export const COOKIE_EXPIRY_DAYS = 365;
export const isHttps = () => location.protocol === 'https:';
/** Without https, Safari takes neither secure cookies nor this prefix, not even from a server for development. */
const hasPlainCookies = IS_SANDBOX && isSafari() && !isHttps();
export const COOKIE_PREFIX = IS_NATIVE || hasPlainCookies ? '' : '__Host-';
const dayMs = 86_400_000;

interface CookieOptions {
  /** A number of days from now, or a date; without it the cookie ends with the browser session. */
  expires?: number | Date;
  secure?: boolean;
}

export const getCookieName = (key: string) => `${COOKIE_PREFIX}${key}${AUTHENTICATION_COOKIES_SUFFIX}`;

export function getCookie(key: string): string | undefined {
  return readCookies()[getCookieName(key)];
}

export function setCookie(key: string, value: string, options: CookieOptions = {}) {
  const { expires } = options;
  const date = typeof expires === 'number' ? new Date(Date.now() + expires * dayMs) : expires;
  write(key, value, date && `expires=${date.toUTCString()}`, options.secure);
}

export function removeCookie(key: string, options: CookieOptions = {}) {
  write(key, '', 'expires=Thu, 01 Jan 1970 00:00:00 GMT', options.secure);
}

export function removeCookies(record: Record<string, unknown>) {
  for (const key of Object.keys(record)) removeCookie(key);
}

/** All cookies of the page by their full names. */
export function readCookies(): Record<string, string> {
  const pairs = document.cookie.split('; ').filter(Boolean);
  return Object.fromEntries(
    pairs.map((pair) => {
      const at = pair.indexOf('=');
      return [decodeText(pair.slice(0, at)), decodeText(pair.slice(at + 1))];
    }),
  );
}

/** A browser keeps a "__Host-" cookie only with exactly these attributes. */
function write(key: string, value: string, expiry: string | undefined, isSecure: boolean | undefined) {
  const attributes = IS_NATIVE ? [isSecure && 'Secure'] : ['path=/', !hasPlainCookies && 'Secure', 'SameSite=Strict'];
  const pair = `${encodeURIComponent(getCookieName(key))}=${encodeURIComponent(value)}`;
  // biome-ignore lint/suspicious/noDocumentCookie: the cookie store of browsers cannot be read at once
  document.cookie = [pair, expiry, ...attributes].filter(Boolean).join('; ');
}
