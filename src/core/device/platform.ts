import { useSyncExternalStore } from 'react';
import { ANDROID_APP_ID, ENVIRONMENT, IOS_APP_ID } from '../settings.ts';
import { IS_ANDROID, IS_IOS, IS_NATIVE, native } from './native.ts';

/** Unit tests run without a browser, where these do not exist. */
const { userAgent = '', platform = '', maxTouchPoints = 0 } = globalThis.navigator ?? {};

/** An iPhone or iPad, in whatever browser. An iPad calls itself a Mac, and no Mac can be touched. */
export const IS_IOS_LIKE = /iPod|iPhone|iPad|MacIntel/.test(platform) && maxTouchPoints > 0;
export const IS_MOBILE_DEVICE =
  IS_IOS_LIKE || /Android|webOS|iPhone|iPad|iPod|BlackBerry|IEMobile|Opera Mini/i.test(userAgent);
export const IS_STAGING = ENVIRONMENT === 'staging';
export const CURRENT_YEAR = new Date().getFullYear();

/** Filled in at start-up. */
export const DEVICE_INFO: { type: 'ios' | 'other' | ''; touch: boolean } = { type: '', touch: false };
/** Overwritten by start-up inside the phone shell. */
export const DEFAULT_APP_INFO = { version: '0', build: '0' };

const listenToResize = (onChange: () => void) => {
  window.addEventListener('resize', onChange);
  return () => window.removeEventListener('resize', onChange);
};
/** Windows are resized and tablets turned: screens use the hooks below, which follow. */
export const isNarrowerThan = (width: number) => globalThis.innerWidth < width;
export const useIsNarrowerThan = (width: number) => useSyncExternalStore(listenToResize, () => isNarrowerThan(width));
export const useIsMobile = () => useIsNarrowerThan(768);

/** The height, in px, that the phone's own status bar or camera covers at the top of the page. */
export const getSafeAreaTop = () =>
  Number.parseFloat(getComputedStyle(document.documentElement).getPropertyValue('--safe-area-top')) || 0;

export const isSafari = () => /safari/i.test(userAgent) && !/chrome/i.test(userAgent);
/** The page is being rendered for a search engine. */
export const isHeadlessChrome = () => /headlesschrome/i.test(userAgent);

export const GOOGLE_PLAY_PAGE = `https://play.google.com/store/apps/details?id=${ANDROID_APP_ID}`;
export const APP_STORE_PAGE = `https://apps.apple.com/app/id${IOS_APP_ID}`;

/** Opens the application's page in the store of the device, else on the web. */
export async function openAppStore() {
  const storeLink = IS_ANDROID
    ? `market://details?id=${ANDROID_APP_ID}`
    : IS_IOS && `itms-apps://apps.apple.com/app/id${IOS_APP_ID}`;
  if (storeLink && (await openInLauncher(storeLink))) return;
  await openOutside(IS_IOS ? APP_STORE_PAGE : GOOGLE_PLAY_PAGE);
}

async function openInLauncher(url: string) {
  try {
    if (!(await native.launcher.canOpenUrl({ url })).value) return false;
    return (await native.launcher.openUrl({ url })).completed;
  } catch {
    return false;
  }
}

/** An address outside the application: a new window, or the in-app browser of the phone shell. */
export async function openOutside(url: string) {
  if (IS_NATIVE) await native.browser.open({ url });
  else window.open(url, '_blank', 'noopener');
}

/** Asks for the store's own review prompt, which decides by itself whether it shows. */
export async function requestAppReview() {
  if (IS_NATIVE) await native.review.requestReview().catch(() => {});
}
