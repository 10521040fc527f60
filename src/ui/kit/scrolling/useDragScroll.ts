import { type PointerEvent, useRef } from 'react';

/** So far the pointer may stray in a click, in px. */
const CLICK_TOLERANCE = 5;

/** Lets a mouse drag a row that scrolls sideways, as a finger can by itself. Spread the result onto the row. */
export function useDragScroll() {
  const start = useRef<{ x: number; scrollLeft: number }>(undefined);
  const hasDragged = useRef(false);
  return {
    onPointerDown({ currentTarget, target, pointerType, button, clientX }: PointerEvent<HTMLElement>) {
      hasDragged.current = false;
      // The menus of what lies in the row are drawn elsewhere, and their presses arrive here all the same.
      const isInRow = currentTarget.contains(target as Node);
      if (isInRow && pointerType === 'mouse' && button === 0)
        start.current = { x: clientX, scrollLeft: currentTarget.scrollLeft };
    },
    onPointerMove({ currentTarget, pointerId, clientX, buttons }: PointerEvent<HTMLElement>) {
      // The button may have been let go outside the window.
      if (buttons === 0) start.current = undefined;
      if (!start.current) return;
      const way = clientX - start.current.x;
      if (!hasDragged.current && Math.abs(way) < CLICK_TOLERANCE) return;
      hasDragged.current = true;
      currentTarget.setPointerCapture(pointerId);
      currentTarget.scrollLeft = start.current.scrollLeft - way;
    },
    onPointerUp() {
      start.current = undefined;
    },
    /** The click that ends a drag chooses nothing. */
    onClickCapture(event: { preventDefault: () => void; stopPropagation: () => void }) {
      if (!hasDragged.current) return;
      event.preventDefault();
      event.stopPropagation();
    },
    /** Or the browser would carry a link or a picture away instead. */
    onDragStart(event: { preventDefault: () => void }) {
      event.preventDefault();
    },
  };
}
