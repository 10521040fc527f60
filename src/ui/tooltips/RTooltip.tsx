/*
 * Shows one shared bubble at whichever element names its id. Listeners on the document turn
 * pointer and focus events into an anchor, which is the only state; rendering reads the text from
 * that element and hands both to `TooltipBubble`. A press or a lost focus empties the anchor and
 * so removes the bubble.
 */
import { type ReactNode, useEffect, useState } from 'react';
import { DEVICE_INFO } from '../../core/device/platform.ts';
import { joinClasses } from '../kit/base/joinClasses.ts';
import type { VirtualElement } from '../kit/overlays/placing/usePlace.ts';
import { TooltipBubble } from './TooltipBubble.tsx';

interface RTooltipProps {
  id: string;
  place?: 'top' | 'right' | 'bottom' | 'left';
  effect?: 'solid' | 'float';
  /** The bubble follows the pointer. */
  float?: boolean;
  className?: string;
  /** Shown in place of the anchor's own text. */
  children?: ReactNode;
}

/**
 * One bubble for every element that names it: `data-tooltip-id` says which bubble, `data-tooltip-content` what it
 * shows; `data-tooltip-disable` keeps it away.
 */
export function RTooltip(props: RTooltipProps) {
  // The hooks sit in a component of their own, so that a touch device adds no listeners.
  return DEVICE_INFO.touch ? null : <AnchoredTooltip {...props} />;
}

function AnchoredTooltip({
  id,
  place = 'right',
  effect = 'solid',
  float = effect === 'float',
  ...props
}: RTooltipProps) {
  const { element, pointer } = useAnchor(id, float);
  // Read while rendering: a changed attribute shows at the next render, not by itself. Empty
  // content draws no bubble.
  const content = props.children ?? element?.getAttribute('data-tooltip-content');
  if (!element || !content) return null;
  return (
    <TooltipBubble anchor={pointer ?? element} place={place} className={joinClasses(place, props.className)}>
      {content}
    </TooltipBubble>
  );
}

interface Anchor {
  element: Element | null;
  /**
   * Set only while following the pointer; otherwise the bubble stands at the element.
   */
  pointer?: VirtualElement;
}

/** The element under the pointer or with the focus. The listeners are on the document, since elements come and go. */
function useAnchor(id: string, followsPointer: boolean) {
  const [anchor, setAnchor] = useState<Anchor>({ element: null });
  useEffect(() => {
    // Escaped, because an id with a quote or a backslash would break the selector.
    const selector = `[data-tooltip-id="${CSS.escape(id)}"]`;
    const find = ({ target }: Event) => {
      // The target can be the document itself, which has no `closest`.
      const element = (target as Element).closest?.(selector);
      // A missing element gives undefined and a missing attribute null; both count as not
      // disabled, as does 'false'. Any other value disables, even an empty one.
      const isDisabled = !['false', null, undefined].includes(element?.getAttribute('data-tooltip-disable'));
      return element && !isDisabled ? element : null;
    };
    const show = (event: Event) => {
      const element = find(event);
      // `mouseover` also fires between the children of one element. Returning the same object then
      // spares a render.
      setAnchor((shown) => (shown.element === element ? shown : { element }));
    };
    const follow = (event: MouseEvent) => {
      const element = find(event);
      // A new anchor for each move makes the bubble follow. Off the elements, `show` clears it
      // once and then leaves the state alone.
      if (element) setAnchor({ element, pointer: atPoint(event) });
      else show(event);
    };
    const hide = () => setAnchor({ element: null });
    const pointerEvent = followsPointer ? 'mousemove' : 'mouseover';
    document.addEventListener(pointerEvent, followsPointer ? follow : show);
    document.addEventListener('focusin', show);
    document.addEventListener('focusout', hide);
    document.addEventListener('mousedown', hide);
    return () => {
      // Must choose the same function as above, or the listener would stay on the document.
      document.removeEventListener(pointerEvent, followsPointer ? follow : show);
      document.removeEventListener('focusin', show);
      document.removeEventListener('focusout', hide);
      document.removeEventListener('mousedown', hide);
    };
  }, [id, followsPointer]);
  return anchor;
}

const atPoint = ({ clientX, clientY }: MouseEvent): VirtualElement => ({
  // Without width and height the rectangle is a single point.
  getBoundingClientRect: () => new DOMRect(clientX, clientY),
});
