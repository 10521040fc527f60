import { type CSSProperties, type ReactNode, useState } from 'react';
import { DEVICE_INFO } from '../../core/device/platform.ts';
import { TooltipBubble } from './TooltipBubble.tsx';

interface TooltipProps {
  /** The element to explain. */
  children: ReactNode;
  title: string;
  position?: 'top' | 'right' | 'bottom' | 'left';
  disabled?: boolean;
  width?: CSSProperties['width'];
  className?: string;
  arrow?: boolean;
  /** From the element to the bubble, in px. */
  distance?: number;
  style?: CSSProperties;
  /** Shows or hides the bubble whatever the pointer does. */
  open?: boolean;
}

/** A bubble that explains one element while the pointer or the keyboard is on it. */
export function Tooltip(props: TooltipProps) {
  return DEVICE_INFO.touch || props.title === '' ? props.children : <HoverTooltip {...props} />;
}

function HoverTooltip({
  children,
  title,
  position = 'bottom',
  disabled,
  width = 'auto',
  open,
  ...bubble
}: TooltipProps) {
  const [wrap, setWrap] = useState<HTMLElement | null>(null);
  const [isHovered, setIsHovered] = useState(false);
  const show = () => setIsHovered(true);
  const hide = () => setIsHovered(false);
  const anchor = wrap?.firstElementChild;
  return (
    // biome-ignore lint/a11y/noStaticElementInteractions: the element inside is the one that is used
    <span
      ref={setWrap}
      className="tooltip-anchor"
      onMouseEnter={show}
      onMouseLeave={hide}
      onMouseDown={hide}
      onFocus={(event) => event.target.matches(':focus-visible') && show()}
      onBlur={hide}
    >
      {children}
      {anchor && !disabled && (open ?? isHovered) && (
        <TooltipBubble anchor={anchor} place={position} width={width} {...bubble}>
          {title}
        </TooltipBubble>
      )}
    </span>
  );
}
