/*
 * Feeds series of window heights to the keyboard rule and compares its answer after each one.
 */
import { expect, test } from 'vitest';
import { createKeyboardRule } from './keyboard.ts';

const upright = { inner: 800, screen: 800, available: 800 };
const lying = { inner: 400, screen: 400, available: 400 };

// In the third row 400 is below the upright 800, but the changed screen height resets the
// baseline. Then 200 < 400 counts as open.
test.each([
  ['an open keyboard shrinks the window of the shell', true, [{ ...upright, inner: 500 }], [true]],
  ['closing it gives the height back', true, [{ ...upright, inner: 500 }, upright], [true, false]],
  ['turning the device is no keyboard', true, [lying, { ...lying, inner: 200 }], [false, true]],
  ['the bars of a browser are no keyboard', false, [{ ...upright, inner: 500 }], [false]],
])('%s', (_rule, isNative, heights, open) => {
  // The rule remembers its baseline between calls, so each row needs a new one.
  const isKeyboardOpen = createKeyboardRule(upright, isNative);
  expect(heights.map(isKeyboardOpen)).toEqual(open);
});
