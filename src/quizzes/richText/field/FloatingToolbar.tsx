import { type ReactNode, useEffect, useRef } from 'react';
import { DEVICE_INFO, useIsMobile } from '../../../core/device/platform.ts';
import { joinClasses } from '../../../ui/kit/base/joinClasses.ts';
import { Swiper } from '../../../ui/kit/scrolling/Swiper.tsx';
import { standsAtBottom, standsAtTop } from '../../../ui/page/edges/edges.ts';
import './floatingToolbar.css';

interface FloatingToolbarProps {
  id?: string;
  label: string;
  isVisible: boolean;
  className?: string;
  items: ReactNode[];
}

const keyboardOpensMs = 400;
const gapPx = 8;

/** A strip of buttons for the field that is being written: above the page or, on a phone, above the keyboard. */
export function FloatingToolbar({ id, label, isVisible, className, items }: FloatingToolbarProps) {
  const bar = useRef<HTMLDivElement>(null);
  const isMobile = useIsMobile();
  useEffect(() => {
    const view = window.visualViewport;
    if (!isVisible || !view) return;
    const leaving = new AbortController();
    const measure = () => {
      const covered = innerHeight - view.offsetTop - view.height;
      bar.current?.style.setProperty('--covered-below', `${Math.max(0, Math.round(covered))}px`);
      bar.current?.style.setProperty('--moved-up', `${Math.round(view.offsetTop)}px`);
    };
    measure();
    for (const type of ['resize', 'scroll']) view.addEventListener(type, measure, { signal: leaving.signal });
    const isAtBottom = isMobile && DEVICE_INFO.type !== 'ios';
    const leaveEdge = (isAtBottom ? standsAtBottom : standsAtTop)(bar.current);
    const uncovering = isAtBottom ? setTimeout(() => bar.current && uncoverCursor(bar.current), keyboardOpensMs) : 0;
    return () => {
      leaving.abort();
      clearTimeout(uncovering);
      leaveEdge?.();
    };
  }, [isVisible, isMobile]);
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

/** A line that was tapped is in sight already, so the browser itself would move it only with the first letter. */
function uncoverCursor(bar: HTMLElement) {
  const field = document.activeElement;
  const selection = getSelection();
  if (!field || !selection?.rangeCount) return;
  const cursor = selection.getRangeAt(0);
  const { startContainer } = cursor;
  // In an input only the whole of it can be measured, and an empty line has no text.
  const isInText = field.contains(startContainer);
  const line = isInText && startContainer instanceof Element ? startContainer : field;
  const { bottom } = (isInText && cursor.getClientRects()[0]) || line.getBoundingClientRect();
  const covered = bottom + gapPx - bar.getBoundingClientRect().top;
  if (covered > 0) (field.closest('.edge-scroller') ?? document.scrollingElement)?.scrollBy({ top: covered });
}
