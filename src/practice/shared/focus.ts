import type { RefObject } from 'react';

/** Also hides a phone's keyboard. */
export function blurActiveElement(): void {
  if (document.activeElement instanceof HTMLElement) document.activeElement.blur();
}

/** Typing goes on after a menu or dialog. Without a field the next Enter belongs to the question, not to a button. */
export function focusAnswer(ref: RefObject<HTMLElement | null>): void {
  blurActiveElement();
  focusFirstInput(ref);
}

export function focusFirstInput(ref: RefObject<HTMLElement | null>): void {
  ref.current?.querySelector('input')?.focus();
}
