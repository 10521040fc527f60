import { useMemo, useState } from 'react';
import { useSelector } from 'react-redux';
import { useOnChange } from '../../ui/kit/base/useOnChange.ts';
import type { Book } from '../records.ts';
import type { SelectableBook } from '../shared/books/BookCard.tsx';
import { selectSelectBook } from './reducer.ts';
import { addOwnBooks, getSelected, toggleChosen, toggleResult } from './selection.ts';

/** What is chosen lives on the page until it is saved. */
export function useSelection() {
  const { books: own } = useSelector(selectSelectBook).subjectDetails;
  const [selection, setSelection] = useState<readonly SelectableBook[]>(() => addOwnBooks([], own ?? []));
  useOnChange(own, (books = []) => setSelection(addOwnBooks(selection, books)));
  // The same functions each time: new ones would draw all cards again.
  const actions = useMemo(
    () => ({
      pickResult: (book: Book) => setSelection((present) => toggleResult(present, book)),
      pickChosen: (book: Book) => setSelection((present) => toggleChosen(present, book)),
      prune: () => setSelection(getSelected),
    }),
    [],
  );
  return { selection, ...actions };
}
