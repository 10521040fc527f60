import { IS_IOS } from '../../core/device/native.ts';
import { DEVICE_INFO } from '../../core/device/platform.ts';
import { closeKeyboardWhenDone, watchKeyboardByResize } from './keyboard.ts';

/** Finds out whether the device is touched, and marks the page for its styles. */
export function followTouch() {
  const touchPoints = navigator.maxTouchPoints ?? 0;
  const touch = 'ontouchstart' in document.documentElement || 'ontouchstart' in window || touchPoints > 0;
  // An iPad calls itself a Mac.
  const isIosLike = touch && /iPod|iPhone|iPad|MacIntel/.test(navigator.platform);
  DEVICE_INFO.touch = touch;
  DEVICE_INFO.type = isIosLike ? 'ios' : 'other';
  document.documentElement.classList.toggle('touch-device', touch);
  document.documentElement.classList.toggle('is-iOS', isIosLike);
  if (touch && !IS_IOS && !isIosLike) watchKeyboardByResize();
  closeKeyboardWhenDone(touch);
}
