import { type ReactNode, useEffect, useRef } from 'react';
import { DEVICE_INFO, useIsMobile } from '../../../core/device/platform.ts';
import { useLayer } from '../../../ui/kit/overlays/layers.ts';
import './chatWindow.css';

interface Props {
  titleId: string;
  /** The user has asked for it, and goes on there. */
  takesFocus: boolean;
  /** Also called when a phone goes back. */
  onEscape: () => void;
  onClose: () => void;
  children: ReactNode;
}

/** Beside the page where there is room, over its corner on a smaller screen, and a sheet from below on a phone. */
export function ChatWindow({ titleId, takesFocus, onEscape, onClose, children }: Props) {
  const box = useRef<HTMLDivElement>(null);
  const isSheet = useIsMobile();
  // Only the sheet covers the page, so that going back closes it.
  useLayer(isSheet, { onEscape, onPress: () => {} });
  const focusFirst = useRef(takesFocus);
  useEffect(() => {
    if (!focusFirst.current) return;
    // On a touch screen the keyboard would cover what there is to read.
    const field = DEVICE_INFO.touch ? null : box.current?.querySelector('textarea');
    (field ?? box.current)?.focus({ preventScroll: true });
  }, []);
  return (
    <>
      <div className="ai-chat-backdrop" onClick={onClose} aria-hidden="true" />
      <div
        ref={box}
        role="dialog"
        aria-labelledby={titleId}
        aria-modal={isSheet || undefined}
        tabIndex={-1}
        className="ai-chat-modal ai-chat-container"
        onKeyDown={(event) => {
          if (event.key === 'Escape' && !isSheet && !event.defaultPrevented) onEscape();
        }}
      >
        {children}
      </div>
    </>
  );
}
