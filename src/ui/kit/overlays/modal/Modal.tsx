import { type ReactNode, useId, useRef } from 'react';
import { createPortal } from 'react-dom';
import { useTheme } from '../../base/ThemeProvider.tsx';
import { useDialogFocus } from '../focus.ts';
import { useLayer } from '../layers.ts';
import { usePresence } from '../presence.ts';
import { hasFooter, ModalFooter, type ModalFooterProps } from './ModalFooter.tsx';
import { ModalHeader, type ModalHeaderProps } from './ModalHeader.tsx';
import './modal.css';

export interface ModalProps extends Omit<ModalHeaderProps, 'titleId'>, ModalFooterProps {
  isOpen?: boolean;
  /** "scrollable": header and footer stay, the body scrolls. "image": a picture above the header. */
  type?: 'default' | 'scrollable' | 'image';
  className?: string;
  children?: ReactNode;
  imgModalUrl?: string;
  imgBgColor?: string;
  customImageElement?: () => ReactNode;
  preventOutsideClose?: boolean;
  /** Resets the owner's state, 200 ms after the dialog has closed. */
  clearState?: () => void;
}

/** The dialog of the kit. Its owner says whether it is open, and hears through `onClose` that it should close. */
export function Modal({ isOpen = false, clearState, ...rest }: ModalProps) {
  const { isMounted, isShown } = usePresence(isOpen, { showAfterMs: 100, removeAfterMs: 200, onGone: clearState });
  return isMounted && createPortal(<Dialog isOpen={isOpen} isShown={isShown} {...rest} />, document.body);
}

function Dialog({
  isOpen,
  isShown,
  type = 'default',
  className,
  children,
  preventOutsideClose,
  ...rest
}: ModalProps & { isOpen: boolean; isShown: boolean }) {
  const { theme } = useTheme();
  const backdrop = useRef<HTMLDivElement>(null);
  const card = useRef<HTMLDivElement>(null);
  const isClosingMenu = useRef(false);
  const titleId = useId();
  const bodyId = useId();
  const { onClose, title } = rest;

  useDialogFocus(card, isOpen);
  useLayer(isOpen, {
    onEscape: () => onClose?.(),
    onPress: (event, isTopmost) => {
      isClosingMenu.current = isMenuOpen() && !isOnMenu(event);
      const isOutside = !card.current?.contains(event.target as Node) && !isOnScrollBar(event, backdrop.current);
      if (isTopmost && isOutside && !preventOutsideClose && !isClosingMenu.current && !isOnMenu(event)) onClose?.();
    },
  });

  const classes = [
    'vorp-modal',
    type === 'image' && 'vorp-img-modal',
    type === 'scrollable' && 'scrollable',
    isShown && 'active',
    className,
    theme,
  ];
  return (
    // What happens in a dialog is no business of the card or form that it was opened from.
    // biome-ignore lint/a11y/noStaticElementInteractions: it only ends the way of events that began inside
    // biome-ignore lint/a11y/useKeyWithClickEvents: as above
    <div
      ref={backdrop}
      className={classes.filter(Boolean).join(' ')}
      onClick={(event) => {
        event.stopPropagation();
        isClosingMenu.current = false;
      }}
      // A press beside a dialog that stays open takes the focus nowhere else.
      onMouseDown={(event) => event.target === backdrop.current && event.preventDefault()}
    >
      <div
        ref={card}
        className={`vorp-modal-wrap ${hasFooter(rest) ? '' : 'without-footer'}`}
        // While it fades away, the second click of a double click does nothing twice.
        inert={!isOpen}
        role="dialog"
        aria-modal="true"
        aria-labelledby={title || rest.customHeader ? titleId : bodyId}
        tabIndex={-1}
      >
        {type === 'image' && <ModalPicture {...rest} />}
        <ModalHeader {...rest} onClose={onClose && (() => isClosingMenu.current || onClose())} titleId={titleId} />
        <div className="vorp-modal-body" id={bodyId}>
          {children}
        </div>
        <ModalFooter {...rest} />
      </div>
    </div>
  );
}

function ModalPicture({ title, imgModalUrl, imgBgColor, customImageElement }: ModalProps) {
  return (
    <div className="vorp-modal-img-wrap" style={{ backgroundColor: imgBgColor }}>
      {imgModalUrl && <img src={imgModalUrl} alt={title || ''} />}
      {customImageElement?.()}
    </div>
  );
}

/** The press that closes a menu does not also close the dialog, neither beside the card nor on its cross. */
const isMenuOpen = () => document.querySelector('.dropdown-options-wrap.active') !== null;

/** A menu that is fading away still takes presses. */
const isOnMenu = ({ target }: MouseEvent) => (target as Element).closest('.dropdown-options-wrap') !== null;

/** A dialog that is taller than the window scrolls by its backdrop. */
const isOnScrollBar = (event: MouseEvent, backdrop: HTMLElement | null) =>
  event.target === backdrop && backdrop !== null && event.clientX >= backdrop.clientWidth;
