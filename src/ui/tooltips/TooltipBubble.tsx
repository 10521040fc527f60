import { autoUpdate, flip, offset, type Placement, shift, useFloating, type VirtualElement } from '@floating-ui/react';
import { type CSSProperties, type ReactNode, useLayoutEffect } from 'react';
import { createPortal } from 'react-dom';
import { joinClasses } from '../kit/base/joinClasses.ts';
import { useTheme } from '../kit/base/ThemeProvider.tsx';
import './tooltips.css';

interface BubbleProps {
  /** What the bubble explains: an element, or the place of the pointer. */
  anchor: Element | VirtualElement;
  place: Placement;
  distance?: number;
  arrow?: boolean;
  width?: CSSProperties['width'];
  style?: CSSProperties;
  className?: string;
  children: ReactNode;
}

export function TooltipBubble({ anchor, place, distance = 8, arrow = true, width, style, ...props }: BubbleProps) {
  const { theme } = useTheme();
  const { refs, floatingStyles, placement, middlewareData } = useFloating({
    strategy: 'fixed',
    placement: place,
    whileElementsMounted: autoUpdate,
    middleware: [offset(distance), flip(), shift({ padding: 8 })],
  });
  // The anchor can change while the bubble shows.
  useLayoutEffect(() => refs.setPositionReference(anchor), [refs, anchor]);
  const [side] = placement.split('-');
  // At the edge of the window the bubble moves aside, and its arrow moves back by the same distance.
  const { x = 0, y = 0 } = middlewareData.shift ?? {};
  return createPortal(
    <div
      ref={refs.setFloating}
      role="tooltip"
      className={joinClasses('tooltip', side, arrow && 'with-arrow', props.className, theme)}
      style={{ ...floatingStyles, '--aside': `${x || y}px`, width, ...style } as CSSProperties}
    >
      <span className="tooltip-title">{props.children}</span>
    </div>,
    document.body,
  );
}
