import './edges.css';

type Edge = 'top' | 'bottom';
const bars: Record<Edge, Set<HTMLElement>> = { top: new Set(), bottom: new Set() };

/**
 * What stays at an edge of the window while the page scrolls beneath it wears one of these as its `ref`. Everything that
 * scrolls is then told how much is covered there, and keeps that free.
 */
export const standsAtTop = (bar: HTMLElement | null) => stand('top', bar);
export const standsAtBottom = (bar: HTMLElement | null) => stand('bottom', bar);

function stand(edge: Edge, bar: HTMLElement | null) {
  if (!bar) return;
  bars[edge].add(bar);
  const measure = () => tellHeight(edge);
  const observer = new ResizeObserver(measure);
  observer.observe(bar, { box: 'border-box' });
  // On a low window, as beside an open keyboard, a bar may scroll with the page.
  window.addEventListener('resize', measure);
  return () => {
    bars[edge].delete(bar);
    observer.disconnect();
    window.removeEventListener('resize', measure);
    measure();
  };
}

function tellHeight(edge: Edge) {
  const heights = [...bars[edge]].map((bar) => {
    const style = getComputedStyle(bar);
    const stays = bar.offsetHeight > 0 && /sticky|fixed/.test(style.position);
    return stays ? bar.offsetHeight + Number.parseFloat(style[edge]) : 0;
  });
  for (const scroller of document.querySelectorAll<HTMLElement>('html, main, .edge-scroller'))
    scroller.style.setProperty(`--covered-${edge}`, `${Math.max(0, ...heights)}px`);
}
