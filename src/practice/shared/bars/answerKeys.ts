import { useEffectEvent, useLayoutEffect } from 'react';

const doublePressMs = 250;
let last = { pressedAt: 0, isDoublePress: false };

/** Reacts once to each press of the key, however long it is held. Tells whether it is the second one of a double press. */
export function useKeyPress(key: string, onPress: (isDoublePress: boolean) => void): void {
  useKeyDown((event) => {
    if (event.key === key) onPress(last.isDoublePress);
  });
}

const MAX_DIGIT = 8;

/** The digits pick options: 1 is the first. */
export function useMultipleChoiceKeys<Option>(options: readonly Option[], onPick: (option: Option) => void): void {
  useKeyDown((event) => {
    const digit = /^\d$/.test(event.key) ? Number(event.key) : 0;
    const option = digit <= MAX_DIGIT ? options[digit - 1] : undefined;
    if (option !== undefined) onPick(option);
  });
}

function useKeyDown(onKey: (event: KeyboardEvent) => void) {
  const press = useEffectEvent((event: KeyboardEvent) => {
    if (event.repeat) return;
    // By its own time stamp, since a slow page hears of it late. Several parts of the page hear the same press.
    const { timeStamp: pressedAt } = event;
    if (pressedAt !== last.pressedAt) last = { pressedAt, isDoublePress: pressedAt - last.pressedAt < doublePressMs };
    if (!isTaken(event)) onKey(event);
  });
  // The keys work as soon as the question shows.
  useLayoutEffect(() => {
    const listen = (event: KeyboardEvent) => press(event);
    document.addEventListener('keydown', listen);
    return () => document.removeEventListener('keydown', listen);
  }, []);
}

/** The key belongs to something else: a field, a button, a menu, a dialog or the browser. */
function isTaken({ defaultPrevented, isComposing, ctrlKey, metaKey, altKey, target, key }: KeyboardEvent): boolean {
  if (defaultPrevented || isComposing || ctrlKey || metaKey || altKey) return true;
  return target instanceof Element && target.closest(key === 'Enter' ? `a, button, ${takers}` : takers) !== null;
}

/** Links and buttons take Enter as well, but no digits. */
const takers =
  'input:not([aria-readonly]), textarea, select, [contenteditable], [role="dialog"], [role="menu"], [role="listbox"], [role="option"]';
