import type { RefObject } from 'react';

/** Also hides a phone's keyboard. */
export function blurActiveElement(): void {
  if (document.activeElement instanceof HTMLElement) document.activeElement.blur();
}

export function focusFirstInput(ref: RefObject<HTMLElement | null>): void {
  ref.current?.querySelector('input')?.focus();
}
