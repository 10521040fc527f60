import { type ReactNode, useEffect, useRef, useState } from 'react';
import { joinClasses } from '../kit/base/joinClasses.ts';
import './stickyBar.css';

/** Buttons above a long list that stay visible while it scrolls. */
export function StickyBar({ className, children }: { className?: string; children: ReactNode }) {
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
  return (
    <>
      <div ref={place} />
      <div ref={bar} className={joinClasses('sticky-bar hide-on-print', isStuck && 'sticky', className)}>
        {children}
      </div>
    </>
  );
}
