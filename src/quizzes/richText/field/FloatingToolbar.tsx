import { type ReactNode, useEffect, useRef } from 'react';
import { joinClasses } from '../../../ui/kit/base/joinClasses.ts';
import { Swiper } from '../../../ui/kit/scrolling/Swiper.tsx';
import './floatingToolbar.css';

interface FloatingToolbarProps {
  id?: string;
  label: string;
  isVisible: boolean;
  className?: string;
  items: ReactNode[];
}

/**
 * A strip of buttons over the field that they belong to. It stays in the window as long as the field does; on a phone
 * it lies above the keyboard.
 */
export function FloatingToolbar({ id, label, isVisible, className, items }: FloatingToolbarProps) {
  const bar = useRef<HTMLDivElement>(null);
  useEffect(() => {
    const view = window.visualViewport;
    if (!isVisible || !view) return;
    const leaving = new AbortController();
    const measure = () => {
      const covered = innerHeight - view.offsetTop - view.height;
      bar.current?.style.setProperty('--covered-below', `${Math.max(0, Math.round(covered))}px`);
    };
    measure();
    for (const type of ['resize', 'scroll']) view.addEventListener(type, measure, { signal: leaving.signal });
    return () => leaving.abort();
  }, [isVisible]);
  return (
    <div ref={bar} id={id} className={joinClasses('wysiwyg-toolbar-wrap', isVisible && 'visible', className)}>
      <div
        className="wysiwyg-toolbar"
        role="toolbar"
        aria-label={label}
        // The cursor stays where it is.
        onMouseDown={(event) => event.preventDefault()}
      >
        <Swiper items={items} spaceBetween={0} />
      </div>
    </div>
  );
}
