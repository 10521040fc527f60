import { useEffectEvent, useLayoutEffect } from 'react';

/** Reacts once to each press of the key, however long it is held. */
export function useKeyPress(key: string, onPress: () => void): void {
  useKeyDown((event) => {
    if (event.key === key) onPress();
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
    if (!event.repeat && !isTaken(event)) onKey(event);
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
