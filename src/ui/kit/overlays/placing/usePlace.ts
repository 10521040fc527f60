import type { Middleware, MiddlewareData, Placement, VirtualElement } from '@floating-ui/dom';
import { type CSSProperties, useEffectEvent, useLayoutEffect, useState } from 'react';
import { flushSync } from 'react-dom';

type Library = typeof import('./library.ts');

export type { Placement, VirtualElement };

/** Loads with the first menu, tooltip or list of suggestions, or before. */
export const loadPlacing = () => import('./library.ts');

interface Place {
  x: number;
  y: number;
  placement: Placement;
  /** How far the window's edge has moved it aside. */
  shift?: MiddlewareData['shift'];
}

/** Lays a box beside its anchor, over the page, and keeps it there while the page moves. */
export function usePlace(
  anchor: Element | VirtualElement | null,
  placement: Placement,
  adjust: (library: Library) => (Middleware | false)[],
) {
  const [box, setBox] = useState<HTMLElement | null>(null);
  const [place, setPlace] = useState<Place>();
  const findPlace = useEffectEvent(async (library: Library, from: Element | VirtualElement, element: HTMLElement) => {
    const options = { strategy: 'fixed', placement, middleware: adjust(library) } as const;
    const { x, y, middlewareData, ...found } = await library.computePosition(from, element, options);
    return { x: roundToPixel(x), y: roundToPixel(y), placement: found.placement, shift: middlewareData.shift };
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: another placement needs another place
  useLayoutEffect(() => {
    if (!box || !anchor) return;
    let stop: (() => void) | undefined = () => {};
    // At once, or the box would show for a moment where it was before.
    const move = (next: Place) => stop && flushSync(() => setPlace((last) => (isSame(last, next) ? last : next)));
    const follow = (library: Library) => {
      if (stop) stop = library.autoUpdate(anchor, box, () => void findPlace(library, anchor, box).then(move));
    };
    // Without the library, a menu can be used all the same.
    loadPlacing().then(follow, () => {
      const { left: x, bottom: y } = anchor.getBoundingClientRect();
      move({ x, y, placement: 'bottom-start' });
    });
    return () => {
      stop?.();
      stop = undefined;
    };
  }, [anchor, box, placement]);
  const { x, y } = place ?? {};
  const style: CSSProperties = {
    position: 'fixed',
    top: 0,
    left: 0,
    // Out of sight until its place is known, since what is hidden cannot take the focus.
    transform: place ? `translate(${x}px, ${y}px)` : 'translateX(-200vw)',
  };
  return { box, setBox, style, placement: place?.placement ?? placement, shift: place?.shift };
}

const roundToPixel = (length: number) => Math.round(length * devicePixelRatio) / devicePixelRatio;

const isSame = (one: Place | undefined, other: Place) => JSON.stringify(one) === JSON.stringify(other);
