import { type RefObject, useLayoutEffect, useState } from 'react';

interface Options {
  /** Where it looks for another place. */
  direction: 'up' | 'down';
  /** Goes away while the page scrolls, and where there is no free place. */
  stepsAside?: boolean;
  /** It has a place of its own. */
  stays?: boolean;
}
const reachPx = 160;
const stepPx = 4;
/** Half of a small button. */
const clearancePx = 12;
const settledMs = 200;

/**
 * Keeps what floats over the page by itself off whatever can be pressed there: as long as the middle of a control would
 * lie beneath it, it moves on.
 */
export function useFreePlace(
  box: RefObject<HTMLElement | null>,
  { direction, stepsAside = false, stays = false }: Options,
) {
  const [shift, setShift] = useState(0);
  const [isAside, setIsAside] = useState(false);
  useLayoutEffect(() => {
    const settle = () => {
      const place = box.current && !stays ? findPlace(box.current, direction) : home;
      setShift(place.shift);
      setIsAside(stepsAside && place.coveredCount > 0);
    };
    settle();
    if (stays) return;
    let timer: ReturnType<typeof setTimeout>;
    const settleSoon = () => {
      clearTimeout(timer);
      timer = setTimeout(settle, settledMs);
    };
    const scroll = ({ target }: Event) => {
      // What scrolls within the page moves nothing to below the box.
      if (!stepsAside || !(target instanceof Document || (target as Element).matches('main'))) return;
      setIsAside(true);
      settleSoon();
    };
    const changes = new MutationObserver(settleSoon);
    changes.observe(document.body, { childList: true, subtree: true });
    document.addEventListener('scroll', scroll, { capture: true, passive: true });
    window.addEventListener('resize', settleSoon);
    return () => {
      clearTimeout(timer);
      changes.disconnect();
      document.removeEventListener('scroll', scroll, { capture: true });
      window.removeEventListener('resize', settleSoon);
    };
  }, [box, direction, stepsAside, stays]);
  return { style: { translate: `0 ${shift}px` }, isAside };
}

const home = { shift: 0, coveredCount: 0, nearCount: 0 };

/** The nearest place with the fewest controls below it and at its edges. */
function findPlace(box: HTMLElement, direction: Options['direction']) {
  // Unlike what the browser has drawn, these are the same while it moves.
  const { offsetLeft: left, offsetTop: top, offsetWidth: width, offsetHeight: height } = box;
  const area = new DOMRect(left, direction === 'up' ? top - reachPx : top, width, height + reachPx);
  const middles = listMiddles(box, area);
  let best = { ...home, coveredCount: Number.POSITIVE_INFINITY };
  for (let moved = 0; moved <= reachPx && best.coveredCount + best.nearCount > 0; moved += stepPx) {
    const shift = direction === 'up' ? -moved : moved;
    const count = (around: number) =>
      middles.filter(
        ({ x, y }) => x > left && x < left + width && y > top + shift - around && y < top + shift + height + around,
      ).length;
    const place = { shift, coveredCount: count(1), nearCount: count(clearancePx) };
    const isBetter = place.coveredCount - best.coveredCount || place.nearCount - best.nearCount;
    if (isBetter < 0) best = place;
  }
  return best;
}

type Point = Pick<DOMRect, 'x' | 'y'>;
const controls = 'a[href], button, input, textarea, [role="button"], [contenteditable="true"]';

/** The middles of the controls in an area. To ask what lies there is quick, however long the page is. */
function listMiddles(box: HTMLElement, { left, right, top, bottom }: DOMRect): Point[] {
  const found = new Set<Element>();
  for (let x = left + 4; x < right; x += 16)
    for (let y = top + 4; y < bottom; y += 12) {
      const below = document.elementsFromPoint(x, y).find((element) => !box.contains(element));
      const control = below?.closest(controls);
      if (control) found.add(control);
    }
  return [...found].map((control) => {
    const { x, y, width, height } = control.getBoundingClientRect();
    return { x: x + width / 2, y: y + height / 2 };
  });
}
