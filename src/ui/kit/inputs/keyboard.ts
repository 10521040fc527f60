// A Mac has no touch input: what calls itself one and has it is an iPad.
const { platform = '', maxTouchPoints = 0 } = globalThis.navigator ?? {};
const isIosTouchDevice = /iPod|iPhone|iPad|MacIntel/.test(platform) && maxTouchPoints > 0;

/** Browsers on iOS do not say when their keyboard covers half the page. The fields do, and the layout makes room. */
export function reportKeyboard(type: 'keyboardDidShow' | 'keyboardDidHide') {
  if (isIosTouchDevice) dispatchEvent(new Event(type));
}
