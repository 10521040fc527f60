/*
 * Tells whether the device is touched before the first render, since `startApplication` awaits
 * this step earlier. The answer goes both to DEVICE_INFO for code and to classes on the root
 * element for styles.
 */
import { IS_IOS } from '../../core/device/native.ts';
import { DEVICE_INFO, IS_IOS_LIKE } from '../../core/device/platform.ts';
import { closeKeyboardWhenDone, watchKeyboardByResize } from './keyboard.ts';

/** Finds out whether the device is touched, and marks the page for its styles. */
export function followTouch() {
  const touchPoints = navigator.maxTouchPoints ?? 0;
  // One sign is enough: a device without the event handlers but with `maxTouchPoints` 5 counts as
  // touched.
  const touch = 'ontouchstart' in document.documentElement || 'ontouchstart' in window || touchPoints > 0;
  DEVICE_INFO.touch = touch;
  DEVICE_INFO.type = IS_IOS_LIKE ? 'ios' : 'other';
  document.documentElement.classList.toggle('touch-device', touch);
  document.documentElement.classList.toggle('is-iOS', IS_IOS_LIKE);
  if (touch && !IS_IOS && !IS_IOS_LIKE) watchKeyboardByResize();
  closeKeyboardWhenDone(touch);
}
