import { type ReactNode, useEffect, useEffectEvent, useRef } from 'react';
import { joinClasses } from '../base/joinClasses.ts';
import { Spinner } from '../base/Spinner.tsx';
import './InfiniteLoad.css';

export interface InfiniteLoadProps {
  /** How many items are there, and how many the server has. */
  resultsLength: number;
  totalCount: number;
  /** Asked for the next page. */
  handlePagination: () => void;
  loading?: boolean;
  disableInfinityScroll?: boolean;
  /** The id of the element that scrolls; without it the list finds what it lies in. */
  targetScrollContainer?: string;
  children: ReactNode;
  className?: string;
  loaderClassName?: string;
}

/** So much before its end the list asks for more. */
const MARGIN = '0px 0px 600px';
/** A movement that is still going on when a page fails does not ask for it again. */
const RETRY_PAUSE_MS = 1000;

export function InfiniteLoad(props: InfiniteLoadProps) {
  const { resultsLength, totalCount, loading, disableInfinityScroll, targetScrollContainer } = props;
  const end = useRef<HTMLDivElement>(null);
  const hasMore = !disableInfinityScroll && !loading && totalCount > resultsLength;
  const askedFor = useRef<number>(undefined);
  const load = useEffectEvent((isNearEnd: boolean) => {
    // A page that failed is asked for again once the user comes back to the end, not on and on.
    if (!isNearEnd) askedFor.current = undefined;
    else if (askedFor.current !== resultsLength) {
      askedFor.current = resultsLength;
      props.handlePagination();
    }
  });
  // Watched anew for every page: the observer's first report says whether the new items fill the window.
  useEffect(() => {
    if (!hasMore || !end.current) return;
    const root = targetScrollContainer
      ? document.getElementById(targetScrollContainer)
      : findScrollContainer(end.current);
    const hear = (reports: IntersectionObserverEntry[]) => {
      // A busy browser delivers several at once.
      for (const { isIntersecting } of reports) load(isIntersecting);
    };
    const observer = new IntersectionObserver(hear, { root, rootMargin: MARGIN });
    const { current: place } = end;
    observer.observe(place);
    if (askedFor.current !== resultsLength) return () => observer.disconnect();

    // This page has failed. The end of a short list never comes into view anew: the next movement asks again.
    const retry = () => {
      askedFor.current = undefined;
      observer.unobserve(place);
      observer.observe(place);
    };
    const leaving = new AbortController();
    const listen = (target: EventTarget, ...types: string[]) => {
      for (const type of types)
        target.addEventListener(type, retry, { capture: true, passive: true, once: true, signal: leaving.signal });
    };
    listen(window, 'online');
    const timer = setTimeout(() => listen(document, 'scroll', 'wheel', 'touchmove'), RETRY_PAUSE_MS);
    return () => {
      observer.disconnect();
      clearTimeout(timer);
      leaving.abort();
    };
  }, [hasMore, resultsLength, targetScrollContainer]);

  return (
    <>
      <div className={joinClasses('vorp-infinite-load', props.className)}>{props.children}</div>
      <div ref={end} />
      {loading && resultsLength > 0 && (
        <div className={joinClasses('more-loader', props.loaderClassName)}>
          <Spinner classname="medium" />
        </div>
      )}
    </>
  );
}

/**
 * The nearest element around this one that scrolls. It differs with the device: a page's main area, the root element
 * of the phone shell or, in the browser of an iPhone, none but the window (null).
 */
function findScrollContainer(element: HTMLElement) {
  const { body, documentElement } = document;
  for (let parent = element.parentElement; parent && parent !== documentElement; parent = parent.parentElement) {
    // The body leaves its scrolling to the window, unless the html element has a way of its own.
    if (parent === body && getComputedStyle(documentElement).overflowY === 'visible') return null;
    if (/auto|scroll/.test(getComputedStyle(parent).overflowY)) return parent;
  }
  return null;
}
