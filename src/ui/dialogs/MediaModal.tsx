import { type ReactNode, useRef, useState } from 'react';
import { createPortal } from 'react-dom';
import { joinClasses } from '../kit/base/joinClasses.ts';
import { useDialogFocus } from '../kit/overlays/focus.ts';
import { useLayer } from '../kit/overlays/layers.ts';
import { usePresence } from '../kit/overlays/presence.ts';
import './mediaModal.css';

interface MediaModalProps {
  open: boolean;
  /** Called after it has faded out. */
  onClosed: () => void;
  className?: string;
  'aria-label'?: string;
  'aria-labelledby'?: string;
  children: (close: () => void) => ReactNode;
}

/** A picture or a video over the whole window. A press outside the picture closes it. */
export function MediaModal({ open, onClosed, ...rest }: MediaModalProps) {
  const [isClosing, setIsClosing] = useState(false);
  if (!open && isClosing) setIsClosing(false);
  const { isMounted, isShown } = usePresence(open && !isClosing, {
    showAfterMs: 200,
    removeAfterMs: 200,
    onGone: onClosed,
  });
  return isMounted && <Layer {...rest} isShown={isShown} onClose={() => setIsClosing(true)} />;
}

type LayerProps = Omit<MediaModalProps, 'open' | 'onClosed'> & { isShown: boolean; onClose: () => void };

function Layer({ isShown, onClose, className, children, ...rest }: LayerProps) {
  const layer = useRef<HTMLDivElement>(null);
  useDialogFocus(layer, true);
  // `onPress` does nothing, but keeps presses from the dialog below.
  useLayer(true, { onEscape: onClose, onPress: () => {} });
  return createPortal(
    // biome-ignore lint/a11y/useKeyWithClickEvents: the keyboard has Escape and the button
    <div
      {...rest}
      ref={layer}
      className={joinClasses('media-modal', className, isShown && 'open')}
      role="dialog"
      aria-modal="true"
      tabIndex={-1}
      onClick={({ target }) => (target as Element).matches('.media-modal, .media-modal > *') && onClose()}
    >
      <div className="media-modal-backdrop" />
      <div className="container media-modal-wrap">{children(onClose)}</div>
    </div>,
    document.body,
  );
}
