/** What goes up is always there: it also steps aside while the page scrolls, and where there is no free place. */
export type Direction = 'up' | 'down';

const reachPx = { up: 160, down: 440 };
const stepPx = 4;
const settledMs = 200;

/** Moves the box to where it hides the least of what people read first or press. Returns what ends that. */
export function keepFree(box: HTMLElement, direction: Direction) {
  const leaving = new AbortController();
  const { signal } = leaving;
  const stepAside = (isAside: boolean) => direction === 'up' && box.toggleAttribute('data-aside', isAside);
  const settle = () => {
    const { shift, isInWay } = findPlace(box, direction);
    box.style.translate = `0 ${shift}px`;
    stepAside(isInWay);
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

interface Thing {
  area: DOMRect;
  isControl: boolean;
  /** How much it matters that it is in sight. */
  weight: number;
}

/** The nearest of the places that hide the least. */
function findPlace(box: HTMLElement, direction: Direction) {
  // Unlike what the browser has drawn, these are the same while it moves.
  const { offsetLeft: left, offsetTop: top, offsetWidth: width, offsetHeight: height } = box;
  // Never out of the window, where nothing would lie below it.
  const room = direction === 'up' ? top : window.innerHeight - top - height;
  const reach = Math.min(reachPx[direction], Math.max(0, room));
  const things = listThings(box, new DOMRect(left, direction === 'up' ? top - reach : top, width, height + reach));
  let best = { shift: 0, cost: Number.POSITIVE_INFINITY, isInWay: false };
  for (let moved = 0; moved <= reach && best.cost > 0; moved += stepPx) {
    const shift = direction === 'up' ? -moved : moved;
    const place = new DOMRect(left, top + shift, width, height);
    // One aims at the middle of a control: that it can be pressed matters more than all that can be read.
    const aims = things.filter(({ area, isControl }) => isControl && isMiddleIn(area, place)).length;
    const cost = things.reduce((sum, { area, weight }) => sum + getHiddenShare(area, place) * weight, aims * 100);
    if (cost < best.cost) best = { shift, cost, isInWay: aims > 0 };
  }
  return best;
}

function isMiddleIn({ x, y, width, height }: DOMRect, place: DOMRect) {
  const [middleX, middleY] = [x + width / 2, y + height / 2];
  return middleX > place.left && middleX < place.right && middleY > place.top && middleY < place.bottom;
}

function getHiddenShare(area: DOMRect, place: DOMRect) {
  const width = Math.min(area.right, place.right) - Math.max(area.left, place.left);
  const height = Math.min(area.bottom, place.bottom) - Math.max(area.top, place.top);
  return (Math.max(0, width) * Math.max(0, height)) / (area.width * area.height);
}

const controls = 'a[href], button, input, textarea, [role="button"], [contenteditable="true"]';
const hasText = ({ childNodes }: Element) => [...childNodes].some((node) => node instanceof Text && node.data.trim());

/** What is read or pressed in an area. To ask what lies there is quick, however long the page is. */
function listThings(box: HTMLElement, { left, right, top, bottom }: DOMRect): Thing[] {
  const found = new Set<Element>();
  for (let x = left + 4; x < right; x += 16)
    for (let y = top + 4; y < bottom; y += 12) {
      // The link of a card lies over all that the card says, and can be pressed anywhere.
      const below = document
        .elementsFromPoint(x, y)
        .find((element) => !box.contains(element) && !element.matches('.card-link'));
      const thing = below?.closest(`${controls}, h1, h2, h3`) ?? (below && hasText(below) ? below : undefined);
      if (thing) found.add(thing);
    }
  return [...found].map((thing) => {
    const isControl = thing.matches(controls);
    return { area: thing.getBoundingClientRect(), isControl, weight: isControl || thing.matches('h1, h2, h3') ? 2 : 1 };
  });
}
