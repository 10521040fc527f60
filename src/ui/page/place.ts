import { useEffect, useLayoutEffect } from 'react';
import { useSelector } from 'react-redux';
import { selectRouter } from '../../core/addresses/history.ts';
import { beforeWriting, getKept, keep } from '../../core/addresses/kept.ts';

/**
 * On some devices the page scrolls by itself; on others, and for visitors, the document around it. A list with a scroll bar
 * of its own can stand in for the page.
 */
const findScrollers = () =>
  [
    document.documentElement,
    document.getElementById('scrollable'),
    document.querySelector<HTMLElement>('.page-scroller'),
  ].filter((element) => element !== null);

const getPlace = () => Math.max(...findScrollers().map(({ scrollTop }) => scrollTop));

export function scrollPage(top: number) {
  for (const scroller of findScrollers()) scroller.scrollTo(0, top);
}

/** How long a page may take to become as high as it was, and how long it then has to stay so. */
const patienceMs = 5000;
const calmMs = 1000;
let isReturning = false;

/**
 * A page that is opened, and one whose tab changes, shows its top. One that somebody returns to, that is reloaded or
 * drawn anew in another language is where it was left.
 */
export function usePlaceOfPage(language: string | undefined) {
  const { visit } = useSelector(selectRouter);
  useEffect(followScrolling, []);
  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each page
  useLayoutEffect(() => {
    const place = getKept('place');
    if (typeof place === 'number' && place > 0) return returnTo(place);
    scrollPage(0);
  }, [visit, language]);
}

function followScrolling() {
  // The browser would look for the place before the page is there.
  history.scrollRestoration = 'manual';
  const leaving = new AbortController();
  const note = () => {
    if (!isReturning) keep('place', getPlace());
  };
  beforeWriting(note);
  const noteOfPage = ({ target }: Event) => {
    if (target === document || findScrollers().includes(target as HTMLElement)) note();
  };
  document.addEventListener('scroll', noteOfPage, { capture: true, passive: true, signal: leaving.signal });
  return () => leaving.abort();
}

/** Holds the page there while it loads. Whoever touches it goes where they want. */
function returnTo(place: number) {
  isReturning = true;
  const ending = new AbortController();
  const stop = () => {
    isReturning = false;
    ending.abort();
  };
  const begunAt = performance.now();
  let movedAt = begunAt;
  const hold = () => {
    if (ending.signal.aborted) return;
    const now = performance.now();
    // Some screens round it.
    if (Math.abs(getPlace() - place) >= 1) {
      scrollPage(place);
      movedAt = now;
    }
    if (now < Math.min(begunAt + patienceMs, movedAt + calmMs)) requestAnimationFrame(hold);
    else stop();
  };
  for (const type of ['pointerdown', 'touchstart', 'wheel', 'keydown'])
    document.addEventListener(type, stop, { capture: true, passive: true, signal: ending.signal });
  hold();
  return stop;
}
