/*
 * Shows the chosen books in a dialog that outlives its closing for a moment. The outer component
 * turns `isOpen` into a mounted and a shown state, and the inner one exists only while mounted, so
 * its focus and layer hooks start afresh with each opening. Picks and closing go back to the
 * caller, which owns both the selection and the open state.
 */
import { useRef } from 'react';
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { Button } from '../../ui/buttons/Button.tsx';
import { joinClasses } from '../../ui/kit/base/joinClasses.ts';
import { useDialogFocus } from '../../ui/kit/overlays/focus.ts';
import { useLayer } from '../../ui/kit/overlays/layers.ts';
import { usePresence } from '../../ui/kit/overlays/presence.ts';
import type { Book } from '../records.ts';
import { BookCard, type SelectableBook } from '../shared/books/BookCard.tsx';

interface SelectionPanelProps {
  isOpen: boolean;
  selection: readonly SelectableBook[];
  onPick: (book: Book) => void;
  onClose: () => void;
  onGone: () => void;
}

/**
 * The time between closing and removal, in which the panel is still mounted but no longer has its
 * `active` class.
 */
const SELECTION_PANEL_PRUNE_DELAY_MS = 200;

/** The chosen books, above the bar. */
export function SelectionPanel({ onGone, ...props }: SelectionPanelProps) {
  const times = { showAfterMs: 0, removeAfterMs: SELECTION_PANEL_PRUNE_DELAY_MS };
  // `onGone` goes to the presence hook and not to the panel, since it concerns the removal and not
  // the request to close.
  const { isMounted, isShown } = usePresence(props.isOpen, { ...times, onGone });
  return isMounted && <Panel isShown={isShown} {...props} />;
}

function Panel({
  isOpen,
  isShown,
  selection,
  onPick,
  onClose,
}: Omit<SelectionPanelProps, 'onGone'> & { isShown: boolean }) {
  const { t } = useTranslation();
  const card = useRef<HTMLDivElement>(null);
  // The card has `tabIndex` -1, so it can take focus from code without becoming a tab stop.
  useDialogFocus(card, isOpen);
  useLayer(isOpen, {
    onEscape: onClose,
    // A press on the footer must not close the panel here: its button toggles on click, and a
    // panel already closed by the press could be opened again by that click.
    onPress: ({ target }, isTopmost) => {
      // The bar closes it by itself.
      const isOwn = (target as Element).closest('.select-book-selection-card, .select-book-sidebar');
      // With another layer on top, a press outside the card is not meant for this panel.
      if (isTopmost && !isOwn) onClose();
    },
  });
  return (
    <div className={joinClasses('select-book-selection', isShown && 'active')}>
      <div
        ref={card}
        className="select-book-selection-card"
        inert={!isOpen}
        role="dialog"
        aria-labelledby="select-book-selection-title"
        tabIndex={-1}
      >
        <header>
          <h2 id="select-book-selection-title">{t('select_book.selection_title')}</h2>
          <Button
            type="icon-link"
            btnType="button"
            tabIndex={0}
            iconName="close"
            aria-label={t('general.close')}
            onClick={onClose}
          />
        </header>
        <div className="book-cards">
          {selection.map((book) => (
            <BookCard key={book.id} book={book} withoutActions onSelect={onPick} />
          ))}
        </div>
      </div>
    </div>
  );
}
