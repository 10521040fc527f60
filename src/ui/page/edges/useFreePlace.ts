import { type RefObject, useEffect } from 'react';
import type { Direction } from './freePlace.ts';

/**
 * Keeps what floats over the page by itself off whatever can be pressed there. Without a direction, in which it may move,
 * it stays.
 */
export function useFreePlace(box: RefObject<HTMLElement | null>, direction: Direction | undefined) {
  useEffect(() => {
    if (!direction) return;
    let stop: (() => void) | undefined = () => {};
    import('./freePlace.ts').then(
      ({ keepFree }) => {
        if (stop && box.current) stop = keepFree(box.current, direction);
      },
      // Offline it may not be there. Then the box stays, too.
      () => {},
    );
    return () => {
      stop?.();
      stop = undefined;
    };
  }, [box, direction]);
}
