import type { CSSProperties, ReactNode } from 'react';
import { createPortal } from 'react-dom';
import { joinClasses } from '../kit/base/joinClasses.ts';
import { useTheme } from '../kit/base/ThemeProvider.tsx';
import { type Placement, usePlace, type VirtualElement } from '../kit/overlays/placing/usePlace.ts';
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
  const found = usePlace(anchor, place, ({ flip, offset, shift }) => [offset(distance), flip(), shift({ padding: 8 })]);
  const [side] = found.placement.split('-');
  // At the edge of the window the bubble moves aside, and its arrow moves back by the same distance.
  const { x = 0, y = 0 } = found.shift ?? {};
  return createPortal(
    <div
      ref={found.setBox}
      role="tooltip"
      className={joinClasses('tooltip', side, arrow && 'with-arrow', props.className, theme)}
      style={{ ...found.style, '--aside': `${x || y}px`, width, ...style } as CSSProperties}
    >
      <span className="tooltip-title">{props.children}</span>
    </div>,
    document.body,
  );
}
