import { type RefObject, useLayoutEffect } from 'react';

/** In percent. */
const largestZoom = 240;
const smallestZoom = 70;
const zoomStep = 10;

/** Sets what a room full of people reads as large as the card has room for, so that nobody has to scroll it. */
export function useLargestZoom(card: RefObject<HTMLElement | null>, isShared: boolean) {
  useLayoutEffect(() => {
    const content = isShared ? card.current?.querySelector<HTMLElement>('.content') : undefined;
    if (!content) return;
    const isFull = () =>
      [content, ...content.querySelectorAll('.stage-question')].some(
        ({ scrollHeight, clientHeight, scrollWidth, clientWidth }) =>
          scrollHeight > clientHeight || scrollWidth > clientWidth,
      );
    const fit = () => {
      let zoom = largestZoom;
      do content.style.setProperty('--zoom', String(zoom / 100));
      while (isFull() && (zoom -= zoomStep) >= smallestZoom);
    };
    fit();
    const sizes = new ResizeObserver(fit);
    sizes.observe(content);
    // Formulas and pictures come a moment later.
    const changes = new MutationObserver(fit);
    changes.observe(content, { childList: true, subtree: true });
    content.addEventListener('load', fit, { capture: true });
    return () => {
      sizes.disconnect();
      changes.disconnect();
      content.removeEventListener('load', fit, { capture: true });
    };
  }, [card, isShared]);
}
