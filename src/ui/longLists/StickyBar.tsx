import { type ReactNode, useEffect, useRef, useState } from 'react';
import { joinClasses } from '../kit/base/joinClasses.ts';
import { standsAtTop } from '../page/edges/edges.ts';
import './stickyBar.css';

interface StickyBarProps {
  className?: string;
  /** A function draws what changes while the bar floats over the page. */
  children: ReactNode | ((isStuck: boolean) => ReactNode);
}

/** Buttons above long content that stay visible while it scrolls. */
export function StickyBar({ className, children }: StickyBarProps) {
  const place = useRef<HTMLDivElement>(null);
  const bar = useRef<HTMLDivElement>(null);
  const [isStuck, setIsStuck] = useState(false);
  useEffect(() => {
    const compare = () => {
      const [placeTop = 0, barTop = 0] = [place, bar].map(({ current }) => current?.getBoundingClientRect().top);
      setIsStuck(barTop - placeTop >= 1);
    };
    // Captured on the document, because either the page scrolls, or (on an iPhone and for visitors) the document.
    document.addEventListener('scroll', compare, { capture: true, passive: true });
    return () => document.removeEventListener('scroll', compare, { capture: true });
  }, []);
  useEffect(() => standsAtTop(bar.current), []);
  // A bar that is lower while it floats keeps its place, so that the content below does not move. An observer learns its
  // height when the browser has laid out the page anyway; to ask would have it do so twice whenever long lists change.
  useEffect(() => {
    const element = bar.current;
    if (!element) return;
    let restingHeight = 0;
    const observer = new ResizeObserver(() => {
      const height = element.offsetHeight;
      if (!element.classList.contains('sticky')) restingHeight = height;
      element.style.setProperty('--lost-height', `${restingHeight - height}px`);
    });
    observer.observe(element);
    return () => observer.disconnect();
  }, []);
  return (
    <>
      <div ref={place} />
      <div ref={bar} className={joinClasses('sticky-bar hide-on-print', isStuck && 'sticky', className)}>
        {typeof children === 'function' ? children(isStuck) : children}
      </div>
      <div className="sticky-bar-end" />
    </>
  );
}
