import { useEffect, useRef } from 'react';
import { useDispatch } from 'react-redux';
import { addToMyBooks, removeFromMyBooks } from '../../books/actions.ts';

export type ChangeMyBooks = (bookId: number, name: string) => void;

/**
 * Adds books to the user's collection and takes them out. `onChange` hears of it once the server has done it, and marks
 * the card (`book_added`) or loads the list anew; not after the user has left, when the next page's list would suffer.
 */
export function useMyBooks(onChange?: (bookId: number, isAdded: boolean) => void) {
  const dispatch = useDispatch();
  const isShown = useRef(false);
  useEffect(() => {
    isShown.current = true;
    return () => void (isShown.current = false);
  }, []);
  const change =
    (create: typeof addToMyBooks | typeof removeFromMyBooks, isAdded: boolean): ChangeMyBooks =>
    (bookId, name) =>
      dispatch(create({ bookId, name, callback: () => isShown.current && onChange?.(bookId, isAdded) }));
  return { addToMyBooks: change(addToMyBooks, true), removeFromMyBooks: change(removeFromMyBooks, false) };
}
