import { IS_ANDROID, IS_IOS } from '../device/native.ts';
import { DEFAULT_APP_INFO } from '../device/platform.ts';
import { getExperimentHeaders } from '../events/experimentHeaders.ts';
import { getLocalStorageItem, getSessionStorageItem } from '../session/storage.ts';
import { getAuthToken, isLoggedIn } from '../session/tokens.ts';
import { TYPO_CHECKER_TOKEN } from '../settings.ts';
import type { RequestOptions } from './api.ts';

/** The headers of a request. Later entries win over earlier ones of the same name. */
export function buildHeaders(
  { kind = 'api', headers = {} }: RequestOptions,
  contentType = 'application/json',
): Record<string, string> {
  // The token may have been renewed since the caller read it.
  if (kind === 'raw') return headers['X-Auth-Token'] ? { ...headers, 'X-Auth-Token': String(getAuthToken()) } : headers;
  const token = kind === 'api' && getAuthToken();
  const known: Record<string, string | null | undefined | false> = {
    'Content-Type': contentType,
    ...headers,
    ...(token && { 'X-Auth-Token': token }),
    ...(kind === 'typo' && { Authorization: TYPO_CHECKER_TOKEN }),
    'X-Client-Type': IS_ANDROID ? 'android' : IS_IOS ? 'ios' : 'web',
    'X-Client-Version': DEFAULT_APP_INFO.version,
    'X-Language-Code': getLocalStorageItem('selectedLanguage'),
    'X-Locale-Code': getLocalStorageItem('selectedLocale'),
    ...(!isLoggedIn() && getExperimentHeaders()),
    'X-Session-Id': getSessionStorageItem('sessionId'),
    'X-Device-Id': getLocalStorageItem('deviceId'),
  };
  // `fetch` refuses a header with other characters, such as those of a damaged stored value.
  const isSendable = (entry: [string, unknown]): entry is [string, string] => /^[ -~]+$/.test(String(entry[1] || ''));
  return Object.fromEntries(Object.entries(known).filter(isSendable));
}
