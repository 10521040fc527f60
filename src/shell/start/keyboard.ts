import { IS_NATIVE, native } from '../../core/device/native.ts';

const closeDelayMs = 100;

interface Heights {
  inner: number;
  screen: number;
  /** What the screen leaves to windows. */
  available: number;
}

/** Finds out by the heights of the window whether the on-screen keyboard is open. Turning the device resets it. */
export function createKeyboardRule(baseline: Heights, isNative: boolean) {
  return (now: Heights) => {
    if (now.screen !== baseline.screen) baseline = now;
    // The bars of a browser come and go too, and shrink the window like a keyboard.
    const hasBrowserBars = !isNative && now.inner < now.available;
    return now.inner < baseline.inner && !hasBrowserBars;
  };
}

/** Marks the page while the on-screen keyboard is open, so that the styles make room for it. */
export function markOpenKeyboard() {
  const { classList, style } = document.documentElement;
  window.addEventListener('keyboardDidShow', (event) => {
    // Only the phone shell knows the height.
    const { keyboardHeight = 0 } = event as Event & { keyboardHeight?: number };
    style.setProperty('--keyboard-height', `${keyboardHeight}px`);
    classList.add('keyboard-on');
    if (IS_NATIVE) document.activeElement?.scrollIntoView({ behavior: 'smooth', block: 'center' });
  });
  window.addEventListener('keyboardWillHide', () => classList.remove('keyboard-on'));
  // Browsers never say "will hide". A field that is being left still has the focus now, and no longer a moment later.
  window.addEventListener('keyboardDidHide', () =>
    setTimeout(() => {
      if (!IS_NATIVE && !isTyping()) classList.remove('keyboard-on');
    }),
  );
}

/** Sends the events of the keyboard on devices where neither the phone shell nor the browser does. */
export function watchKeyboardByResize() {
  const measure = () => ({ inner: innerHeight, screen: screen.height, available: screen.availHeight });
  const isKeyboardOpen = createKeyboardRule(measure(), IS_NATIVE);
  window.addEventListener('resize', () =>
    dispatchEvent(new Event(isKeyboardOpen(measure()) ? 'keyboardDidShow' : 'keyboardDidHide')),
  );
}

/** Where Enter starts a new line or presses, or where the next answer is typed in the same field. */
const keepsFocus = 'textarea, [contenteditable="true"], button, a, [enterkeyhint="next"]';

/** Closes the keyboard of a touch device when the page is moved, and on Enter in a field that is then done. */
export function closeKeyboardWhenDone(isTouch: boolean) {
  document.addEventListener('touchmove', () => {
    if (IS_NATIVE && document.documentElement.classList.contains('keyboard-on'))
      setTimeout(() => native.keyboard.hide().catch(() => {}), closeDelayMs);
    if (document.activeElement instanceof HTMLInputElement) document.activeElement.blur();
  });
  document.addEventListener('keydown', ({ key }) => {
    const field = document.activeElement;
    if (key !== 'Enter' || !isTouch || !(field instanceof HTMLElement)) return;
    if (field.matches(keepsFocus)) return;
    setTimeout(() => field.blur(), closeDelayMs);
  });
}

const isTyping = () => document.activeElement?.matches('input, textarea, [contenteditable="true"]') ?? false;
