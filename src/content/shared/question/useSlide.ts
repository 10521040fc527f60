import { type RefObject, useLayoutEffect, useRef } from 'react';

const slideMs = 500;

/**
 * Lets elements slide to their new places when `order` changes. The returned function remembers the old ones, and is
 * called just before.
 */
export function useSlide(list: RefObject<HTMLElement | null>, selector: string, order: unknown) {
  const former = useRef(new Map<Element, DOMRect>());
  const getElements = () => [...(list.current?.querySelectorAll(selector) ?? [])];
  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each order
  useLayoutEffect(() => {
    const isStill = matchMedia('(prefers-reduced-motion: reduce)').matches;
    for (const element of isStill ? [] : getElements()) {
      const { x, y } = element.getBoundingClientRect();
      const { x: fromX, y: fromY } = former.current.get(element) ?? { x, y };
      if (x === fromX && y === fromY) continue;
      const start = `translate(${fromX - x}px, ${fromY - y}px)`;
      element.animate([{ transform: start }, { transform: 'none' }], { duration: slideMs, easing: 'ease' });
    }
    former.current.clear();
  }, [order]);
  return () => {
    former.current = new Map(getElements().map((element) => [element, element.getBoundingClientRect()]));
  };
}
