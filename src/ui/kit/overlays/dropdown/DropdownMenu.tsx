import { type KeyboardEvent, type ReactNode, type RefObject, useEffect, useRef } from 'react';
import { createPortal } from 'react-dom';
import { joinClasses } from '../../base/joinClasses.ts';
import { useTheme } from '../../base/ThemeProvider.tsx';
import { findFocusable, useDialogFocus } from '../focus.ts';
import { useLayer } from '../layers.ts';
import { type Placement, usePlace } from '../placing/usePlace.ts';
import { useIsDrawer } from './useIsDrawer.ts';
import './dropdownMenu.css';

export interface MenuProps {
  drawerTitle?: string;
  /** Uses the drawer at every width. */
  showDrawer?: boolean;
  /** Which edges of menu and header lie above each other: "left" the right ones, "right" the left ones. */
  menuPosition?: 'left' | 'right' | 'top';
  positioningBottomIfNotFitInTop?: boolean;
  /** The element inside which the menu is drawn, or its selector. */
  positionedContainer?: HTMLElement | string | null;
  menuHeight?: string | number;
  foldoutClassName?: string;
}

const GAP_TO_WINDOW = 8;
const GAP_ABOVE_HEADER = 40;
const placements: Record<NonNullable<MenuProps['menuPosition']>, Placement> = {
  left: 'bottom-end',
  right: 'bottom-start',
  top: 'top-start',
};

/** The open part of a dropdown: a drawer that rises from the bottom of a phone's window, else a pop-up at its header. */
export function DropdownMenu(
  props: MenuProps & {
    isOpen: boolean;
    header: RefObject<HTMLElement | null>;
    label?: string;
    onClose: () => void;
    children: ReactNode;
  },
) {
  const { isOpen, header, onClose, positionedContainer, drawerTitle, foldoutClassName, children } = props;
  const { theme } = useTheme();
  const panel = useRef<HTMLDivElement>(null);
  const isDrawer = useIsDrawer() || Boolean(props.showDrawer);
  const popup = usePopup({ ...props, isDrawer });

  useEffect(() => {
    if (isOpen && panel.current) showChoice(panel.current);
  }, [isOpen]);
  useDialogFocus(panel, isOpen);
  useLayer(isOpen, {
    onEscape: onClose,
    onPress: ({ target }, isTopmost) => {
      const isInside = panel.current?.contains(target as Node) || header.current?.contains(target as Node);
      // A menu that was opened inside this one is drawn beside it.
      const isInMenuAbove = !isTopmost && (target as Element).closest('.dropdown-options-wrap');
      if (!isInside && !isInMenuAbove) onClose();
    },
  });

  const container =
    typeof positionedContainer === 'string' ? document.querySelector(positionedContainer) : positionedContainer;
  return createPortal(
    // A choice is no business of the card that the menu was opened from.
    // biome-ignore lint/a11y/noStaticElementInteractions: it only ends the way of events that began inside
    // biome-ignore lint/a11y/useKeyWithClickEvents: as above
    <div
      ref={isDrawer ? undefined : popup.setBox}
      className={joinClasses(
        'dropdown-options-wrap',
        isDrawer ? 'drawer' : 'popup',
        !isDrawer && popup.isAbove && 'above',
        isOpen && 'active',
        theme,
      )}
      style={isDrawer ? undefined : popup.style}
      onClick={(event) => event.stopPropagation()}
    >
      <div
        ref={panel}
        className={joinClasses('vorp-dropdown-options', foldoutClassName)}
        // While it fades away, the second click of a double click chooses nothing.
        inert={!isOpen}
        role="dialog"
        aria-label={drawerTitle || props.label || getButtonName(header.current)}
        tabIndex={-1}
        onKeyDown={moveFocus}
      >
        {isDrawer && drawerTitle && <div className="vorp-dropdown-drawer-title">{drawerTitle}</div>}
        {children}
      </div>
    </div>,
    container ?? document.body,
  );
}

/** A menu without a title is called like the button that opens it. */
function getButtonName(dropdown: HTMLElement | null) {
  const button = dropdown?.querySelector('button, [role="button"]');
  return button?.getAttribute('aria-label') ?? button?.textContent ?? undefined;
}

/** A long menu opens at its current choice, from where the arrow keys go on. */
function showChoice(panel: HTMLElement) {
  const choice = panel.querySelector<HTMLElement>('[aria-current="true"]');
  if (!choice) return;
  const [item, view] = [choice.getBoundingClientRect(), panel.getBoundingClientRect()];
  panel.scrollTop += item.top - view.top - (view.height - item.height) / 2;
  if (!panel.contains(document.activeElement)) choice.focus({ preventScroll: true });
}

function usePopup({
  isDrawer,
  header,
  menuPosition = 'right',
  ...props
}: Parameters<typeof DropdownMenu>[0] & { isDrawer: boolean }) {
  const isAbove = menuPosition === 'top';
  // The field in which somebody searches stays where it is although the menu gets shorter: it keeps the side on which it
  // has opened and, above its header, its height.
  const side = useRef<Placement>(undefined);
  const anchor = isDrawer ? null : findAnchor(header.current);
  const { setBox, style, placement } = usePlace(anchor, placements[menuPosition], ({ flip, offset, shift, size }) => [
    isAbove && offset(GAP_ABOVE_HEADER),
    (!isAbove || Boolean(props.positioningBottomIfNotFitInTop)) &&
      (side.current ? stay(side.current) : flip({ padding: GAP_TO_WINDOW })),
    shift({ padding: GAP_TO_WINDOW }),
    size({
      padding: GAP_TO_WINDOW,
      apply({ rects, availableHeight, elements, placement }) {
        side.current = placement;
        if (placement.startsWith('top'))
          elements.floating.style.setProperty('--least-height', `${rects.floating.height}px`);
        elements.floating.style.minWidth = `${rects.reference.width}px`;
        elements.floating.style.setProperty('--available-height', `${availableHeight}px`);
      },
    }),
  ]);
  const { menuHeight } = props;
  const maxHeight = menuHeight === 'auto' ? '100vh' : typeof menuHeight === 'number' ? `${menuHeight}px` : menuHeight;
  return {
    setBox,
    style: { ...style, '--menu-height': maxHeight },
    isAbove: placement.startsWith('top'),
  };
}

const stay = (side: Placement) => ({
  name: 'stay',
  fn: ({ placement }: { placement: Placement }) => (placement === side ? {} : { reset: { placement: side } }),
});

/** A header of the caller's own may be smaller than the row it stands in, and wrapped in elements without a box. */
function findAnchor(dropdown: HTMLElement | null) {
  const header = dropdown?.querySelector('.vorp-dropdown-header') ?? null;
  if (!header?.matches('.custom')) return header;
  return [...header.querySelectorAll('*')].find((element) => element.getClientRects().length > 0) ?? header;
}

const steps: Record<string, (index: number, count: number) => number> = {
  ArrowDown: (index, count) => (index + 1) % count,
  ArrowUp: (index, count) => (index <= 0 ? count : index) - 1,
  Home: () => 0,
  End: (_index, count) => count - 1,
};

/** The arrow keys go from entry to entry; in a search field Home and End belong to the text. */
function moveFocus(event: KeyboardEvent<HTMLElement>) {
  const step = steps[event.key];
  const isText = event.target instanceof HTMLInputElement;
  if (!step || (isText && !event.key.startsWith('Arrow'))) return;
  // What clears the search is no entry.
  const entries = findFocusable(event.currentTarget).filter((element) => !element.matches('.vorp-search-field button'));
  const current = entries.indexOf(document.activeElement as HTMLElement);
  event.preventDefault();
  entries[step(current, entries.length)]?.focus();
}
