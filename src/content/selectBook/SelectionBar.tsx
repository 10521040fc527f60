/*
 * Counts the selected books in a footer, opens the panel that lists them and submits them as the
 * new books of the subject. The selection belongs to the caller and changes through the callbacks;
 * the only state kept here is whether the panel is open. The subject and the submit flag come from
 * the store, so a save is just a dispatched `addSelection`, whose progress comes back as
 * `submitLoading`.
 */
import { useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { getSlug } from '../../core/text/titles.ts';
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { Button } from '../../ui/buttons/Button.tsx';
import { standsAtBottom } from '../../ui/page/edges/edges.ts';
import type { Book } from '../records.ts';
import type { SelectableBook } from '../shared/books/BookCard.tsx';
import { addSelection } from './actions.ts';
import { selectSelectBook } from './reducer.ts';
import { SelectionPanel } from './SelectionPanel.tsx';
import { getSelected } from './selection.ts';

interface SelectionBarProps {
  selection: readonly SelectableBook[];
  onPick: (book: Book) => void;
  /** The list of chosen books is out of sight. */
  onListClosed: () => void;
  onCancel: () => void;
}

/** Stays in sight at the bottom: how many books are chosen, which ones, and the way on. */
export function SelectionBar({ selection, onPick, onListClosed, onCancel }: SelectionBarProps) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const { subjectDetails, submitLoading } = useSelector(selectSelectBook);
  const [isOpen, setIsOpen] = useState(false);
  // `selection` can still hold books that were taken out in the panel. The count and the save go
  // by this filtered list, while the panel gets the full one so that those books can be chosen
  // again there.
  const selected = getSelected(selection);
  const { subject } = subjectDetails;
  const save = () => {
    const [first] = selected;
    // `subjectDetails` is empty until it has loaded, so `subject` can be undefined here.
    if (!subject || !first) return;
    // `singleBook` is the book itself when exactly one is selected and false otherwise: ids [4]
    // send that book, ids [4, 9] send false.
    dispatch(
      addSelection({
        selectionIds: selected.map(({ id }) => id),
        subjectId: subject.id,
        subjectName: getSlug(subject.name),
        singleBook: selected.length === 1 && first,
      }),
    );
  };
  return (
    <>
      <SelectionPanel
        isOpen={isOpen}
        selection={selection}
        onPick={onPick}
        onClose={() => setIsOpen(false)}
        onGone={onListClosed}
      />
      <footer ref={standsAtBottom} className="select-book-sidebar">
        {selected.length > 0 && (
          <Button
            type="link"
            color="purple"
            btnType="button"
            className="selection-btn"
            iconName="expand-more"
            tabIndex={0}
            active={isOpen}
            title={t('select_book.selection_btn', { count: selected.length })}
            onClick={() => setIsOpen(!isOpen)}
          />
        )}
        <Button
          type="link"
          btnType="button"
          className="cancel-btn hide-xs"
          tabIndex={0}
          title={t('select_book.cancel_btn')}
          onClick={onCancel}
        />
        <Button
          color="green"
          btnType="button"
          tabIndex={0}
          title={t('select_book.submit_btn')}
          // The selection replaces all former books, so these have to be in it first.
          disabled={!subject || selected.length === 0}
          loading={submitLoading}
          onClick={save}
        />
      </footer>
    </>
  );
}
