import { type RefObject, useEffect, useState } from 'react';

const FOCUSABLE = 'a[href], button, input, select, textarea, [tabindex], [contenteditable="true"]';

/** The elements in `box` that the keyboard can reach, in order. */
export const findFocusable = (box: HTMLElement) =>
  [...box.querySelectorAll<HTMLElement>(FOCUSABLE)].filter(
    (element) => !element.matches(':disabled, [inert] *') && element.getClientRects().length > 0,
  );

interface Box {
  /** What had the focus when the dialog or menu opened. */
  opener: HTMLElement | null;
  /** The dialog or menu in which the opener stood. */
  home?: HTMLElement | null;
  isOpen: boolean;
}
const boxes = new WeakMap<Element, Box>();

/**
 * Moves the focus into a dialog that has just been drawn, keeps Tab inside, and gives the focus back when it closes.
 * The component that calls this is mounted with the dialog.
 */
export function useDialogFocus(dialog: RefObject<HTMLElement | null>, isOpen: boolean) {
  // Read before the dialog is in the page: one of its fields may take the focus while it is being drawn.
  const [{ opener, home }] = useState(() => {
    const opener = document.activeElement as HTMLElement | null;
    return { opener, home: opener?.closest<HTMLElement>('[role="dialog"]') };
  });
  useEffect(() => {
    const box = dialog.current;
    if (!isOpen || !box) return;
    boxes.set(box, { opener, home, isOpen: true });
    if (!box.contains(document.activeElement)) box.focus({ preventScroll: true });
    const keepInside = (event: KeyboardEvent) => keepTabInside(event, box);
    // At the document, after the fields: some use Tab themselves.
    document.addEventListener('keydown', keepInside);
    return () => {
      document.removeEventListener('keydown', keepInside);
      boxes.set(box, { opener, home, isOpen: false });
      const { activeElement } = document;
      const isFocusLeftBehind = !activeElement || activeElement === document.body || box.contains(activeElement);
      if (isFocusLeftBehind) findLastingOpener(box)?.focus({ preventScroll: true });
    };
  }, [dialog, isOpen, opener, home]);
}

/**
 * The entry that opened a dialog goes with its menu; what opened the menu is still there. A button that only an empty
 * dialog has goes with the first record; the dialog is still there.
 */
function findLastingOpener(box: Element): HTMLElement | null | undefined {
  const { opener, home } = boxes.get(box) ?? {};
  if (home && !boxes.get(home)?.isOpen) return findLastingOpener(home);
  return opener?.isConnected ? opener : home;
}

function keepTabInside(event: KeyboardEvent, box: HTMLElement) {
  if (event.key !== 'Tab' || event.defaultPrevented || !box.contains(event.target as Node)) return;
  const reachable = findFocusable(box).filter((element) => element.tabIndex >= 0);
  const [first, last] = [reachable[0] ?? box, reachable.at(-1) ?? box];
  const isAtEdge = event.shiftKey ? [first, box].includes(event.target as HTMLElement) : event.target === last;
  if (!isAtEdge) return;
  event.preventDefault();
  (event.shiftKey ? last : first).focus();
}
