/** What goes up is always there: it also steps aside while the page scrolls, and where there is no free place. */
export type Direction = 'up' | 'down';

const reachPx = 160;
const stepPx = 4;
/** Half of a small button. */
const clearancePx = 12;
const settledMs = 200;

/** As long as the middle of a control would lie beneath the box, it moves on. Returns what ends that. */
export function keepFree(box: HTMLElement, direction: Direction) {
  const leaving = new AbortController();
  const { signal } = leaving;
  const stepAside = (isAside: boolean) => direction === 'up' && box.toggleAttribute('data-aside', isAside);
  const settle = () => {
    const { shift, coveredCount } = findPlace(box, direction);
    box.style.translate = `0 ${shift}px`;
    stepAside(coveredCount > 0);
  };
  let timer: ReturnType<typeof setTimeout>;
  const settleSoon = () => {
    clearTimeout(timer);
    timer = setTimeout(settle, settledMs);
  };
  const scroll = ({ target }: Event) => {
    // What scrolls within the page moves nothing to below the box.
    if (direction === 'down' || !(target instanceof Document || (target as Element).matches('main'))) return;
    stepAside(true);
    settleSoon();
  };
  settle();
  const changes = new MutationObserver(settleSoon);
  changes.observe(document.body, { childList: true, subtree: true });
  document.addEventListener('scroll', scroll, { capture: true, passive: true, signal });
  window.addEventListener('resize', settleSoon, { signal });
  return () => {
    clearTimeout(timer);
    changes.disconnect();
    leaving.abort();
    box.style.translate = '';
    stepAside(false);
  };
}

/** The nearest place with the fewest controls below it and at its edges. */
function findPlace(box: HTMLElement, direction: Direction) {
  // Unlike what the browser has drawn, these are the same while it moves.
  const { offsetLeft: left, offsetTop: top, offsetWidth: width, offsetHeight: height } = box;
  const area = new DOMRect(left, direction === 'up' ? top - reachPx : top, width, height + reachPx);
  const middles = listMiddles(box, area).filter(({ x }) => x > left && x < left + width);
  let best = { shift: 0, coveredCount: Number.POSITIVE_INFINITY, nearCount: 0 };
  for (let moved = 0; moved <= reachPx && best.coveredCount + best.nearCount > 0; moved += stepPx) {
    const shift = direction === 'up' ? -moved : moved;
    const count = (around: number) =>
      middles.filter(({ y }) => y > top + shift - around && y < top + shift + height + around).length;
    const place = { shift, coveredCount: count(1), nearCount: count(clearancePx) };
    if ((place.coveredCount - best.coveredCount || place.nearCount - best.nearCount) < 0) best = place;
  }
  return best;
}

const controls = 'a[href], button, input, textarea, [role="button"], [contenteditable="true"]';

/** The middles of the controls in an area. To ask what lies there is quick, however long the page is. */
function listMiddles(box: HTMLElement, { left, right, top, bottom }: DOMRect) {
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
