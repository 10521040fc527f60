import { history } from '../addresses/history.ts';
import { navigateReplace } from '../addresses/navigation.ts';
import { DEFAULT_APP_INFO } from '../device/platform.ts';
import { removeLocalStorageItem, setLocalStorageItem } from '../session/storage.ts';

const retiredPath = '/force-update-international-app';
/** Every request fails by now, and the page that is open says why. */
export const isAppRetired = () => history.location.pathname.endsWith(retiredPath);

/** The server says which versions of the phone app may still be used. Returns false when the answer must not be used. */
export function followVersionHeaders(headers: Headers): boolean {
  if (headers.has('x-force-update-intl-app')) {
    navigateReplace(retiredPath);
    return false;
  }
  // The version is unknown, which does not make it an old one.
  if (DEFAULT_APP_INFO.version === '0') return true;
  const lowest = headers.get('x-min-client-version');
  if (lowest && isNewerVersion(lowest, DEFAULT_APP_INFO.version)) navigateReplace('/force-update');
  const newest = headers.get('x-current-client-version');
  if (!newest) return true;
  if (isNewerVersion(newest, DEFAULT_APP_INFO.version)) setLocalStorageItem('userCanUpgradeApp', true);
  else removeLocalStorageItem('userCanUpgradeApp');
  return true;
}

/** Whether version `a` is newer than `b`. Missing parts count as 0, and a pre-release is older than its release. */
function isNewerVersion(a: string, b: string): boolean {
  const [left, right] = [parse(a), parse(b)];
  for (let index = 0; index < Math.max(left.numbers.length, right.numbers.length); index++) {
    const difference = (left.numbers[index] ?? 0) - (right.numbers[index] ?? 0);
    if (difference !== 0) return difference > 0;
  }
  return !left.preRelease && Boolean(right.preRelease);
}

function parse(version: string) {
  const [numbers = '', preRelease] = (version.trim().replace(/^v/, '').split('+')[0] ?? '').split('-');
  return { numbers: numbers.split('.').map((part) => Number.parseInt(part, 10) || 0), preRelease };
}
