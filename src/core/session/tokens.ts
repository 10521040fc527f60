/*
 * Keeps the tokens of a session in cookies and tells from them whether somebody is signed in.
 */
import { COOKIE_EXPIRY_DAYS, COOKIE_KEYS, getCookie, isHttps, removeCookie, setCookie } from './cookies.ts';

/**
 * Whether the page runs on https is asked at each write, not when the module loads.
 */
const store = (key: string) => (token: string) =>
  setCookie(key, token, { expires: COOKIE_EXPIRY_DAYS, secure: isHttps() });

export const setAccessToken = store(COOKIE_KEYS.accessToken);
export const setTemporaryToken = store(COOKIE_KEYS.temporaryToken);
export const setMfaAccessToken = store(COOKIE_KEYS.mfaAccessToken);
export const removeTemporaryToken = () => removeCookie(COOKIE_KEYS.temporaryToken);
export const removeMfaAccessToken = () => removeCookie(COOKIE_KEYS.mfaAccessToken);

/**
 * A temporary token does not count here, although getAuthToken falls back to it.
 */
export const isLoggedIn = () => Boolean(getCookie(COOKIE_KEYS.accessToken));

/** The token of the signed-in user, else that of a sign-up not yet completed. */
export const getAuthToken = () =>
  getCookie(COOKIE_KEYS.accessToken) || getCookie(COOKIE_KEYS.temporaryToken) || undefined;

/**
 * Leaves the MFA token, which has a removal of its own.
 */
export function removeAuthTokens() {
  removeCookie(COOKIE_KEYS.accessToken);
  removeTemporaryToken();
}
