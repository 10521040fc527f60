import { createAction } from '@reduxjs/toolkit';
import type { Book, BookDetails } from '../records.ts';

type Id = number | string;

/** Loads a book with its chapters; nothing of the former one stays. */
export const getBookDetails = createAction('GET_BOOK_DETAILS_REQUEST', (id: Id) => ({ payload: { id } }));
export const getBookDetailsSuccess = createAction('GET_BOOK_DETAILS_SUCCESS', (data: BookDetails) => ({
  payload: { data },
}));
export const getBookDetailsError = createAction('GET_BOOK_DETAILS_ERROR');
/** The page has closed, or shows another book. */
export const clearBooksDetails = createAction('CLEAR_BOOKS_DETAILS');

/** A book with the name for the toast; the callback hears only of success. */
export interface CollectedBook {
  bookId: number;
  name: string;
  callback?: () => void;
}
/** Puts a book into the user's collection. Cards of books use it through `useMyBooks`. */
export const addToMyBooks = createAction<CollectedBook>('ADD_TO_MY_BOOKS_REQUEST');
/** With the user's books of its subject. */
export const addToMyBooksSuccess = createAction('ADD_TO_MY_BOOKS_SUCCESS', (data: Book[]) => ({ payload: { data } }));
export const addToMyBooksError = createAction('ADD_TO_MY_BOOKS_ERROR', (bookId: number) => ({ payload: { bookId } }));

export const removeFromMyBooks = createAction<CollectedBook>('REMOVE_FROM_MY_BOOKS_REQUEST');
export const removeFromMyBooksSuccess = createAction('REMOVE_FROM_MY_BOOKS_SUCCESS');
export const removeFromMyBooksError = createAction('REMOVE_FROM_MY_BOOKS_ERROR', (bookId: number) => ({
  payload: { bookId },
}));
