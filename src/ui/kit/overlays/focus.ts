import { type RefObject, useEffect, useState } from 'react';

const FOCUSABLE = 'a[href], button, input, select, textarea, [tabindex], [contenteditable="true"]';

/** The elements in `box` that the keyboard can reach, in order. */
export const findFocusable = (box: HTMLElement) =>
  [...box.querySelectorAll<HTMLElement>(FOCUSABLE)].filter(
    (element) => !element.matches(':disabled, [inert] *') && element.getClientRects().length > 0,
  );

/** What had the focus when a dialog or menu opened, and whether that one is open still. */
const boxes = new WeakMap<Element, { opener: Element | null; isOpen: boolean }>();

/**
 * Moves the focus into a dialog that has just been drawn, keeps Tab inside, and gives the focus back when it closes.
 * The component that calls this is mounted with the dialog.
 */
export function useDialogFocus(dialog: RefObject<HTMLElement | null>, isOpen: boolean) {
  // Read before the dialog is in the page: one of its fields may take the focus while it is being drawn.
  const [opener] = useState(() => document.activeElement);
  useEffect(() => {
    const box = dialog.current;
    if (!isOpen || !box) return;
    boxes.set(box, { opener, isOpen: true });
    if (!box.contains(document.activeElement)) box.focus({ preventScroll: true });
    const keepInside = (event: KeyboardEvent) => keepTabInside(event, box);
    // At the document, after the fields: some use Tab themselves.
    document.addEventListener('keydown', keepInside);
    return () => {
      document.removeEventListener('keydown', keepInside);
      boxes.set(box, { opener, isOpen: false });
      const { activeElement } = document;
      const isFocusLeftBehind = !activeElement || activeElement === document.body || box.contains(activeElement);
      if (isFocusLeftBehind) findLastingOpener(box)?.focus({ preventScroll: true });
    };
  }, [dialog, isOpen, opener]);
}

/** The entry that opened a dialog goes with its menu; what opened the menu is still there. */
function findLastingOpener(box: Element): HTMLElement | null {
  const opener = boxes.get(box)?.opener as HTMLElement | null;
  const home = opener?.closest('[role="dialog"]');
  return home && !boxes.get(home)?.isOpen ? findLastingOpener(home) : opener;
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
