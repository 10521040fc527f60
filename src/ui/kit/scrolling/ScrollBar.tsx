import { type PointerEvent, type ReactNode, useEffect, useEffectEvent, useRef } from 'react';
import { joinClasses } from '../base/joinClasses.ts';
import { useTheme } from '../base/ThemeProvider.tsx';
import './ScrollBar.css';

export interface ScrollBarHandle {
  /** What scrolls: it has the position and the heights, and goes where `scrollTo` says. */
  view: HTMLElement;
  scrollToBottom: () => void;
}

export interface ScrollBarProps {
  /** The area is as tall as its content, up to `autoHeightMax`; otherwise as tall as there is room. */
  autoHeight?: boolean;
  autoHeightMax?: number | string;
  /** The thumb shows only while the pointer is over the area. */
  autoHide?: boolean;
  thumbColor?: string;
  thumbHeight?: number;
  thumbWidth?: number;
  thumbRadius?: number;
  /** Grows with what has been loaded: after each change the area may ask again. */
  positionFromStartFetchNewDataPortion?: number;
  /** Called when the end of the content comes near. */
  getNewDataPortion?: () => void;
  getScrollBar?: (handle: ScrollBarHandle) => void;
  onScroll?: (view: HTMLElement) => void;
  viewClassName?: string;
  children: ReactNode;
}

/** So near to its end the area asks for more, in px. */
const NEAR_END = 200;

/** The browser scrolls; only the thumb is drawn here, since its height is fixed. */
export function ScrollBar(props: ScrollBarProps) {
  const { autoHeight = true, autoHeightMax = '100vh', autoHide = false } = props;
  const { thumbColor = '#E5E5E5', thumbHeight = 200, thumbWidth = 8, thumbRadius = 8 } = props;
  const { positionFromStartFetchNewDataPortion = 10, getNewDataPortion, getScrollBar } = props;
  const { theme } = useTheme();
  const view = useRef<HTMLDivElement>(null);
  const thumb = useRef<HTMLDivElement>(null);
  const askedAt = useRef('');

  const update = () => {
    if (!view.current || !thumb.current) return;
    const { scrollTop, scrollHeight, clientHeight } = view.current;
    const hidden = scrollHeight - clientHeight;
    const height = Math.min(thumbHeight, clientHeight / 2);
    thumb.current.hidden = hidden < 1;
    thumb.current.style.height = `${height}px`;
    thumb.current.style.translate = `0 ${(scrollTop / hidden) * (clientHeight - height)}px`;

    const place = `${positionFromStartFetchNewDataPortion} ${scrollHeight}`;
    if (hidden - scrollTop > NEAR_END || askedAt.current === place) return;
    askedAt.current = place;
    getNewDataPortion?.();
  };
  const refresh = useEffectEvent(update);
  const offerHandle = useEffectEvent((view: HTMLElement) =>
    getScrollBar?.({ view, scrollToBottom: () => view.scrollTo({ top: view.scrollHeight }) }),
  );
  useEffect(() => {
    if (view.current) offerHandle(view.current);
    const observer = new ResizeObserver(() => refresh());
    for (const element of [view.current, view.current?.firstElementChild]) if (element) observer.observe(element);
    return () => observer.disconnect();
  }, []);

  const drag = (event: PointerEvent<HTMLElement>) => {
    if (!view.current || !event.currentTarget.hasPointerCapture(event.pointerId)) return;
    const { scrollHeight, clientHeight } = view.current;
    const way = clientHeight - event.currentTarget.offsetHeight;
    view.current.scrollTop += (event.movementY / way) * (scrollHeight - clientHeight);
  };
  return (
    <div
      className={joinClasses('vorp-scroll', autoHeight && 'auto-height', autoHide && 'auto-hide', theme)}
      style={autoHeight ? { maxHeight: autoHeightMax } : undefined}
    >
      <div
        ref={view}
        className={joinClasses('vorp-scroll-view', props.viewClassName)}
        // Not every browser lets the keyboard into what scrolls.
        // biome-ignore lint/a11y/noNoninteractiveTabindex: the arrow keys scroll it
        tabIndex={0}
        onScroll={({ target, currentTarget }) => {
          // Something inside may scroll by itself.
          if (target !== currentTarget) return;
          update();
          props.onScroll?.(currentTarget);
        }}
      >
        <div>{props.children}</div>
      </div>
      <div
        ref={thumb}
        className="vorp-scroll-thumb"
        style={{ background: thumbColor, width: thumbWidth, borderRadius: thumbRadius }}
        onPointerDown={(event) => event.currentTarget.setPointerCapture(event.pointerId)}
        onPointerMove={drag}
      />
    </div>
  );
}
